namespace Vexils.Bench.Story;

/// <summary>Notes who hits the player or a partner of his, and heals them at once, so that they outlive it.</summary>
internal sealed class Wounds : IMovieService
{
    private readonly List<(Character By, int Damage)> hits = [];

    public int TakenFrom(Func<Character, bool> side) => hits.Where(hit => side(hit.By)).Sum(hit => hit.Damage);

    public void AddEvent(MovieEvent happening, bool immediate = true)
    {
        if (happening is ActorTakeDamageEvent { damager: Character attacker } hit
            && (hit.target.isPlayer || hit.target.masterPartner is { isPlayer: true }))
        {
            hits.Add((attacker, hit.damage));
            hit.target.RestoreFullHealth(false);
        }
    }
}
