namespace Vexils.Game.Ui.Kit.Readouts;

/// <summary>A level of skill as a row of gold diamonds.</summary>
public sealed class SkillPips : Widget
{
    public const int Most = 6;

    private const float Step = 30, Size = 9;

    private readonly int level;

    public SkillPips(int level) => (this.level, Width, Height) = (level, Most * Step, 2 * Size);

    protected override void Draw(Canvas canvas)
    {
        for (int i = 0; i < Most; i++)
            canvas.Diamond(Bounds.At(Anchor.Left) + new Vector2((i + .5f) * Step, 0), Size,
                i < level ? new Paint(Palette.Gold) : Cloths.Patch);
    }
}
