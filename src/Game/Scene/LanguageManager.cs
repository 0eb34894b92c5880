/*
 * Gathers texts into one dictionary under a hash of language and key, first from two JSON tables
 * and then from CSV files, so a later source replaces an earlier text for the same pair. LoadList
 * must run before Load, since Load3 walks the paths that it collects. GetTextValue tries the
 * current language, then the default one, and last gives back the key itself behind question
 * marks.
 */
using System.Text;
using Table = System.Collections.Generic.Dictionary<string, object?>;

namespace Marrowvale.Game.Scene;

/// <summary>The game's own texts by key, in the device's language or else in English.</summary>
public class LanguageManager : AdvancedBehaviour_Old
{
    public const string MainTable = "Language/Source";
    public const string MapTable = "Language/MapSource";
    public const string CsvFolder = "Language/CSVs";
    public const string CsvNames = CsvFolder + "/CsvKeys";
    public const string CsvPaths = CsvFolder + "/CsvValues";

    public static LanguageManager Instance = null!;

    public SpokenLanguage m_Language;
    public SpokenLanguage m_DefaultLanguage = SpokenLanguage.English;

    /// <summary>
    /// Holds no empty text, since LoadEntity2 drops those; GetTextValue relies on this when it
    /// takes a present key for a usable translation.
    /// </summary>
    private readonly Dictionary<int, string> m_Keys = [];
    private readonly TemplatesManagerData m_Available = new();

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        // The device's name for the language must match an enum member, case included, or the
        // result is Unknown.
        m_Language = Enum.TryParse(Device.LanguageName, out SpokenLanguage spoken) ? spoken : SpokenLanguage.Unknown;
        LoadList();
        Load();
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <param name="k">The key.</param>
    /// <param name="l">The language that the text came in.</param>
    public string GetTextValue(string k, out SpokenLanguage l)
    {
        // The choice is made for each key, so a half-translated language shows default texts in
        // its gaps. If neither language has the key "Play", the result is "???Play" and l still
        // names the default.
        l = m_Keys.ContainsKey(Hash(m_Language.ToString(), k)) ? m_Language : m_DefaultLanguage;
        return m_Keys.GetValueOrDefault(Hash(l.ToString(), k)) ?? "???" + k;
    }

    public void ChangeLanguage(SpokenLanguage l, bool load)
    {
        if (load)
        {
            Load();
        }

        m_Language = l;
        // Comes after the field is set, so that texts looked up during Translate come in the new
        // language.
        foreach (var text in Stage.FindAll<LocalizedText>())
        {
            text.Translate();
        }
    }

    /// <summary>
    /// Merges over what is already held, so a reload removes nothing. A missing resource throws out
    /// of this method, because it is fetched before Load2 enters its try block.
    /// </summary>
    public void Load()
    {
        Load2(Resource(MainTable), false);
        Load2(Resource(MapTable), false);
        Load3();
    }

    public void LoadList()
    {
        m_Available.Keys.Clear();
        // Names and paths are paired by position, so both lists must keep the same order. Zip
        // stops at the end of the shorter one.
        foreach (var (name, path) in List(CsvNames).Zip(List(CsvPaths)))
        {
            m_Available.Keys[name] = path;
        }
    }

    /// <summary>Merges groups of tables of the older form, as far as they can be read.</summary>
    public void Load1(string json) =>
        SafeRun(() =>
        {
            // The names of the groups are ignored. Entries merged before an unreadable one stay in
            // place.
            foreach (
                var (language, texts) in ((Table)UntypedJson.TryRead(json)!).Values.SelectMany(group => (Table)group!)
            )
            {
                foreach (var (key, text) in (Table)texts!)
                {
                    LoadEntity2(language, key, (string?)text);
                }
            }
        });

    /// <summary>Merges a <see cref="LanguageData2"/> table, which may come as Base64 of UTF-16.</summary>
    public void Load2(string json, bool encoded)
    {
        // A failure is logged and not passed on, so the other tables still load; rows merged
        // before it are kept.
        try
        {
            var table = RecordJson.Read<LanguageData2>(encoded ? StringConverter.ConvertFromURL(json) : json);
            foreach (var row in table.Languages.Where(row => !string.IsNullOrEmpty(row.Key)))
            {
                foreach (var (language, text) in row.Columns())
                {
                    LoadEntity2(language, row.Key, text);
                }
            }
        }
        catch (Exception failure)
        {
            Log.Error("Couldn load languages " + failure.Message);
        }
    }

