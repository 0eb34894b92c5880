/*
 * Walks an SVG tree and builds ink from it. The constructor gathers the style rules and indexes
 * the ids; ReadRoot and ReadDefinition then start walks inside Explained, which adds sheet and
 * line to a format error. The two Read methods recurse through groups, uses and shapes, and
 * ReadShape turns a leaf into fills or, without paint, into a bare trace. Each path is transformed
 * by its element's matrix as it is read. All walks share the stack _reading, so a reader can serve
 * only one thread at a time.
 */
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Marrowvale.Engine.Art.Svg;

/// <summary>Turns the plain SVG that the game is drawn in into ink, keeping the geometry that parts need.</summary>
internal sealed partial class SvgReader
{
    /// <summary>
    /// The walk skips children of these kinds, though a reference can still reach them, and the
    /// constructor ranks ids by the same set.
    /// </summary>
    private static readonly HashSet<string> NotPainted =
    [
        "defs",
        "symbol",
        "style",
        "title",
        "desc",
        "metadata",
        "clipPath",
        "pattern",
        "linearGradient",
        "radialGradient",
    ];

    private readonly string _sheet;
    private readonly SvgElement _root;
    private readonly Dictionary<string, XElement> _byId = [];
    /// <summary>
    /// The elements being read, innermost on top. It exposes an element that leads back to itself,
    /// and its top gives the line for an error.
    /// </summary>
    private readonly Stack<XElement> _reading = [];

    public SvgReader(string sheet, XElement svg)
    {
        _sheet = sheet;
        var styles = svg.Descendants(svg.Name.Namespace + "style").SelectMany(style => SvgSyntax.Rules(style.Value));
        _root = new SvgElement(
            svg,
            null,
            styles.ToLookup(rule => rule.Selector, rule => rule.Style),
            SKMatrix.Identity
        );
        // Parts may share a name with a definition; a reference then means the definition.
        foreach (var element in svg.Descendants().OrderBy(element => !element.AncestorsAndSelf().Any(IsDefinition)))
        {
            if (element.Attribute("id") is { } id)
            {
                // False sorts before true, so definitions and all they hold come first, otherwise
                // in document order, and TryAdd keeps the first owner of an id.
                _byId.TryAdd(id.Value, element);
            }
        }
    }

    public InkGroup ReadRoot() =>
        Explained(() =>
            new InkGroup(ReadChildren(_root))
            {
                Name = _sheet[(_sheet.LastIndexOf('/') + 1)..],
                Frame = BoxOf(_root["viewBox"], SKMatrix.Identity),
                Attributes = _root.Properties.GetValueOrDefault,
            }
        );

    /// <summary>
    /// An unknown id gives null, while faulty content throws. The element is read as a child of the
    /// root, wherever it stands in the sheet. Having an id, it has a name, so Read returns the
    /// group from Named and the cast succeeds.
    /// </summary>
    public InkGroup? ReadDefinition(string id) =>
        _byId.TryGetValue(id, out var xml) ? Explained(() => Read(_root, xml, isNamed: true) as InkGroup) : null;

    private static bool IsDefinition(XElement element) => NotPainted.Contains(element.Name.LocalName);

    /// <summary>
    /// Anything but exactly four numbers gives null. A turned box becomes the upright rectangle
    /// around it.
    /// </summary>
    private static SKRect? BoxOf(string? text, SKMatrix matrix) =>
        SvgSyntax.Numbers(text) is [var x, var y, var width, var height]
            ? matrix.MapRect(SKRect.Create(x, y, width, height))
            : null;

    private static InkGroup Named(string name, List<Ink> items, SvgElement element, SvgElement? used, InkGroup looks)
    {
        var matrix = element.Matrix;
        var own = element.Properties;
        var inherited = used?.Properties;
        var pivot = SvgSyntax.Numbers(Data("data-pivot")) is [var x, var y]
            ? new(x, y)
            : SvgShapes.NaturalPivot(element);
        // Pivot and frame go through the matrix because the paths do too. The angle changes its
        // sign, as SVG's y points down: rotate(30) has a SkewY of 0.5 and a ScaleX of 0.87, which
        // gives -30.
        return new InkGroup(items)
        {
            Name = name,
            Opacity = looks.Opacity,
            Clip = looks.Clip,
            Pivot = matrix.MapPoint(pivot),
            Angle = MathF.Atan2(-matrix.SkewY, matrix.ScaleX) * Maths.Rad2Deg,
            Z = Data("data-z") is { } z ? SvgSyntax.Number(z) : null,
            Frame = BoxOf(Data("data-frame"), matrix),
            Border = SvgSyntax.Numbers(Data("data-slice")) switch
            {
                [var all] => new(all, all, all, all),
                [var left, var bottom, var right, var top] => new(left, bottom, right, top),
                _ => default,
            },
            IsHidden = element["display"] == "none",
            Attributes = Data,
        };

        // The element's own value wins; for a "use", the element that it refers to fills the gaps.
        string? Data(string attribute) => own.GetValueOrDefault(attribute) ?? inherited?.GetValueOrDefault(attribute);
    }

