/*
 * Draws a picture once into a small bitmap and keeps its pixels, so that IsDrawnAt only has to
 * scale a point and look up one alpha value. Later changes to the picture don't reach the mask.
 */
using System.Runtime.InteropServices;
using Avalonia;
using Avalonia.Media.Imaging;

namespace Vantoq.Runtime;

/// <summary>Tells which parts of a picture are transparent. It reads this from a small copy of the picture.</summary>
sealed class ShapeMask
{
    const double MaxSideLength = 256;
    const int BytesPerPixel = 4,
        AlphaOffset = 3;

    readonly byte[] pixels;
    readonly PixelSize size;
    readonly double scale;

    public ShapeMask(Picture picture, Size pictureSize)
    {
        // Shrinks large pictures but never enlarges small ones: 1024 x 512 gives .25, so a mask of
        // 256 x 128.
        scale = Math.Min(1, MaxSideLength / Math.Max(pictureSize.Width, pictureSize.Height));
        size = PixelSize.FromSize(pictureSize, scale);
        using var bitmap = new RenderTargetBitmap(size);
        using (var context = bitmap.CreateDrawingContext())
        using (context.PushTransform(Matrix.CreateScale(scale, scale)))
            PictureRenderer.Draw(context, picture, pictureSize);
        pixels = new byte[size.Width * size.Height * BytesPerPixel];
        // CopyPixels writes to a raw address, so the garbage collector mustn't move the array
        // meanwhile.
        var handle = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            bitmap.CopyPixels(new PixelRect(size), handle.AddrOfPinnedObject(), pixels.Length, size.Width * BytesPerPixel);
        }
        finally
        {
            handle.Free();
        }
    }

    /// <summary>Whether the picture is at least half opaque at this point.</summary>
    public bool IsDrawnAt(Point point)
    {
        // Min keeps points on the right or lower edge inside the mask; coordinates mustn't be
        // negative.
        int x = Math.Min(size.Width - 1, (int)(point.X * scale)),
            y = Math.Min(size.Height - 1, (int)(point.Y * scale));
        return pixels[(y * size.Width + x) * BytesPerPixel + AlphaOffset] >= 128;
    }
}
