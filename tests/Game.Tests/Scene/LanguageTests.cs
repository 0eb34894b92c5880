/*
 * Checks how game texts are read, merged and shown: the CSV splitter by itself, then a
 * LanguageManager fed from JSON, Base64 and CSV tables, then labels that follow the chosen
 * language. Start registers the source tables in the Catalog and then adds the manager, and both
 * table tests begin there. xUnit builds a new instance for each case, so each one runs in its own
 * TestWorld, which Dispose ends.
 */
using System.Text;

namespace Marrowvale.Game.Tests.Scene;

public sealed class LanguageTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Rows are rendered as [a|b], so a blank line shows as [] whether it holds no field or one
    /// empty field. Quotes protect commas and line breaks, a doubled quote stands for one, and
    /// quotes may open in mid-field. Without a closing line break, a last row ending in a plain
    /// field is dropped ("key,text" gives nothing), but one ending in a comma or a closing quote is
    /// kept.
    /// </summary>
    [Theory]
    [InlineData("key,text", "")]
    [InlineData("key,text\r\n", "[key|text]")]
    [InlineData("a,\"b,c\"\n\"x\"\"y\nz\"\n", "[a|b,c][x\"y\nz]")]
    [InlineData("ab\"cd\"ef,x\n", "[abcdef|x]")]
    [InlineData("a\n\nb,", "[a][][b]")]
    [InlineData("a,\"b\"", "[a|b]")]
    public void Csv_is_split_into_rows_and_fields(string text, string rows) =>
        Assert.Equal(rows, string.Concat(CSVReader.ParseFromString(text).Select(row => $"[{string.Join('|', row)}]")));

    [Fact]
    public void Tables_merge_and_fall_back_to_English()
    {
        var texts = Start();
        // This table is Base64 over UTF-16 JSON. Its empty Russian text must not replace the
        // earlier one, which the Russian check below relies on.
        texts.Load2(
            Convert.ToBase64String(
                Encoding.Unicode.GetBytes("""{"Languages":[{"Key":"Play","German":"Los","Russian":""}]}""")
            ),
            true
        );
        texts.Load2("not Base64!", true);
        texts.Load1("""{"Menu":{"Greek":{"Play":"Παίξε"}},"Broken":3}""");

        Assert.Equal(("Los", SpokenLanguage.German), In(SpokenLanguage.German, "Play"));
        Assert.Equal(("Играть", SpokenLanguage.Russian), In(SpokenLanguage.Russian, "Play"));
        Assert.Equal(("Speel", SpokenLanguage.Dutch), In(SpokenLanguage.Dutch, "Play"));
        Assert.Equal(("Παίξε", SpokenLanguage.Greek), In(SpokenLanguage.Greek, "Play"));
        Assert.Equal(("Go", SpokenLanguage.English), In(SpokenLanguage.French, "Play"));
        // "Stop,Halt" ends the Dutch CSV without a line break, so the splitter drops it. With no
        // English text either, the key comes back behind "???" and English is reported as the
        // language found.
        Assert.Equal(("???Stop", SpokenLanguage.English), In(SpokenLanguage.Dutch, "Stop"));
        // Two inputs are malformed, the string that is not Base64 and the number in place of a
        // table, yet just one such entry may be logged. The Greek text beside the number still
        // loads.
        Assert.Single(
            _world.Logged,
            entry => entry.Message.StartsWith("Couldn load languages ", StringComparison.Ordinal)
        );

        (string, SpokenLanguage) In(SpokenLanguage language, string key)
        {
            texts.ChangeLanguage(language, false);
            return (texts.GetTextValue(key, out var found), found);
        }
    }

    [Fact]
    public void Labels_follow_the_language_with_their_place_size_and_font()
    {
        var texts = Start();
        var russian = new Font("Other");
        var raised = Label<LocalizedTextArabicUp>(label => label.m_Displacement = Vec3.Up);
        var boxed = Label<LocalizedTextBox>(label => label.m_Box = new(2, 30));
        var mapped = Label<MapLocalizedText>(label => label.m_FontRussian = russian);
        // English comes last to show that the Arabic displacement and the Russian font are both
        // taken back. The box is far taller than it is wide, so its width of 2 is what limits the
        // text.
        foreach (var language in new[] { SpokenLanguage.Arabic, SpokenLanguage.Russian, SpokenLanguage.English })
        {
            texts.ChangeLanguage(language, true);
            Assert.Equal(texts.GetTextValue("Play", out _), mapped.Text);
            Assert.Equal(language == SpokenLanguage.Arabic ? 1 : 0, raised.Node.LocalPosition.Y);
            Assert.Equal(language == SpokenLanguage.Russian ? russian : null, mapped.Font);
            Assert.Equal(2, boxed.Bounds.Size.X, 0.01f);
        }

        static WorldText Label<T>(Action<T> setUp)
            where T : LocalizedText, new()
        {
            // The label's initial text serves as the key; no setUp passes one.
            var text = new Node().Add(() => new WorldText { Text = "Play" });
            text.Node.Add(setUp);
            return text;
        }
    }

    private static LanguageManager Start()
    {
        Catalog.AddText(
            "Language/Source",
            () => """{"Languages":[{"Key":"Play","English":"Go","Russian":"Играть","Arabic":"العب"}]}"""
        );
        Catalog.AddText("Language/MapSource", () => "{}");
        Catalog.AddText("Language/CSVs/CsvKeys", () => """{"Values":["Dutch"]}""");
        // JSON turns the doubled backslash into one, and the table is registered with a forward
        // slash, so the path has to be converted before the lookup. Keys and values are matched by
        // position.
        Catalog.AddText("Language/CSVs/CsvValues", () => """{"Values":["Extra\\Dutch"]}""");
        Catalog.AddText("Language/CSVs/Extra/Dutch", () => "Key,Dutch\nPlay,Speel\nStop,Halt");
        return new Node().Add<LanguageManager>();
    }
}
