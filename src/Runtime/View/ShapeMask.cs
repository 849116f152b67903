using System.Runtime.InteropServices;
using Avalonia;
using Avalonia.Media.Imaging;

namespace Vantoq.Runtime;

/// <summary>Where a picture is drawn and where it is clear, on a small copy of it.</summary>
sealed class ShapeMask
{
    const double Finest = 256;
    const int BytesPerPixel = 4,
        Alpha = 3;

    readonly byte[] pixels;
    readonly PixelSize size;
    readonly double scale;

    public ShapeMask(Picture picture, Size room)
    {
        scale = Math.Min(1, Finest / Math.Max(room.Width, room.Height));
        size = PixelSize.FromSize(room, scale);
        using var copy = new RenderTargetBitmap(size);
        using (var context = copy.CreateDrawingContext())
        using (context.PushTransform(Matrix.CreateScale(scale, scale)))
            PictureLook.Draw(context, picture, room);
        pixels = new byte[size.Width * size.Height * BytesPerPixel];
        var pinned = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            copy.CopyPixels(new PixelRect(size), pinned.AddrOfPinnedObject(), pixels.Length, size.Width * BytesPerPixel);
        }
        finally
        {
            pinned.Free();
        }
    }

    /// <summary>Half clear counts as drawn.</summary>
    public bool Covers(Point point)
    {
        int x = Math.Min(size.Width - 1, (int)(point.X * scale)),
            y = Math.Min(size.Height - 1, (int)(point.Y * scale));
        return pixels[(y * size.Width + x) * BytesPerPixel + Alpha] >= 128;
    }
}
