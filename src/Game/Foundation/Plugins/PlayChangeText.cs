namespace Marrowvale.Game.Foundation;

/// <summary>Lets a clip event change a text, in the world or in the GUI.</summary>
public class PlayChangeText : Component
{
    public Node m_Target = null!;

    public void SetText(string text) => Write(m_Target, text);

    internal static void Write(Node target, string text)
    {
        target.Get<WorldText>()?.Text = text;
        target.Get<UiLabel>()?.Text = text;
    }
}
