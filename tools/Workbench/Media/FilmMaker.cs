/*
 * Builds a film's chunk files by piping drawn frames and a slice of mixed sound into ffmpeg.
 * Chunks mixes one full-length soundtrack per language; Encode cuts a chunk's part out of it,
 * while WriteFrames draws the same span of time from the one FilmScene. Chunks are encoded one
 * after another, since they share that scene and the same two file names in a temporary folder.
 */
using Marrowvale.Services.Catalogue;
using SkiaSharp;

namespace Marrowvale.Workbench.Media;

/// <summary>Encodes a counting film in every language, each chunk a whole video file of its own.</summary>
internal static class FilmMaker
{
    private const int Width = 960;
    private const int Height = 540;
    private const int FramesPerSecond = 24;

    public static List<(string Name, byte[] Bytes)> Chunks(Film film)
    {
        using var scene = new FilmScene(film);
        var work = Directory.CreateTempSubdirectory("marrowvale-film-");
        try
        {
            // The collection expression runs the query to its end here. Returned lazily, it would
            // run after the scene is disposed and the folder deleted.
            return
            [
                .. from language in Film.Languages
                let sound = SoundOf(film, language)
                from chunk in Enumerable.Range(0, film.Chunks)
                select (
                    film.ChunkFile(language, chunk),
                    Encode(scene, sound, chunk * Film.ChunkSeconds, work.FullName)
                ),
            ];
        }
        finally
        {
            work.Delete(recursive: true);
        }
    }

    /// <summary>Every word falls well inside a chunk, so the joins lie in silence.</summary>
    private static Soundtrack SoundOf(Film film, string language)
    {
        var sound = Soundtrack.Silence(film.Seconds);
        sound.Mix(Soundtrack.Spoken(film.Title(language), language), 0.2f);
        for (var index = 0; index < film.Count; index++)
        {
            // A thing is counted when it lands. The voice starts earlier by Breath, the silence
            // Spoken leaves in front, so that the word itself begins on landing.
            var counted = FilmScene.EntranceOf(index) + FilmScene.TravelSeconds;
            sound.Mix(Soundtrack.Chime(index), counted - 0.15f);
            sound.Mix(Soundtrack.Spoken($"{index + 1}!", language), counted - Soundtrack.Breath);
        }
        var finale = FilmScene.EntranceOf(film.Count);
        for (var step = 0; step < 6; step++)
        {
            sound.Mix(Soundtrack.Chime(2 + step), finale + step * 0.07f);
        }
        sound.Mix(Soundtrack.Spoken(film.Cheer(language), language), finale + 0.5f);
        return sound;
    }

    private static byte[] Encode(FilmScene scene, Soundtrack sound, int fromSeconds, string folder)
    {
        var soundFile = Path.Combine(folder, "sound.raw");
        var videoFile = Path.Combine(folder, "chunk.mp4");
        File.WriteAllBytes(soundFile, sound.Part(fromSeconds, Film.ChunkSeconds).Bytes);
        // Raw data has no header, so each format must stand before its own -i: first the frames
        // from standard input, then the sound file. Size, pixel format and rate must agree with
        // what WriteFrames writes.
        string[] arguments =
        [
            .. $"-v error -y -f rawvideo -pix_fmt rgba -s {Width}x{Height} -r {FramesPerSecond} -i - {Soundtrack.RawFormat} -i".Split(
                ' '
            ),
            soundFile,
            .. "-c:v libx264 -preset slow -tune animation -crf 27 -threads 1 -pix_fmt yuv420p".Split(' '),
            .. $"-c:a aac -b:a 32k -movflags +faststart {OutsideProgram.Repeatable}".Split(' '),
            videoFile,
        ];
        OutsideProgram.Run("ffmpeg", arguments, input => WriteFrames(scene, fromSeconds, input));
        return File.ReadAllBytes(videoFile);
    }

    private static void WriteFrames(FilmScene scene, int fromSeconds, Stream output)
    {
        using var bitmap = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        // 960 / 640 = 1.5, so the 540 pixels of height show 360 of the scene's units.
        canvas.Scale(Width / FilmScene.Width);
        for (var frame = 0; frame < Film.ChunkSeconds * FramesPerSecond; frame++)
        {
            // Film time, not chunk time: with fromSeconds at 10, frame 12 shows the film at 10.5
            // seconds.
            scene.Draw(canvas, fromSeconds + (float)frame / FramesPerSecond);
            output.Write(bitmap.GetPixelSpan());
        }
    }
}
