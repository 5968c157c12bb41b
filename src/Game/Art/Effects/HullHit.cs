namespace Vexils.Game.Art.Effects;

/// <summary>Where no shield is in the way: a small fire on the plating, and chips that fly off it.</summary>
public sealed class HullHit(Vector3 attacker, Colour plating) : Effect(.5f)
{
    private const int Chips = 6;

    protected override void Draw(View view, Vector2 centre, float scale)
    {
        var towardsHit = view.ToScreen(attacker) - centre;
        float angle = MathF.Atan2(towardsHit.Y, towardsHit.X);
        var wound = centre + Luck.Towards(angle) * 16 * scale;
        Flare.Fire(wound, 30 * scale * (.4f + .6f * Ease.Out(Share)), Blast.UsualFire, Share, Object.Id % 17);

        using var shards = new Shards();
        for (int i = 0; i < Chips; i++)
        {
            var luck = new Luck(Object.Id, i);
            var way = Luck.Towards(angle + luck.Between(0, -1.9f, 1.9f)) * luck.Between(1, 30, 75) * Ease.Out(Share);
            shards.Add(ShardShape.Lump, wound + way * scale, luck.Between(2, 2, 4.5f) * scale, luck[3] * 9 * Share,
                7 * Share, plating, 1 - Ease.In(Share));
        }
    }
}
