using Vexils.Game.Art.Stages;
using Vexils.Game.Sound;

namespace Vexils.Game.Ui.Hangar;

/// <summary>The port's hangar with the ships that are really there, and what the player's own needs.</summary>
public sealed class HangarScreen : GameScreen
{
    private readonly RepairPanel repairs = new();
    private readonly Widget plates = new() { Width = Length.Fill, Height = Length.Fill };
    private readonly Label hint = new NoteLabel("UI_Hangar_Drag".Translate())
    {
        Floats = true, Pivot = Anchor.Top, Outline = Palette.Outline, Colour = Palette.Straw,
    };
    private HangarStage? stage;
    private float turn;

    public HangarScreen() : base(ScreenType.HANGAR) => Add(hint, plates, repairs);

    /// <summary>The player's ship in front, the others in the port's order, as many as there are berths.</summary>
    protected internal override Stage CreateStage()
    {
        List<Character> ships =
        [
            Player, .. Player.port!.GetLandedActors().Where(actor => actor != Player && actor.ship is not null),
        ];
        stage = Pictures.HangarOf(Player.port, ships, parent: this);
        stage.Turn(0, turn);

        // Those in front lie over those behind, the player's own over all.
        plates.Replace(ships.Take(HangarStage.BerthCount).Index().Reverse()
            .Select(ship => new Mooring(stage, ship.Index, ship.Item) { Turned = TurnOwn }));
        return stage;
    }

    protected override void Refresh() => repairs.Show();

    protected override void Update()
    {
        base.Update();
        SoundManager.PlayHangarSound();
        if (stage.Exists())
            hint.Position = stage.FootOf(0) + new Vector2(0, 12);
    }

    private void TurnOwn(float angle)
    {
        turn += angle;
        stage!.Turn(0, angle);
    }
}
