namespace Vexils.Engine.Cameras;

/// <summary>The pass that brings a camera's picture, which is stored as light, on to the screen.</summary>
public interface IFinish
{
    /// <summary>As long as it is the same, the same light gives the same picture. Null if that can't be told.</summary>
    int? State => null;

    /// <param name="isOpaque">Otherwise the picture's alpha lets through what lies behind it.</param>
    void Develop(RenderTarget light, Rect area, bool isOpaque);
}
