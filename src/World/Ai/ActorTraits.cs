namespace Vexils.World.Ai;

/// <summary>Questions about an actor that brains, tasks and actions have in common.</summary>
internal static class ActorTraits
{
    extension(Character actor)
    {
        /// <summary>Less than half of the hull is left.</summary>
        public bool IsBadlyDamaged => actor.ship.propHull.hitPoints < actor.ship.propHull.GetSize() * 0.5f;

        public bool HasWorkingHook => actor.ship.CargoHook is { broken: false };

        /// <summary>A kling or a ship of the pirate clan: whom the races are at war with.</summary>
        public bool IsInvader => actor.owner is OwnerType.Rurer or OwnerType.PirateClan;

        /// <summary>A member of the pirate clan that fights its war instead of scavenging.</summary>
        public bool IsClanFighter => actor.owner == OwnerType.PirateClan && actor.pirateType != PirateType.Scavenger;

        public bool HookReaches(SpaceContainer drop) =>
            GameUtils.Dist(actor.Position, drop.Position) <= actor.ship.CalculateCargohookRadiusSelf();
    }
}
