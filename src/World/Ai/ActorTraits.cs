using System.Diagnostics.CodeAnalysis;

namespace Vexils.World.Ai;

/// <summary>Questions about an actor that brains, tasks and actions have in common.</summary>
internal static class ActorTraits
{
    extension(Character actor)
    {
        /// <summary>Less than half of the hull is left.</summary>
        public bool IsBadlyDamaged => actor.ship.propHull.hitPoints < actor.ship.propHull.GetSize() * 0.5f;

        public bool HasWorkingHook => actor.ship.CargoHook is { broken: false };

        /// <summary>
        /// A kling or a ship of the pirate clan: whom the races are at war with. No steward who has made peace is one.
        /// </summary>
        public bool IsInvader =>
            actor.owner is OwnerType.Rurer or OwnerType.PirateClan && actor is not Rurer { HasMadePeace: true };

        /// <summary>A member of the pirate clan that fights its war instead of scavenging.</summary>
        public bool IsClanFighter => actor.owner == OwnerType.PirateClan && actor.pirateType != PirateType.Scavenger;

        /// <summary>A vexil or a pirate that fights for its own gain, and may think better of it.</summary>
        public bool IsFreeCaptain =>
            actor.shipType is TShipType.Vexil or TShipType.Pirate && !actor.isPlayer && !actor.IsClanFighter;

        /// <summary>Sent after one ship: neither lands nor leaves the star, nor thinks better of it.</summary>
        public bool IsHunter => actor is { noLand: true, noJump: true };

        public bool CanBeat(Character other) => actor.ChanceToWin(other) >= 1;

        /// <summary>The fight has turned against the actor, and it knows.</summary>
        public bool IsCowedBy(Character? other) => actor.inFear && actor.Meets(other) && !actor.CanBeat(other);

        /// <summary>The other is out in the space of the same star.</summary>
        public bool Meets([NotNullWhen(true)] Character? other) =>
            other is { isAlive: true, inSpace: true } && other.CurrentStar == actor.CurrentStar;

        /// <summary>The actor has set out to rob or to destroy the other.</summary>
        public bool IsAfter(Character other) =>
            actor.OrderType is GlobalTaskType.Robbery or GlobalTaskType.Attack && actor.GetOrderObject() == other;

        public bool HookReaches(SpaceContainer drop) =>
            GameUtils.Dist(actor.Position, drop.Position) <= actor.ship.CalculateCargohookRadiusSelf();
    }
}
