using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Effects.Shots;
using Vexils.Game.Art.Halls;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Medals;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Speakers;
using Vexils.Game.Art.Stages;
using Vexils.Game.Art.Territories;
using Vexils.Game.Art.Things;
using Vexils.Game.Art.Views;

namespace Vexils.Game.Tests.Art;

public class SheetTests
{
    private static readonly Owner[] machines = [Owner.Ravuvu, Owner.Zodire, Owner.Ruvaru];

    [Theory]
    [InlineData("hulls", 70)]
    [InlineData("hulls-coarse", 40)]
    public void Every_hull_can_be_seen(string name, float pixelsPerUnit) => Sheets.Run(() =>
    {
        var stage = Sheets.Table(pixelsPerUnit);
        var points = new List<Vector2>();
        void Put(HullModel hull, Owner? flag, int column, int row)
        {
            points.Add(new Vector2(110 + column * 188, 100 + row * 172));
            stage.Put(new HullLook(hull) { Flag = flag, Thrust = .3f }, points[^1]).Transform
                .Face(hull.HasCrossbar ? new(.3f, 0, 1) : new(1, 0, -.7f));
        }

        foreach (var race in Shipyard.Races)
        foreach (var role in Enum.GetValues<HullRole>())
            Put(Shipyard.Ship(race, role), role == HullRole.Vexil ? race : null, (int)role, (int)race);
        KlingSize[] sizes =
            [KlingSize.Gift, KlingSize.Runner, KlingSize.Captain, KlingSize.Choirmaster, KlingSize.Steward];
        foreach (var (column, machine) in machines.Index())
        foreach (var (row, size) in sizes.Index())
            Put(Shipyard.Kling(machine, size), null, 7 + column, row);
        foreach (var kind in Enum.GetValues<StationKind>())
            Put(Shipyard.Station(kind), (Owner)((int)kind % 5), (int)kind, 5);

        TestWindow.Keep("art-" + name).AssertShows(points);
    });

    [Fact]
    public void Every_body_of_the_sky_can_be_seen() => Sheets.Run(() =>
    {
        var stage = Sheets.Table(50);
        var points = new List<Vector2>();
        T Put<T>(T look, int column, int row) where T : Component
        {
            points.Add(new Vector2(110 + column * 188, 110 + row * 210));
            return stage.Put(look, points[^1]);
        }

        foreach (var (i, kind) in StarKind.All.Index())
            Put(new SunLook(kind, kind.Radius * .4f), i, 0);
        foreach (var hem in Enum.GetValues<HemKind>())
            Put(new BlackHoleLook(hem, .6f), (int)hem, 1);
        foreach (var kind in Enum.GetValues<RockKind>())
            Put(new ModelLook(Rocks.Build(kind, 3)), 4 + (int)kind, 1);
        for (int i = 0; i < 10; i++)
        {
            var race = (Owner)(i / 2);
            Put(new PlanetLook(PlanetDesigns.Inhabited(race, i), 1), i, 2).ShowBelt(race, 4 + i % 2 * 2);
        }

        TestWindow.Keep("art-sky").AssertShows(points, reach: 45);
    });

