using Vexils.Game.Art.Flags;

namespace Vexils.Game.Art.Medals;

/// <summary>The strip of its giver's banner on which a medal hangs.</summary>
internal sealed class MedalRibbon(Owner giver) : Renderer
{
    protected override void Draw(View view)
    {
        float size = view.Height;
        HallBanner.Draw(giver, size * .37f, size * -.5f, size * .26f, size * .78f, phase: 1.1f, brightness: .75f);
    }
}
