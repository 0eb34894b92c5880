using System.Text;

namespace Marrowvale.Workbench.Media;

/// <summary>Reads words aloud, each language in the clearest voice whose speech may be shared.</summary>
internal static class Speaker
{
    private const string EnglishVoice = "(voice_cmu_us_slt_arctic_hts)";

    // Both voices speak to adults; children need a little longer.
    private const string EnglishPace = """(set! hts_engine_params (append hts_engine_params '(("-r" 0.9))))""";
    private const int SpanishPace = 85;

    /// <summary>Writes a WAV file.</summary>
    public static void Say(string words, string language, string file)
    {
        if (language == "es")
        {
            // Alone, the letter would be read as the word "y".
            string spelled = words.Replace(" Y.", " i griega.", StringComparison.Ordinal);
            string paced = $"""<speed level="{SpanishPace}">{spelled}</speed>""";
            OutsideProgram.Run("pico2wave", ["-l", "es-ES", "-w", file, paced]);
        }
        else
        {
            // Likewise the "a" of "a boat".
            string spelled = words.Replace(" A.", " ay.", StringComparison.Ordinal);
            OutsideProgram.Run(
                "text2wave",
                ["-eval", EnglishVoice, "-eval", EnglishPace, "-o", file],
                input => input.Write(Encoding.UTF8.GetBytes(spelled))
            );
        }
    }
}