    [Fact]
    public void Effects_play_once_and_leave_nothing_behind() => Sheets.Run(() =>
    {
        var stage = Sheets.Table(Effect.UsualPixelsPerUnit);
        HullLook Ship(float x, float y)
        {
            var ship = stage.Put(new HullLook(Shipyard.Ship(Owner.People, HullRole.Vexil)), new(x, y));
            (ship.Flag, ship.Thrust) = (Owner.You, 1);
            ship.Transform.Face(Vector3.UnitX);
            return ship;
        }

        HullLook leaving = Ship(300, 200), landing = Ship(900, 200), arriving = Ship(1400, 200);
        HullLook hunter = Ship(300, 600), prey = Ship(900, 600);
        var missile = stage.Put(new MissileLook(MissileStyle.Rocket), new(300, 900));
        missile.Transform.Face(Vector3.UnitX);
        leaving.Object.Spawn(new WarpJump(leaving));
        arriving.Object.Spawn(new WarpJump(arriving, isArriving: true));
        landing.Object.Spawn(new Touchdown(landing));
        stage.Put(new Explosion(new Blast(Blast.UsualFire, ShardShape.Wing, Palette.Bone)), new(1400, 600));
        Assert.False(arriving.IsSeen);
        for (int frame = 0; frame < 20; frame++)
        {
            missile.Transform.Position += Vector3.UnitX * .2f;
            TestWindow.Step();
        }
        stage.Spawn(new Shot(ShotStyles.Of(ItemType.LaserManufactured)!, hunter.Object, prey.Object));
        prey.Object.Spawn(new ShieldFlash(hunter.Transform.Position));
        TestWindow.Step(3);
        TestWindow.Keep("art-effects").AssertShows([new(600, 600), new(1400, 600), new(570, 900), new(1298, 200)]);

        prey.Object.Destroy();
        TestWindow.Step(draw: true);
        TestWindow.StepSeconds(1);
        Assert.Empty(stage.GetAllBelow<Effect>());
        Assert.Equal((false, false, true), (leaving.IsSeen, landing.IsSeen, arriving.IsSeen));
    });

    [Fact]
    public void Stills_stands_flags_and_territories_appear_on_the_interface() => Sheets.Run(() =>
    {
        Still[] stills =
        [
            .. Shipyard.Races.Select(race => Stills.Portrait(SpeakerModels.Pilot(race, 2), race)),
            Stills.Portrait(SpeakerModels.Ship(), Owner.You),
            Stills.Medal(Owner.Zur, MedalKind.Steward, MedalGrade.Gold),
            Stills.Of(GoodsShapes.Food().Build()), Stills.Of(EquipmentShapes.Radar(5).Build()),
            Stills.Of(Armoury.ModelOf(ItemType.WavePhaser)), Stills.Of(Probes.Owl()),
            Stills.Of(Shipyard.Ship(Owner.Dirud, HullRole.Warrior)),
            Stills.Of(PlanetDesigns.Blue), Stills.Of(PlanetDesigns.Ringed),
        ];
        using var territories = new TerritoryMap(new Vector2(600, 400));
        territories.Show(
            [new(new(150, 150), 0, Owner.Zur), new(new(250, 200), 1, Owner.Zur), new(new(380, 220), 1, Owner.Ravuvu)]);
        var stand = new StandView { Width = 600, Height = 500 };
        stand.Show(new HullLook(
            Shipyard.Ship(Owner.Vize, HullRole.Vexil)) { Flag = Owner.You, FixedGrade = Grade.Near });
        var cloth = new Sketch((canvas, area) =>
        {
            using var _ = canvas.Directly();
            territories.Draw(area.X, area.Y, area.Width, area.Height);
        }) { Width = 600, Height = 400 };
        StillView[] views =
            [.. stills.Select(still => new StillView(still) { Width = 126, Height = 158 })];
        FlagView[] flags = [.. Enum.GetValues<Owner>().Select(owner => new FlagView(owner, 90))];
        _ = new WidgetRoot
        {
            Items =
            [
                new Plate(Palette.Cloth) { Width = Length.Fill, Height = Length.Fill },
                new Column { Gap = 40, Padding = 20,
                    Items = [new Row { Gap = 6, Items = views }, new Row { Gap = 30, Items = flags },
                        new Row { Items = [stand, cloth] }] },
            ],
        };
        TestWindow.Step();

        var picture = TestWindow.Keep("art-stills");
        picture.AssertShows(
            views.Concat<Widget>(flags).Append(stand).Append(cloth).Select(view => view.Bounds.Centre), 40);
        Assert.Equal(Palette.Cloth, picture[(int)stand.Bounds.X + 3, (int)stand.Bounds.Y + 3]);
    });

