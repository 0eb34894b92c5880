namespace Marrowvale.Engine.Controls;

/// <summary>The keys that mean something by themselves; letters arrive as text.</summary>
public enum Key
{
    None,

    /// <summary>The back key.</summary>
    Escape,
    Enter,
    Tab,
    Space,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Shift,

    /// <summary>Control, or Command on a Mac.</summary>
    Control,
    A,
    C,
    V,
    X,
}

/// <summary>A key that went down or repeated, or else a typed text, with the modifiers held at that moment.</summary>
public readonly record struct KeyStroke(Key Key, string Text, bool Shift, bool Control);

/// <summary>The keys of this frame.</summary>
public static class Keyboard
{
    /// <summary>Keys and texts in the order they came, for editing.</summary>
    public static IReadOnlyList<KeyStroke> Strokes => StrokeList;

    internal static List<KeyStroke> StrokeList { get; } = [];
    internal static HashSet<Key> Held { get; } = [];
    internal static HashSet<Key> Pressed { get; } = [];

    public static bool WasPressed(Key key) => Pressed.Contains(key);

    public static bool IsHeld(Key key) => Held.Contains(key);
}
