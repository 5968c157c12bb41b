namespace Vexils.Game.Ui.Comics;

/// <summary>How a scene is put on paper.</summary>
public abstract class Print : IFinish
{
    /// <summary>At 0 the sheet is covered with the darkest ink.</summary>
    public float Brightness { get; set; } = 1;

    public abstract void Develop(RenderTarget light, Rect area, bool isOpaque);
}
