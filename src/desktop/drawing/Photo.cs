/*
 * Copies a framebuffer into a Texture, averaging blocks of pixels if asked, and encodes textures
 * as PNG files. Read wants a frame at least by times the asked size, and leaves that frame bound.
 * Write works on pixels in memory alone and makes no GL calls.
 */
using Mossbell.Engine;
using Silk.NET.OpenGL;
using SkiaSharp;
using Texture = Mossbell.Engine.Texture;

namespace Mossbell.Desktop;

/// <summary>Brings back what the card has drawn, and writes it into files.</summary>
static unsafe class Photo
{
    /// <param name="by">So many pixels a side become one: edges get smooth.</param>
    public static Texture Read(GL gl, uint frame, int width, int height, int by = 1)
    {
        int wide = width * by, high = height * by;
        var drawn = new byte[wide * high * 4];
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* data = drawn) gl.ReadPixels(0, 0, (uint)wide, (uint)high, PixelFormat.Rgba, PixelType.UnsignedByte, data);

        var pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                // With a height of 100 and by at 2, row 0 is averaged from the drawn rows 198 and
                // 199.
                int to = (y * width + x) * 4, from = ((height - 1 - y) * by * wide + x * by) * 4; // the card's first row is the lowest
                for (int part = 0; part < 3; part++)
                {
                    int sum = 0;
                    for (int v = 0; v < by; v++) for (int u = 0; u < by; u++) sum += drawn[from + (v * wide + u) * 4 + part];
                    // The division rounds down: 255, 255, 0 and 0 give 127.
                    pixels[to + part] = (byte)(sum / (by * by));
                }
                // The frame's own alpha is dropped, so the picture is opaque.
                pixels[to + 3] = 255;
            }
        return new Texture("Photo", width, height, pixels);
    }

    /// <exception cref="IOException">When the file can't be written.</exception>
    public static void Write(Texture picture, string file)
    {
        // The full path gives even a bare file name a folder.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        fixed (byte* pixels = picture.Pixels)
        {
            using var bitmap = new SKBitmap();
            // The bitmap uses the pinned array without copying it, so the encoding has to happen
            // inside the fixed block.
            bitmap.InstallPixels(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)pixels);
            using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
            using var stream = File.Create(file);
            data.SaveTo(stream);
        }
    }
}
