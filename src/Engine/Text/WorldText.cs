using System.Numerics;

namespace Marrowvale.Engine.Text;

/// <summary>Words that stand in the world, such as the name of an island on the map.</summary>
public sealed class WorldText : Drawable
{
    // Fonts are made for sizes in pixels, so the text is laid out large and scaled down to world units.
    private const float LayoutSize = 64;

    private readonly TextLayout _layout = new();

    public string Text { get; set; } = "";

    public Font? Font { get; set; }

    /// <summary>The size of the letters in the node's units.</summary>
    public float CharacterSize { get; set; } = 1;

    public bool Bold { get; set; }

    public Rgba Colour { get; set; } = Rgba.White;

    /// <summary>Its width is a share of the size of the letters.</summary>
    public TextOutline Outline { get; set; }

    /// <summary>The point of the text that lies on the node.</summary>
    public Alignment Alignment { get; set; } = Alignment.Center;

    public override Box3 LocalBounds =>
        Layout().Bounds is var area ? new(area.Center * Scale, area.Size * MathF.Abs(Scale)) : default;

    private float Scale => CharacterSize / LayoutSize;

    public override void Draw(Painter painter) =>
        Layout()
            .Draw(
                painter,
                Matrix4x4.CreateScale(Scale) * ToWorld,
                Colour,
                Outline with
                {
                    Width = Outline.Width * LayoutSize,
                }
            );

    private TextLayout Layout()
    {
        var family = Font?.Family ?? Font.DefaultFamily;
        _layout.SetText(
            Text,
            new TextStyle(LayoutSize)
            {
                Family = family,
                Bold = Bold,
                Wraps = false,
                Alignment = Alignment,
            }
        );
        _layout.Place(default);
        return _layout;
    }
}
