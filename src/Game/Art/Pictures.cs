using Vexils.Game.Art.Medals;
using Vexils.Game.Art.Stages;
using Vexils.Game.Art.Things;

namespace Vexils.Game.Art;

/// <summary>
/// The one place to ask what something in the galaxy looks like: a small picture for lists and panels, a model for
/// the sky, or the stage behind a screen. All of it is made when it is first drawn, and shared.
/// </summary>
public static partial class Pictures
{
    public static Still Of(Item item) => item is Hull hull ? Stills.Of(HullOf(hull)) : Stills.Of(ModelOf(item));

    /// <summary>For goods and for whatever else looks the same whoever made it.</summary>
    public static Still Of(ItemType kind) => Stills.Of(ModelOf(kind));

    public static Still Of(Ship ship) => Stills.Of(HullOf(ship.actor));

    /// <summary>
    /// The pilot's face, five high and four wide. Klings, drones and stations have none, and show themselves.
    /// </summary>
    public static Still Of(Character pilot) => pilot is Rurer or Zavudidozozi or SpaceBase
        ? Stills.Portrait(HullOf(pilot), BuilderOf(pilot))
        : Face(pilot.propAvatar);

    /// <summary>For what an errand remembers of a ship or a jammer.</summary>
    public static Still Of(MyPrefabType model, Colour? accent = null) => model == MyPrefabType.SB_TechLevel
        ? Stills.Of(JammerMast.Build(Palette.Cubits, isAwake: true), radius: 1.45f)
        : Stills.Of(HullOf(model, accent));

    /// <summary>A medal by itself, or on its ribbon in a dark case.</summary>
    public static Still Of(MedalInfo medal, bool isInCase = false)
    {
        var (giver, kind) = medal.type switch
        {
            MedalType.BossRavuvu => (Owner.Ravuvu, MedalKind.Steward),
            MedalType.BossRuvaru => (Owner.Ruvaru, MedalKind.Steward),
            MedalType.BossZodire => (Owner.Zodire, MedalKind.Steward),
            _ => (IconResolver.GetFlag(medal.owner) ?? Owner.People, KindOf(medal.type)),
        };
        return Stills.Medal(giver, kind, (MedalGrade)Math.Min((int)medal.status, (int)MedalGrade.Bronze), isInCase);
    }

    public static Still Of(Planet planet) => Stills.Of(DesignOf(planet));

    private static MedalKind KindOf(MedalType type) => type switch
    {
        MedalType.Effort => MedalKind.Effort,
        MedalType.Task => MedalKind.Quests,
        MedalType.System => MedalKind.FreedSystems,
        MedalType.Secret => MedalKind.Secrets,
        MedalType.Fail => MedalKind.Failures,
        MedalType.KillMilitary => MedalKind.Warriors,
        MedalType.KillPirate => MedalKind.Pirates,
        _ => MedalKind.PeacefulShips,
    };
}
