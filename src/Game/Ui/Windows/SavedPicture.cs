using Raylib_cs;

namespace Vexils.Game.Ui.Windows;

/// <summary>What the player last saw of a saved game.</summary>
public sealed class SavedPicture : Plate
{
    private readonly Texture2D? texture;

    public SavedPicture(SavedGameMeta meta) : base(Cloths.Patch with { Top = Palette.Ink })
    {
        Padding = 1;
        if (meta.Screenshot.ToJPG() is { } jpeg && Picture.FromJpeg(jpeg) is { } picture)
        {
            var made = picture.ToTexture();
            texture = made;
            Add(new TextureView(made) { Width = Length.Fill, Height = Length.Fill });
        }
        else
        {
            Add(new IconView(Icon.Flag, 56, Palette.Faint) { Anchor = Anchor.Centre });
        }
    }

    protected override void OnDestroyed()
    {
        if (texture is { } made)
            Raylib.UnloadTexture(made);
    }
}
