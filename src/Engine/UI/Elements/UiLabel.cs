using System.Numerics;

namespace Marrowvale.Engine.UI.Elements;

/// <summary>Text in a rectangle of a canvas, plain or rich.</summary>
public class UiLabel : UiElement, IMeasured
{
    private readonly TextLayout _layout = new();

    [Authored]
    private string _text = "";

    /// <summary>Reads back exactly as set, tags and all. Null is taken as empty.</summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public virtual string Text
    {
        get => _text;
        set => _text = value ?? "";
    }

    public Font? Font { get; set; }

    public float FontSize { get; set; } = 40;

    public bool Bold { get; set; }

    public bool RichText { get; set; } = true;

    public bool Wraps { get; set; } = true;

    public Alignment Alignment { get; set; } = Alignment.Center;

    public float LineSpacing { get; set; } = 1;

    /// <summary>Shrinks text that does not fit, down to <see cref="SmallestSize"/>.</summary>
    public bool BestFit { get; set; }

    public float SmallestSize { get; set; } = 32;

    public TextOutline Outline { get; set; }

    /// <summary>The text as it now lies in the rectangle: its lines, the boxes of its characters, its links.</summary>
    public TextLayout Layout
    {
        get
        {
            Shaped().Place(Rect.Area);
            return _layout;
        }
    }

    /// <summary>The width of the longest line if nothing wrapped.</summary>
    public float PreferredWidth => Shaped().Measure().X;

    /// <summary>The height that the text needs at the rectangle's width.</summary>
    public float PreferredHeight => Shaped().Measure(Rect.Width).Y;

    public override Rect DrawnArea => Layout.Bounds.Union(Rect.Area);

    /// <summary>The field whose text this shows, and which draws it with its caret and selection.</summary>
    internal UiInputField? Editor { get; set; }

    /// <summary>The target of the link at a point of the screen, if there is one.</summary>
    public string? LinkAt(Vec2 screenPoint) => Layout.LinkAt(Rect.ToLocal(screenPoint));

    public override void Draw(Painter painter, in Matrix4x4 matrix, Rgba colour)
    {
        if (Editor != null)
        {
            Editor.DrawText(painter, matrix, colour);
            return;
        }

        Layout.Draw(painter, matrix, colour, Outline);
    }

    private TextLayout Shaped()
    {
        var style = new TextStyle(FontSize)
        {
            Family = Font?.Family ?? Font.DefaultFamily,
            Bold = Bold,
            RichText = RichText,
            Wraps = Wraps,
            Alignment = Alignment,
            LineSpacing = LineSpacing,
            SmallestSize = BestFit ? SmallestSize : 0,
        };
        _layout.SetText(_text, style);
        return _layout;
    }
}
