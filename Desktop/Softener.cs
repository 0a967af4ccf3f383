using Avalonia;

namespace Varnok.Desktop;

/// <summary>Blurs a small picture in place.</summary>
static unsafe class Softener
{
    /// <summary>
    /// Every pass gives each pixel the mean of itself and its neighbours, first in rows, then in columns.
    /// </summary>
    public static void Blur(nint pixels, int rowBytes, PixelSize size, int times)
    {
        for (int pass = 0; pass < times; pass++)
        {
            for (int y = 0; y < size.Height; y++) Line((byte*)pixels + y * rowBytes, 4, size.Width);
            for (int x = 0; x < size.Width; x++) Line((byte*)pixels + x * 4, rowBytes, size.Height);
        }
    }

    static void Line(byte* first, int apart, int count)
    {
        for (int channel = 0; channel < 4; channel++)
        {
            byte* place = first + channel;
            int before = *place;
            for (int i = 0; i < count; i++, place += apart)
            {
                int now = *place, next = i + 1 < count ? place[apart] : now;
                *place = (byte)((before + now + next) / 3);
                before = now;
            }
        }
    }
}
