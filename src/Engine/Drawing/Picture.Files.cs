using System.Runtime.InteropServices;
using Reading = StbImageSharp;
using Writing = StbImageWriteSharp;

namespace Vexils.Engine.Drawing;

public sealed partial class Picture
{
    /// <summary>Null if the bytes are no picture.</summary>
    public static Picture? FromJpeg(byte[] bytes)
    {
        try
        {
            var image = Reading.ImageResult.FromMemory(bytes, Reading.ColorComponents.RedGreenBlueAlpha);
            var picture = new Picture(image.Width, image.Height);
            MemoryMarshal.Cast<byte, Colour>(image.Data).CopyTo(picture.Pixels);
            return picture;
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }

    public byte[] ToPng()
    {
        var png = new MemoryStream();
        new Writing.ImageWriter().WritePng(MemoryMarshal.AsBytes(Pixels.AsSpan()).ToArray(), Width, Height,
            Writing.ColorComponents.RedGreenBlueAlpha, png);
        return png.ToArray();
    }

    /// <param name="quality">From 1 to 100.</param>
    public byte[] ToJpeg(int quality = 80)
    {
        var jpeg = new MemoryStream();
        new Writing.ImageWriter().WriteJpg(MemoryMarshal.AsBytes(Pixels.AsSpan()).ToArray(), Width, Height,
            Writing.ColorComponents.RedGreenBlueAlpha, jpeg, quality);
        return jpeg.ToArray();
    }
}