    [Fact]
    public void A_steady_frame_of_space_makes_no_garbage() => Sheets.Run(() =>
    {
        var stage = new SpaceStage(Nebula.OfSystem(3));
        stage.ShineLike(StarKind.All[7]);
        stage.Spawn(new SunLook(StarKind.All[7], 1.6f));
        var planet = stage.Spawn(new PlanetLook(PlanetDesigns.Inhabited(Owner.Zur, 4), 2), new(9, 0, 2));
        planet.Object.AddComponent(new OrbitLook());
        planet.ShowBelt(Owner.Zur, 5);
        var ship = stage.Spawn(new HullLook(Shipyard.Ship(Owner.Dirud, HullRole.Vexil)), new(-7, 0, 4));
        (ship.Flag, ship.Thrust, ship.ScanLight) = (Owner.You, 1, new Vector3(.2f, .5f, .5f));
        ship.Object.Spawn(new LineRenderer { Order = DrawOrder.Paths, Dash = new Dash(12, .6f) }).SetCircle(2);
        TestWindow.Keep("art-space");
        TestWindow.Step(2, draw: true);

        Assert.Equal(0, Garbage.Of(() => TestWindow.Step(draw: true)));
    });

    [Fact]
    public void Every_hall_can_be_drawn() => Sheets.Run(() =>
    {
        Hall[] halls = [.. Shipyard.Races.Select(CouncilHalls.Of),
            .. Enum.GetValues<StationKind>().Select(StationHalls.Of)];
        var stages = halls.Select(hall => new Stage("Hall").Spawn(new HallLook(hall)).Object.GetAbove<Stage>()!)
            .ToList();
        foreach (var (i, stage) in stages.Index())
            stage.Camera.Viewport = new Rect(i % 4 / 4f, i / 4 / 4f, .25f, .25f);

        TestWindow.Keep("art-halls")
            .AssertShows(stages.Select((_, i) => new Vector2(i % 4 * 480 + 240, i / 4 * 270 + 135)), reach: 130);
    });

    [Fact]
    public void Every_hangar_has_ships_in_its_berths_and_knows_where() => Sheets.Run(() =>
    {
        Hangar[] hangars = [.. Shipyard.Races.Select(Hangar.Of), .. Enum.GetValues<StationKind>().Select(Hangar.Of)];
        var stages = hangars.Select(hangar => new HangarStage(hangar)).ToArray();
        var races = Shipyard.Races.ToArray();
        foreach (var (i, stage) in stages.Index())
        {
            for (int berth = 0; berth < HangarStage.BerthCount; berth++)
                stage.Moor(berth, Shipyard.Ship(races[(i + berth) % races.Length], (HullRole)((i + berth) % 7)));
            stage.Camera.Viewport = new Rect(i % 3 / 3f, i / 3 / 4f, 1 / 3f, .25f);
        }

        TestWindow.Step();
        TestWindow.Keep("art-hangars").AssertShows(
            stages.SelectMany(stage => Enumerable.Range(0, HangarStage.BerthCount),
                (stage, i) => stage.AreaOf(i).Centre));
    });

    [Fact]
    public void A_council_receives_the_player() => Sheets.Run(() =>
    {
        var stage = AudienceStage.OfCouncil(Owner.Duvivu);
        TestWindow.Step();
        var withSpeaker = TestWindow.Keep("art-audience");
        stage.Speaker.IsEnabled = false;

        withSpeaker.AssertShows([new(570, 400)]);
        Assert.NotEqual(withSpeaker[570, 400], Frame.Photograph()[570, 400]);
    });

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1280, 800)]
    public void The_title_scene_is_alive(int width, int height) => Sheets.Run(() =>
    {
        GameWindow.Resize(width, height);
        _ = new TitleScene();
        TestWindow.StepSeconds(1.3f);
        var before = TestWindow.Keep($"title-scene-{height}");
        TestWindow.StepSeconds(3);
        var after = Frame.Photograph();

        int Changed(int x, int y) => before.Cut(x, y, 200, 100).Pixels
            .Zip(after.Cut(x, y, 200, 100).Pixels).Count(pair => pair.First != pair.Second);
        Assert.True(Changed(width / 2, height - 150) > 5000, "The planet turns.");
        Assert.True(Changed(width / 2, height * 3 / 10) > 1000, "The pennant waves.");
        Assert.True(Changed(0, 0) < 100, "The sky stands still.");
    });
}
