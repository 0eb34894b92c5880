namespace Marrowvale.Engine.Text;

/// <summary>Everything besides the words and the box that decides where letters go.</summary>
public readonly record struct TextStyle(float Size)
{
    public string Family { get; init; } = Font.DefaultFamily;

    public bool Bold { get; init; }

    public bool RichText { get; init; } = true;

    public bool Wraps { get; init; } = true;

    public Alignment Alignment { get; init; } = Alignment.TopLeft;

    public float LineSpacing { get; init; } = 1;

    /// <summary>When above 0, text that overflows its box shrinks, but no further than to this size.</summary>
    public float SmallestSize { get; init; }
}
