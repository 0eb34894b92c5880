/*
 * Translates the built-in tables and the labels of screens from a JSON file chosen by the device's
 * language. OnCreate registers the first component and runs Setup, which keeps the decoded file in
 * _languageHash and overwrites the tables section by section. Later calls look up labels or single
 * words in that file, or in one the caller passes. A missing file, section or key leaves the
 * existing text standing.
 */
using System.Diagnostics;
using Marrowvale.Learning.Sdk;
using TextTable = System.Collections.Generic.Dictionary<string, string>;

namespace Marrowvale.Learning.Shell;

/// <summary>The words that ship with the game: English, overwritten from the file of the system's language.</summary>
public sealed partial class BrindleLocalisation : Component
{
    public const string Folder = "Brindle/Localisation/";

    private const bool _localisationEnabled = true;
    private const string Failed = "Brindle Language: Failed to localise ";

    public static BrindleLocalisation Instance = null!;

    public bool ShouldLocaliseLanguage;

    /// <summary>
    /// Null until a file has been decoded. Its top-level keys are section names, and each section
    /// maps keys to texts.
    /// </summary>
    private JsonTable? _languageHash;

    /// <summary>The sections of a language file.</summary>
    public enum LocalisePanelTypes
    {
        InitialScreen,
        SkipSignupScreen,
        SigninScreen,
        CreateAccountScreen,
        ShopPanel,
        RewardPanel,
        QuestionPanel,
        RegisterPlayerPanel,
        PickPlayerPanel,
        StatsPanel,
        UpdateUserPanel,
        MenuPanel,
        NumbernookPanel,
        NumberNookTopics,
        Geometry,
        Errors,
        ProgPanel,
        QuestionFlow,
        SettingsPanel,
        FAQPanel,
    }

    /// <summary>
    /// The member's identifier is the section's key in the language file, so renaming a member
    /// loses its section unless the files change too.
    /// </summary>
    public static string GetStringFromPanelType(LocalisePanelTypes type) => type.ToString();

    public override void OnCreate()
    {
        if (Instance != null)
        {
            EngineLog.Warning("Multiple instances of BrindleLocalisation detected. Removing this one.");
            // Destroys only this component, not its node, and returns before Setup can run a
            // second time.
            Destroy();
            return;
        }

        Instance = this;
        Setup();
    }

    public string GetLanguage() => Device.LanguageName;

    public void Setup()
    {
        // Set before the file is loaded, so it stays true when loading fails. The methods below
        // therefore have to cope with a null _languageHash as well.
        ShouldLocaliseLanguage = _localisationEnabled;
        // The language's name is the file's name: "Swedish" would load
        // "Brindle/Localisation/Swedish".
        if (Catalog.LoadText(Folder + GetLanguage()) is not { } file)
        {
            EngineLog.Warning("Brindle Language: Failed to load language file!");
            return;
        }

        // Readable JSON whose root is not a table, such as a list, also ends as null here.
        _languageHash = UntypedJson.TryRead(file) as JsonTable;
        if (_languageHash is null)
        {
            EngineLog.Warning("Brindle Language: Failed to decode language hashtable!");
            return;
        }

        foreach (var (section, table) in FileFedTables())
        {
            LocaliseDictionary(Section(section), table);
        }
    }

    public string ChangeGeometryQuestionText(string word) => Translate(word, LocalisePanelTypes.Geometry);

    public string ChangeMathTopicText(string word) => Translate(word, LocalisePanelTypes.NumberNookTopics);

    /// <summary>Overwrites a table's texts from a section, and reports each that the section lacks.</summary>
    public void LocaliseDictionary(JsonTable? section, TextTable table)
    {
        const string what = "dictionary element";
        if (!ShouldLocaliseLanguage || !IsThere(section, what))
        {
            return;
        }

        // The keys are copied so that writing to the table cannot disturb the loop. Entries that
        // only the section has are ignored.
        foreach (var key in table.Keys.ToArray())
        {
            // If NumbernookPanel holds only "Level", that text changes while "Math" is reported
            // and stays. On a second Setup a missing key keeps the text of the earlier run, which
            // may not be English.
            table[key] = Require(section, key, what) ?? table[key];
        }
    }

    /// <summary>
    /// Looks the label's current text up at the top level of the file, not in a section. Once
    /// replaced, the text is no longer the original key.
    /// </summary>
    public void LocaliseTextUI(UiLabel label)
    {
        const string what = "Text element";
        if (
            ShouldLocaliseLanguage
            && IsThere(_languageHash, what)
            && Require(_languageHash, label.Text, what) is { } text
        )
        {
            label.Text = text;
        }
    }

    public bool IsUITextLocalised(JsonTable? table, UiLabel label)
    {
        if (ShouldLocaliseLanguage && table is null)
        {
            Report("IsUITextLocalised: Failed to localise Text element!", "There is no table.");
        }

        // Tells whether the table has an entry for the label's text, without changing the label.
        // Comparing with true turns the null of a missing table into false.
        return ShouldLocaliseLanguage && table?.ContainsKey(label.Text) == true;
    }