    /// <summary>Merges the CSV tables, each of which names its language at the top of its second column.</summary>
    public void Load3()
    {
        foreach (var path in m_Available.Keys.Values)
        {
            var rows = CSVReader.ParseFromString(Resource($@"{CsvFolder}\{path}"));
            // The header needs two fields, such as "key,French", and so does each row below it.
            // The language must be spelt like its SpokenLanguage member, or lookups will hash a
            // different name.
            var language = rows[0][1];
            foreach (var row in rows.Skip(1))
            {
                LoadEntity2(language, row[0], row[1]);
            }
        }
    }

    public void LoadEntity2(string language, string k, string? e)
    {
        // An empty translation must neither hide the default language's text nor wipe out one
        // loaded earlier.
        if (!string.IsNullOrEmpty(e))
        {
            m_Keys[Hash(language, k)] = e;
        }
    }

    private static int Hash(string language, string key) => TextHash.Of($"{language}_{key}");

    private static string Resource(string path) =>
        Catalog.LoadText(path) ?? throw new FileNotFoundException(null, path);

    private static List<string> List(string path) => RecordJson.Read<TemplatesManagerSaveData>(Resource(path)).Values;
}

/// <summary>A table of texts, with a row for each key.</summary>
public class LanguageData2
{
    public List<LanguageDataEntity2> Languages = [];
}

/// <summary>One key in every language; an empty text means that there is none.</summary>
public class LanguageDataEntity2
{
    public string Key = "";
    public string English = "";
    public string Arabic = "";
    public string French = "";
    public string German = "";
    public string Italian = "";
    public string Portuguese = "";
    public string Russian = "";
    public string Spanish = "";
    public string Lithuanian = "";

    /// <summary>
    /// The field names serve as language names in the hash, so a new language needs both a field
    /// and an entry here.
    /// </summary>
    public (string Language, string Text)[] Columns() =>
        [
            (nameof(English), English),
            (nameof(Arabic), Arabic),
            (nameof(French), French),
            (nameof(German), German),
            (nameof(Italian), Italian),
            (nameof(Portuguese), Portuguese),
            (nameof(Russian), Russian),
            (nameof(Spanish), Spanish),
            (nameof(Lithuanian), Lithuanian),
        ];
}

/// <summary>Splits comma-separated text into rows of fields. A last line that nothing ends is dropped.</summary>
public static class CSVReader
{
    private const char Quote = '"';

    /// <summary>
    /// The line a,"b, ""c""" gives two fields, a and b, "c": a comma inside quotes is text, and a
    /// doubled quote stands for one.
    /// </summary>
    public static List<List<string>> ParseFromString(string file_contents)
    {
        List<List<string>> rows = [];
        List<string> row = [];
        var field = new StringBuilder();
        var quoted = false;
        for (var i = 0; i < file_contents.Length; i++)
        {
            var isLast = i == file_contents.Length - 1;
            switch (file_contents[i])
            {
                // Dropped even inside quotes, so that CRLF and a bare LF end a row alike.
                case '\r':
                    break;
                // A closing quote at the very end finishes the row without a line break. It must
                // be tested before the doubled quote, which reads the next character and would run
                // past the end.
                case Quote when quoted && isLast:
                case ',' or '\n' when !quoted:
                    EndField(endsRow: isLast || file_contents[i] == '\n');
                    break;
                case Quote when quoted && file_contents[i + 1] == Quote:
                    field.Append(file_contents[++i]);
                    break;
                case Quote:
                    quoted = !quoted;
                    break;
                case var other:
                    field.Append(other);
                    break;
            }
        }

        return rows;

        void EndField(bool endsRow)
        {
            row.Add(field.ToString());
            field.Clear();
            if (endsRow)
            {
                rows.Add(row);
                // The finished list now belongs to rows, so clearing it for reuse would empty the
                // stored row.
                row = [];
            }
        }
    }
}

/// <summary>The older form of a table: texts by language, then by key.</summary>
public class LanguageData1
{
    public Dictionary<string, Dictionary<string, string>> Languages = [];
}
