namespace Marrowvale.Game.Scene;

/// <summary>Takes the text of the label on its node for a key, and shows the translation in its place.</summary>
public class LocalizedText : Component
{
    protected string m_TextKey = "";
    protected SpokenLanguage m_CurLanguage = SpokenLanguage.Unknown;
    protected UiLabel? m_Text;
    protected WorldText? m_TextMesh;

    /// <summary>Until it has been translated, the label itself shows it.</summary>
    public string Key => m_TextKey != "" ? m_TextKey : Get<WorldText>()?.Text ?? Get<UiLabel>()?.Text ?? "";

    public override void OnCreate() => ReTranslate();

    public override void OnActivate() => Translate();

    /// <summary>For a label that has been given a new key.</summary>
    public void ReTranslate()
    {
        m_Text = Get<UiLabel>();
        m_TextMesh = Get<WorldText>();
        m_TextKey = m_TextMesh?.Text ?? m_Text?.Text ?? m_TextKey;
        m_CurLanguage = SpokenLanguage.Unknown;
        Translate();
    }

    public virtual void Translate()
    {
        if (LanguageManager.Instance == null)
        {
            return;
        }

        var text = LanguageManager.Instance.GetTextValue(m_TextKey, out var language);
        if (language != m_CurLanguage)
        {
            m_CurLanguage = language;
            Translate_Internal(text);
        }
    }

    public virtual void Translate_Internal(string t)
    {
        m_Text?.Text = t;
        m_TextMesh?.Text = t;
    }
}

/// <summary>The languages that a table can hold, under their English names.</summary>
public enum SpokenLanguage
{
    Arabic = 1,
    English = 10,
    Russian = 30,
    Unknown = 42,
    Chinese,
    Czech,
    Danish,
    Dutch,
    Finnish,
    French,
    German,
    Greek,
    Italian,
    Japanese,
    Korean,
    Lithuanian,
    Norwegian,
    Polish,
    Portuguese,
    Spanish,
    Swedish,
    Turkish,
    Ukrainian,
}

/// <summary>An island's name on the map, which takes another font for Russian.</summary>
public class MapLocalizedText : LocalizedText
{
    public Font? m_FontStandart;
    public Material? m_FontStandartMat;
    public Font? m_FontRussian;
    public Material? m_FontRussianMat;

    public override void Translate_Internal(string t)
    {
        var russian = m_CurLanguage == SpokenLanguage.Russian;
        m_TextMesh?.Font = russian ? m_FontRussian : m_FontStandart;
        m_TextMesh?.Material = russian ? m_FontRussianMat : m_FontStandartMat;
        base.Translate_Internal(t);
    }
}