    private T Explained<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (FormatException error)
        {
            // Read pops only after success, so the top is still the innermost element at the time
            // of the error. LineNumber is 0 unless the XML was loaded with line information.
            var line = _reading.TryPeek(out var element) ? ((IXmlLineInfo)element).LineNumber : 1;
            // Leftovers would make a later walk believe that these elements use themselves.
            _reading.Clear();
            throw new FormatException($"{_sheet}.svg, line {line}: {error.Message}");
        }
    }

    private XElement Resolve(string? reference) =>
        _byId.GetValueOrDefault((reference ?? "").TrimStart('#'))
        ?? throw new FormatException($"Nothing has the id \"{reference}\".");

    /// <summary>
    /// Elements of other namespaces, such as an editor's own data, are left out, as are those for
    /// which Read gives null.
    /// </summary>
    private List<Ink> ReadChildren(SvgElement parent) =>
        [
            .. parent
                .Xml.Elements()
                .Where(child => child.Name.Namespace == _root.Xml.Name.Namespace && !IsDefinition(child))
                .Select(child => Read(parent, child, isNamed: true))
                .OfType<Ink>(),
        ];

    /// <summary>Reads an element. What a "use" refers to is read without its name, since the "use" has its own.</summary>
    private Ink? Read(SvgElement parent, XElement xml, bool isNamed)
    {
        // Without this check a circle of references would recurse until the stack overflows. The
        // element is not pushed yet, so the error shows the line of the one that led to it.
        if (_reading.Contains(xml))
        {
            throw new FormatException("An element uses itself.");
        }
        _reading.Push(xml);
        var ink = Read(parent.Enter(xml), isNamed);
        _reading.Pop();
        return ink;
    }

    private Ink? Read(SvgElement element, bool isNamed)
    {
        var name = isNamed ? element["data-name"] ?? element["id"] : null;
        // A hidden element with a name is kept and gets IsHidden instead.
        if (name is null && isNamed && element["display"] == "none")
        {
            return null;
        }
        var used = element.Kind == "use" ? Resolve(element["href"]) : null;
        var opacity = element.Number("opacity", 1);
        // ReadShape may set the opacity to 1, so the group can only be made afterwards. Read gives
        // null only when isNamed is true, so what a "use" refers to is never null here.
        List<Ink> items =
            used is not null ? [Read(element, used, isNamed: false)!]
            : element.Kind is "g" or "symbol" ? ReadChildren(element)
            : ReadShape(element, ref opacity);
        var group = new InkGroup(items) { Opacity = opacity, Clip = ReadClip(element) };
        if (name is not null)
        {
            return Named(name, items, element, used is null ? null : element.Enter(used), group);
        }
        return group.IsPlain && items is [var only] ? only : group;
    }

    private List<Ink> ReadShape(SvgElement element, ref float opacity)
    {
        var path = SvgShapes.PathOf(element);
        // SVG fills with black and draws no stroke unless told otherwise. A line encloses no area,
        // and a mark gets neither coat, so only its geometry is kept.
        var fill = element.IsMark || element.Kind == "line" ? "none" : element.Inherited("fill") ?? "black";
        var stroke = element.IsMark ? "none" : element.Inherited("stroke") ?? "none";
        // With one coat of paint, the opacity needs no layer.
        var fade = 1f;
        // Where fill and stroke overlap, fading each coat would let the fill show through the
        // stroke, so with two coats the group keeps the opacity. With one, an opacity of 0.5 and a
        // fill-opacity of 0.5 give the colour alpha 0.25 and the group 1.
        if (fill == "none" || stroke == "none")
        {
            fade = opacity;
            opacity = 1;
        }
        // Box and stroke must come from the path before its own coat is made, because Placed
        // changes the path in place; a stroke of a placed path would be transformed twice.
        var box = path.TightBounds;
        var coats = new List<Ink>();
        if (stroke != "none" && SvgShapes.StrokeOf(path, element) is { } edge)
        {
            coats.Add(Coat(edge, stroke, fade * element.InheritedNumber("stroke-opacity", 1)));
        }
        if (fill != "none")
        {
            var isStrokeBehind =
                element.Inherited("paint-order")?.StartsWith("stroke", StringComparison.Ordinal) == true;
            // Coats are listed from the bottom up: the fill goes in at 0, under the stroke, or
            // after it if paint-order starts with "stroke".
            coats.Insert(
                isStrokeBehind ? coats.Count : 0,
                Coat(path, fill, fade * element.InheritedNumber("fill-opacity", 1))
            );
        }
        return coats.Count > 0 ? coats : [new InkTrace(Placed(path, element))];

        InkFill Coat(SKPath area, string paint, float alpha)
        {
            // The box is that of the bare path for a stroke as well, so a gradient does not
            // stretch with the stroke's width.
            var shader = SvgSyntax.Reference(paint) is { } id ? ReadShader(Resolve(id), element, box) : null;
            var colour = shader is null ? element.Colour(paint) : Rgba.White;
            return new InkFill(Placed(area, element), colour.WithAlpha(colour.A * alpha).ToSkia(), shader);
        }
    }

    private static SKPath Placed(SKPath path, SvgElement element)
    {
        path.Transform(element.Matrix);
        return path;
    }

    private SKPath? ReadClip(SvgElement element)
    {
        if (SvgSyntax.Reference(element["clip-path"]) is not { } id)
        {
            return null;
        }
        // Entering with the clipped element's matrix puts the clip in the same coordinates as the
        // paths that it cuts.
        var clip = element.Define(Resolve(id), element.Matrix);
        // A clip without shapes becomes an empty path, which hides everything, whereas null means
        // no clip. A shape whose union fails is passed over.
        return clip
            .Xml.Elements()
            .SelectMany(child => ShapesOf(clip.Enter(child)))
            .DefaultIfEmpty(new SKPath())
            .Aggregate((all, shape) => all.Op(shape, SKPathOp.Union) ?? all);

        IEnumerable<SKPath> ShapesOf(SvgElement part) =>
            part.Kind switch
            {
                "use" => ShapesOf(part.Enter(Resolve(part["href"]))),
                "g" => part.Xml.Elements().SelectMany(child => ShapesOf(part.Enter(child))),
                _ => [Placed(SvgShapes.PathOf(part), part)],
            };
    }
}
