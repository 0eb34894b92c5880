/*
 * Turns samples into a PNG with the waveform in the upper 50 pixel rows and the spectrum in the
 * 110 below. Draw gives each pixel column its own slice: DrawWave shows the slice's peak,
 * DrawSpectrum the powers around its start. HzAt spaces the rows by equal frequency ratios, from
 * 70 Hz at the bottom up to half the sample rate.
 */
using Marrowvale.Engine.Audio.Synthesis;
using SkiaSharp;

namespace Marrowvale.Workbench.Sounds;

/// <summary>Draws a waveform over a spectrogram that is spaced by octaves, with a line at 6 kHz.</summary>
internal static class SoundPicture
{
    private const int WaveHeight = 50;
    private const int SpectrumHeight = 110;
    private const double LowestHz = 70;
    private const double MarkedHz = 6000;
    private const double FaintestDecibels = -72;
    private const double StrongestDecibels = -18;

    // Finished sounds seldom come near full scale, so the waveform is drawn enlarged.
    private const float WaveZoom = 2;

    private static readonly SKColor WaveColour = SKColor.Parse("#45b8b5");

    public static byte[] Draw(float[] samples, int width)
    {
        using var bitmap = new SKBitmap(width, WaveHeight + SpectrumHeight);
        bitmap.Erase(SKColors.Black);
        for (int x = 0; x < width; x++)
        {
            // The long keeps length times column from overflowing. Slices meet without gaps: with
            // 1000 samples and 300 columns, column 1 gets samples 3 to 5.
            int start = (int)((long)samples.Length * x / width);
            int end = (int)((long)samples.Length * (x + 1) / width);
            DrawWave(bitmap, x, Wave.Peak(samples.AsSpan(start..end)));
            DrawSpectrum(bitmap, x, Spectrum.Around(samples, start));
        }
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    private static void DrawWave(SKBitmap bitmap, int x, float peak)
    {
        // A peak of 0.25 reaches 12 pixels each way, and 0.5 or more the full 24; silence leaves
        // one pixel.
        int reach = (int)(Math.Min(1, peak * WaveZoom) * (WaveHeight / 2 - 1));
        for (int y = -reach; y <= reach; y++)
        {
            bitmap.SetPixel(x, WaveHeight / 2 + y, WaveColour);
        }
    }

    private static void DrawSpectrum(SKBitmap bitmap, int x, double[] powers)
    {
        for (int row = 0; row < SpectrumHeight; row++)
        {
            int low = (int)(HzAt(row) / Spectrum.HzPerBin);
            // A row narrower than a bin would otherwise give an empty range, on which Max throws.
            int high = Math.Clamp((int)(HzAt(row + 1) / Spectrum.HzPerBin), low + 1, powers.Length);
            double decibels = 10 * Math.Log10(powers[low..high].Max());
            double strength = (decibels - FaintestDecibels) / (StrongestDecibels - FaintestDecibels);
            bool onLine = HzAt(row) <= MarkedHz && HzAt(row + 1) > MarkedHz && x % 4 == 0;
            bitmap.SetPixel(x, bitmap.Height - 1 - row, onLine ? SKColors.Gray : Heat(strength));
        }
    }

    private static double HzAt(int row) =>
        LowestHz * Math.Pow(Wave.Rate / 2.0 / LowestHz, (double)row / SpectrumHeight);

    /// <summary>
    /// Red is full at 0.5, green rises from 0.4 to 0.9 and blue from 0.75, so black passes through
    /// red and yellow to white.
    /// </summary>
    private static SKColor Heat(double strength) =>
        new(Channel(strength * 2), Channel(strength * 2 - 0.8), Channel(strength * 4 - 3));

    private static byte Channel(double share) => (byte)(255 * Math.Clamp(share, 0, 1));
}
