/*
 * Turns one entry of a hint's description into nodes under the panel. Build chooses the kind of
 * object by the keys the entry has, and passes the finished node to Place, which applies name,
 * size, position, mirroring, masks and rotation in that order. A counted picture goes through
 * Repeat instead, which places each copy itself with values read at that copy's index. Sizes have
 * to be set before a mask, because Reveal takes the frame's current size as that of the full
 * picture.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Templates.BrindleVisualHintCreator;

namespace Marrowvale.Learning.Templates;

// The single objects of a hint, and how any object is put in its place.
internal sealed partial class VisualHintBuild
{
    private const float FullTurn = 360;

    private static readonly Vec2 BottomCentre = new(0.5f, 0);
    private static readonly Vec2 LeftMiddle = new(0, 0.5f);

    private static void Rotate(UiRect rect, float degrees, bool aboutItsFoot)
    {
        if (aboutItsFoot)
        {
            // Read before the pivot changes and written back after it, so the anchored position
            // keeps its value and now refers to the bottom centre.
            var place = rect.AnchoredPosition;
            rect.Pivot = BottomCentre;
            rect.AnchoredPosition = place;
        }
        rect.Node.Turn(new(0, 0, degrees));
    }

    /// <summary>Pins the picture to one edge at its full size, and shrinks the clipping frame round it.</summary>
    private static void Reveal(UiRect frame, Vec2 edge, Vec2 share)
    {
        // The picture takes the frame's size before the frame shrinks; the other way round it
        // would be squeezed instead of clipped. A frame of 200 by 100 with a share of (0.25, 1)
        // ends as 51 by 101. The frame must have a child.
        var picture = frame.Node.Children[0].UiRect;
        picture.SetAnchors(edge, edge);
        picture.Pivot = edge;
        picture.Size = frame.Size;
        picture.AnchoredPosition = Vec2.Zero;
        frame.Node.GetOrAdd<UiClip>().Enabled = true;
        frame.Size = frame.Size * share + Vec2.One;
    }

    /// <summary>
    /// The first matching key wins, so an entry with both "text" and "count" becomes a single
    /// label. A count above 1 is tested before rows and columns, so such an entry becomes repeated
    /// pictures, not a grid; a count of 1 or less goes on to the last branch.
    /// </summary>
    private void Build(JsonTable item)
    {
        if (item.ContainsKey("pie"))
        {
            Place(item, Pie(item["pie"]));
        }
        else if (item.ContainsKey("contents"))
        {
            Place(item, Container(item));
        }
        else if (item.ContainsKey("text"))
        {
            Place(item, Label(item));
        }
        else if (Optional(item, "count") is > 1 and var count)
        {
            Repeat(item, (int)MathF.Ceiling(count));
        }
        else
        {
            Place(item, item.ContainsKey("rows") && item.ContainsKey("columns") ? Grid(item) : Image(item));
        }
    }

    private Node Pie(object? share)
    {
        // The share is either a fraction or a table of part and whole: 0.25 gives 90 degrees, and
        // so do value1 = 1 and value2 = 4. The second slice is the remaining 270.
        var degrees =
            share is JsonTable table && table.TryGetValue("value1", out var part)
                ? GetValue(part) * FullTurn / GetValue(table["value2"])
                : GetValue(share) * FullTurn;
        var pie = creator.PieChartTemplate.Spawn(panel.Node);
        pie.GetBelow<UiPieChart>(includeInactive: true)!.Values = [degrees, FullTurn - degrees];
        return pie;
    }

    private Node Label(JsonTable item)
    {
        var made = creator.TextTemplate.Spawn(panel.Node);
        var label = made.GetBelow<UiLabel>(includeInactive: true)!;
        label.Text = GetText(item["text"]);
        // The size is cut to a whole number before the test, so 0.5 counts as 0 and the template's
        // own sizing stays.
        if ((int?)Optional(item, "size") is > 0 and var size)
        {
            label.FontSize = size;
            label.BestFit = false;
        }
        label.Alignment = StringAt(item, "txalign") switch
        {
            "left" => Alignment.Left,
            "center" => Alignment.Center,
            "right" => Alignment.Right,
            _ => label.Alignment,
        };
        return made;
    }

    private Node Image(JsonTable item)
    {
        var made = creator.ImageTemplate.Spawn(panel.Node);
        var image = made.GetBelow<UiImage>(includeInactive: true)!;
        SetImageSprite(StringAt(item, "image"), image);
        image.Sliced = Optional(item, "sliced") > 0;
        return made;
    }

    /// <summary>
    /// Unlike Place, this takes no panel size for maths players, applies no mask, and needs numeric
    /// x and y, since GetValueWithIndex throws on a string.
    /// </summary>
    private void Repeat(JsonTable item, int count)
    {
        for (var index = 0; index < count; index++)
        {
            var rect = Named(Image(item), item).UiRect;
            rect.Size = new(
                Optional(item, "width", index) ?? rect.Width,
                Optional(item, "height", index) ?? rect.Height
            );
            if (item.ContainsKey("x") && item.ContainsKey("y"))
            {
                rect.AnchoredPosition = new(GetValueWithIndex(item["x"], index), GetValueWithIndex(item["y"], index));
            }
            Mirror(item, rect.Node, index);
            if (Optional(item, "rotate", index) is { } degrees)
            {
                Rotate(rect, degrees, aboutItsFoot: true);
            }
        }
    }

    /// <summary>
    /// The template's name stays unless the entry's name is a string.
    /// </summary>
    private static Node Named(Node made, JsonTable item)
    {
        made.Name = item.GetValueOrDefault("name") as string ?? made.Name;
        return made;
    }

    private void Place(JsonTable item, Node made)
    {
        var rect = Named(made, item).UiRect;
        if (item.TryGetValue("width", out var width))
        {
            // For a maths player the key's presence is enough: the panel's size is used and the
            // entry's value is not read.
            rect.Width = IsMathsPlayer ? panel.Width : GetValue(width);
        }
        if (item.TryGetValue("height", out var height))
        {
            rect.Height = IsMathsPlayer ? panel.Height : GetValue(height);
        }
        if (item.TryGetValue("x", out var x) && item.TryGetValue("y", out var y))
        {
            // If x and y both read "3,4", the result is (3, 4): the first part of x and the second
            // part of y.
            rect.AnchoredPosition = PositionOf(x, y);
        }
        Mirror(item, made, 0);
        if (Optional(item, "mask") is { } across)
        {
            Reveal(rect, LeftMiddle, new(across, 1));
        }
        if (Optional(item, "maskv") is { } upwards)
        {
            Reveal(rect, BottomCentre, new(1, upwards));
        }
        if (Optional(item, "rotate") is { } degrees)
        {
            // Labels turn about the pivot they already have, other objects about their bottom
            // centre.
            Rotate(rect, degrees, aboutItsFoot: !item.ContainsKey("text"));
        }
    }

    /// <summary>Both may name one variable that holds "column,row".</summary>
    private Vec2 PositionOf(object? x, object? y) =>
        (GetStringValue(x).Split(','), GetStringValue(y).Split(',')) is ([var left, _], [_, var up])
            ? new(left.ToWholeNumber(), up.ToWholeNumber())
            : new(GetValue(x), GetValue(y));

    private void Mirror(JsonTable item, Node made, int index)
    {
        // A missing key compares as false and gives 1. With "flip" at 1 and no "flipv" the scale
        // is (-1, 1, 1), which replaces the scale the node had.
        float Sign(string key) => Optional(item, key, index) > 0 ? -1 : 1;
        made.LocalScale = new(Sign("flip"), Sign("flipv"), 1);
    }
}
