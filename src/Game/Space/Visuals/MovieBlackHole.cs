using Vexils.Game.Art.Sky;

namespace Vexils.Game.Space.Visuals;

/// <summary>The mouth of a passage that lies in the shown star.</summary>
public sealed class MovieBlackHole(BlackHole hole, Star star) : MovieObject(hole)
{
    private const float Size = 1.3f, OpensIn = 1.2f;

    private BlackHoleLook look = null!;

    public override BlackHole logic => hole;

    protected override LayerType Layer => LayerType.Planets;

    protected override Vector2 LogicPosition => star == logic.Star1 ? logic.Pos1 : logic.Pos2;

    /// <summary>Where it leads to danger, the panel asks first.</summary>
    internal override bool GiveObviousOrder() =>
        Journey.RiskAt(ThePlayer!, logic.BeyondFrom(star), ThePlayer!.ship.FuelTankFuelLevel) == JourneyRisk.None
        && Orders.SetOrderJumpBlackhole(logic);

    internal void Open() => look.StartRoutine(Opening());

    protected override void BuildBody()
    {
        var hem = logic.Type switch
        {
            BlackHole.TakenByZodire or BlackHole.ZodireAttack => HemKind.Guarded,
            BlackHole.ZodireFinal => HemKind.Final,
            _ => HemKind.Open,
        };
        look = Body.AddComponent(new BlackHoleLook(hem, Radius = Size));
    }

    private IEnumerator<Wait> Opening()
    {
        for (float time = 0; time < OpensIn; time += Clock.Delta)
        {
            look.Opening = Ease.InOut(time / OpensIn);
            yield return Wait.NextFrame;
        }

        look.Opening = 1;
    }
}
