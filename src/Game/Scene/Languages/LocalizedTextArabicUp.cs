namespace Marrowvale.Game.Scene;

/// <summary>A translated label that is shifted while it shows Arabic, whose letters sit lower.</summary>
public class LocalizedTextArabicUp : LocalizedText
{
    public Vec3 m_Displacement;

    private Vec3 m_Position;

    public override void OnCreate()
    {
        m_Position = Node.LocalPosition;
        base.OnCreate();
    }

    public override void Translate()
    {
        if (LanguageManager.Instance != null)
        {
            LanguageManager.Instance.GetTextValue(m_TextKey, out var language);
            Node.LocalPosition = language == SpokenLanguage.Arabic ? m_Position + m_Displacement : m_Position;
        }

        base.Translate();
    }
}