    /// <summary>
    /// The label's own text is the key, so a second pass would look up the translation. The table
    /// argument is a whole file from which the section is taken; null means the loaded one.
    /// </summary>
    public void LocaliseUIPanel(IEnumerable<UiLabel> labels, LocalisePanelTypes type, JsonTable? table = null) =>
        LocaliseLabels(labels.Select(label => KeyValuePair.Create(label.Text, label)), type, table, "element: ");

    public void LocaliseUIPanelEngineUi(
        IEnumerable<UiLabel> labels,
        LocalisePanelTypes type,
        JsonTable? table = null
    ) => LocaliseUIPanel(labels, type, table);

    /// <summary>
    /// Keys come apart from the labels' texts, so the same labels can be translated again, for
    /// instance from another file.
    /// </summary>
    public void LocaliseUIPanelWithDictionary(
        IReadOnlyDictionary<string, UiLabel> labels,
        LocalisePanelTypes type,
        JsonTable? table = null
    ) => LocaliseLabels(labels, type, table, "element with key: ");

    public void LocaliseUIPanelWithDictionaryEngineUI(
        IReadOnlyDictionary<string, UiLabel> labels,
        LocalisePanelTypes type,
        JsonTable? table = null
    ) => LocaliseUIPanelWithDictionary(labels, type, table);

    /// <summary>Pictures need no translating, so this only copies them.</summary>
    public void LocaliseVisualHintElement(
        JsonTable? table,
        List<BrindleSettings.QuestionEntity>? entries,
        List<BrindleSettings.QuestionEntity> localised
    ) => CopyVisualHintElement(entries, localised);

    public void CopyVisualHintElement(
        List<BrindleSettings.QuestionEntity>? entries,
        List<BrindleSettings.QuestionEntity> localised
    )
    {
        // Copies are appended to what the list already holds, so calling twice doubles them. Each
        // is a new entity made from the name and image path.
        if (ShouldLocaliseLanguage && IsThere(entries, "Visual Hint element"))
        {
            localised.AddRange(
                entries.ConvertAll(entry => new BrindleSettings.QuestionEntity(entry.Name, entry.ImagePath))
            );
        }
    }

    /// <summary>
    /// IsThere and Require carry on after this call to log a warning and return their result, so
    /// they depend on it returning.
    /// </summary>
    private static void Report(string message, string details) =>
        BrindleError.ThrowBrindleError(message, details, new StackTrace());

    private static void WarnOfFailure(string heading, string reason) =>
        EngineLog.Warning($"{heading} Message: {reason}. Stack trace: {new StackTrace()}");

    /// <summary>
    /// The attribute tells the compiler that the source is not null after a true result, which is
    /// why callers use it without another check.
    /// </summary>
    private static bool IsThere([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] object? source, string what)
    {
        const string reason = "There is nothing to take it from";
        if (source is null)
        {
            Report($"{Failed}{what}!", reason);
            WarnOfFailure($"{Failed}{what}!", reason);
        }

        return source is not null;
    }

    /// <summary>
    /// Null means that the key is missing; both callers then keep the text they have.
    /// </summary>
    private static string? Require(JsonTable table, string key, string what)
    {
        if (table.TryGetValue(key, out var value))
        {
            return value.AsText();
        }

        Report($"{Failed}{what}!", key);
        EngineLog.Warning($"{Failed}{what}: {key}");
        return null;
    }

    /// <summary>
    /// Gives null alike for no file, no such section and a section that is not a table, so callers
    /// need a single check.
    /// </summary>
    private JsonTable? Section(LocalisePanelTypes type, JsonTable? file = null) =>
        (file ?? _languageHash)?.GetValueOrDefault(GetStringFromPanelType(type)) as JsonTable;

    /// <summary>
    /// Falls back to the word itself without reporting anything, also when the entry's value is
    /// null.
    /// </summary>
    private string Translate(string word, LocalisePanelTypes type) =>
        ShouldLocaliseLanguage && Section(type)?.GetValueOrDefault(word) is { } text ? text.AsText() : word;

    private void LocaliseLabels(
        IEnumerable<KeyValuePair<string, UiLabel>> labels,
        LocalisePanelTypes type,
        JsonTable? file,
        string what
    )
    {
        if (!ShouldLocaliseLanguage)
        {
            return;
        }

        // A missing section costs one warning and leaves all the labels alone, whereas a missing
        // key below skips just its own label. Both go to the log only, not through Report.
        if (Section(type, file) is not { } section)
        {
            WarnOfFailure($"{Failed}langugage! {type}", "There is no such section");
            return;
        }

        foreach (var (key, label) in labels)
        {
            if (section.TryGetValue(key, out var text))
            {
                label.Text = text.AsText();
            }
            else
            {
                EngineLog.Warning($"{Failed}{what}{key} -- {type}");
            }
        }
    }
}
