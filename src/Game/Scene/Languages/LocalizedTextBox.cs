namespace Marrowvale.Game.Scene;

/// <summary>A translated text in the world that grows or shrinks to fit a box.</summary>
public class LocalizedTextBox : LocalizedText
{
    public Vec2 m_Box;

    /// <summary>Fits it once more at the end of the frame.</summary>
    public bool m_DelayedTranslate;

    public override void Translate_Internal(string t)
    {
        base.Translate_Internal(t);
        AutoSize();
        if (m_DelayedTranslate)
        {
            StartRoutine(DelayedAutoSize());
        }
    }

    public void AutoSize()
    {
        if (
            m_TextMesh?.Bounds.Size is { X: > 0, Y: > 0 } size
            && MathF.Min(m_Box.X / size.X, m_Box.Y / size.Y) is > 0 and var fit
        )
        {
            m_TextMesh.CharacterSize *= fit;
        }
    }

    public IEnumerator DelayedAutoSize()
    {
        yield return Wait.EndOfFrame;
        AutoSize();
    }
}
