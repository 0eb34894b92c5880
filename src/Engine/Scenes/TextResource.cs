namespace Marrowvale.Engine.Scenes;

/// <summary>A text that ships with the game, such as a language table or a default save.</summary>
public sealed class TextResource(string text) : Asset
{
    public string Text { get; } = text;
}
