namespace Marrowvale.Game.Scene;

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
