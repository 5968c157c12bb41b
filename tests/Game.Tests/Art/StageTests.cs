using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Speakers;
using Vexils.Game.Art.Stages;
using Vexils.Game.Art.Things;
using Vexils.Game.Art.Views;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Art;

/// <summary>The scenes behind the panels, each with its things where the panels leave room for them.</summary>
public sealed class StageTests
{
    [Fact]
    public void Specialists_stand_behind_the_bench_and_a_module_hangs_over_the_thing() => Sheets.Run(() =>
    {
        var stage = new BenchStage { Chosen = 1 };
        stage.Staff(Owner.Duvivu, Owner.People, Owner.Zur);
        stage.Lay(Pictures.ModelOf(ItemType.LaserManufactured));
        TestWindow.Step();
        var staffed = TestWindow.Keep("stage-bench");
        staffed.AssertShows([new(762, 300), new(1012, 300), new(1262, 300), new(1000, 700)], reach: 50);

        stage.Staff();
        stage.Hang(SmallThings.MicroModule(2).Build());
        TestWindow.Step();
        var picture = TestWindow.Keep("stage-bench-module");
        picture.AssertShows([new(988, 490)]);
        Assert.NotEqual(staffed[1262, 330], picture[1262, 330]);
    });

    [Fact]
    public void Only_a_running_jammer_sends_waves() => Sheets.Run(() =>
    {
        var stage = new JammerStage(Nebula.OfSystem(2), StarKind.All[4]);
        TestWindow.Step();
        var broken = TestWindow.Keep("stage-jammer-broken");
        broken.AssertShows([new(1053, 800), new(1322, 356)]);

        stage.Show(isRepaired: true, isRunning: true);
        TestWindow.Step();
        var running = TestWindow.Keep("stage-jammer-running");
        Assert.True(running[1053, 440].B > broken[1053, 440].B + 60);
    });

    [Fact]
    public void Probes_circle_their_planet() => Sheets.Run(() =>
    {
        var stage = new ProbeStage(PlanetDesigns.Blue, Nebula.OfSystem(3));
        stage.Show(0, Probes.Owl(), Palette.Cubits);
        stage.Show(1, Probes.Diver(), Palette.Hostile);
        stage.Show(2, null, Palette.Gold);
        TestWindow.Step();
        TestWindow.Keep("stage-probes").AssertShows(
            [stage.LabelPlace(0) - new Vector2(0, 84), stage.LabelPlace(1) - new Vector2(0, 84), new(900, 400)]);
    });

    [Fact]
    public void Two_ships_talk_and_the_hoop_between_them_shows_a_living_pilot() => Sheets.Run(() =>
    {
        var stage = new TalkStage(Nebula.OfSystem(5));
        stage.Show(Shipyard.Ship(Owner.People, HullRole.Vexil), Shipyard.Ship(Owner.Vize, HullRole.Pirate), null);
        var pilot = new PilotStage(SpeakerModels.Pilot(Owner.Vize, 2), Owner.Vize) { Film = { IsRound = true } };
        var hoop = new CameraView { Camera = pilot.Camera, X = 160, Y = 134, Width = 692, Height = 692 };
        _ = new WidgetRoot { Items = [hoop] };
        TestWindow.Step();
        var picture = TestWindow.Keep("stage-talk");
        picture.AssertShows([TalkStage.OwnPlace, TalkStage.OtherPlace, hoop.Bounds.Centre], reach: 60);

        pilot.Manners.TurnToCaptain();
        TestWindow.StepSeconds(1);
        var turned = Frame.Photograph();
        Assert.Equal(picture[170, 144], turned[170, 144]);
        Assert.NotEqual(picture.Cut(400, 300, 200, 200).Pixels, turned.Cut(400, 300, 200, 200).Pixels);
    });

    [Fact]
    public void Medals_and_the_targets_of_errands_have_pictures() => Sheets.Run(() =>
    {
        using var game = TestGame.Empty();
        var medals = Enum.GetValues<MedalType>()
            .Select((type, i) => new MedalInfo((OwnerType)(i % 5), type, (MedalStatus)(i % 3)));
        var models = GameResources.Instance.hullPrefabList.SelectMany(row => row.HullPrefab).Distinct()
            .Append(MyPrefabType.SB_TechLevel).Append(MyPrefabType.Ship_Ravuvu_K3);
        Still[] stills = [.. medals.SelectMany(medal => (Still[])[Pictures.Of(medal),
            Pictures.Of(medal, isInCase: true)]),
            .. models.Select(model => Pictures.Of(model))];
        Assert.Distinct(stills);

        var root = new WidgetRoot();
        foreach (var (i, still) in stills.Index())
            root.Add(new StillView(still) { X = i % 11 * 174, Y = i / 11 * 174, Width = 170, Height = 170 });
        TestWindow.Step(draw: true);
        TestWindow.Keep("art-medals")
            .AssertShows(stills.Select((_, i) => new Vector2(i % 11 * 174 + 85, i / 11 * 174 + 85)), reach: 60);
    });
}
