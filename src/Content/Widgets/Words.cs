namespace Marrowvale.Content.Widgets;

/// <summary>The words on a widget, and the class of label that shows them. A string gives a plain label.</summary>
public readonly record struct Words(string Text, Type LabelType)
{
    /// <summary>Words shown by a special label, such as one that takes them for a key to translate.</summary>
    public static Words As<TLabel>(string text)
        where TLabel : UiLabel, new() => new(text, typeof(TLabel));

    public static implicit operator Words(string text) => As<UiLabel>(text);
}
