namespace Marrowvale.Engine.Text;

/// <summary>A line of laid-out text: its characters up to but not including <c>End</c>, and its measures.</summary>
public readonly record struct TextLine(int Start, int End, float Width, float Ascent, float Descent)
{
    public float Height => Ascent + Descent;

    /// <summary>The line's room in the box, without the blanks at its end.</summary>
    public Rect Box { get; init; }
}
