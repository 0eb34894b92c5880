/*
 * Offers a test scene two actions: stepping through a fixed list of languages, and emptying three
 * settings stores. ChangeLanguage has LanguageManager load the next entry of Cycle and returns its
 * name. The position is kept per instance in m_Language.
 */
using static Marrowvale.Game.Scene.SpokenLanguage;

namespace Marrowvale.Game.Features;

/// <summary>For a developer's test scene: cycles the language and wipes the settings.</summary>
public class Testing : AdvancedBehaviour_Old
{
    private static readonly SpokenLanguage[] Cycle =
    [
        English,
        Arabic,
        French,
        German,
        Italian,
        Portuguese,
        Russian,
        Spanish,
        Lithuanian,
    ];

    public UiLabel? m_LangButtonText;
    public List<CharacterEmotions> m_LastTouchedCharacter = [];

    private int m_Language;

    /// <returns>The new language's name.</returns>
    public string ChangeLanguage()
    {
        // The index is read before it is raised, so the first call gives English, the ninth
        // Lithuanian and the tenth English again.
        var language = Cycle[m_Language++ % Cycle.Length];
        LanguageManager.Instance.ChangeLanguage(language, load: true);
        Log.Debug($"{language}");
        return $"{language}";
    }

    /// <inheritdoc cref="ChangeLanguage"/>
    public string ChangeLang() => ChangeLanguage();

    public void ResetPlayerPrefs()
    {
        Log.Debug("Reset player prefs ...");
        foreach (
            var store in (SettingsStore[])[StoredSettings.Game, StoredSettings.Learning, StoredSettings.Credentials]
        )
        {
            store.DeleteAll();
            store.Save();
        }
    }
}
