using System.Xml.Linq;
using SkiaSharp;

namespace Marrowvale.Engine.Art.Svg;

/// <summary>An element where it is used: with its properties from all sources, what it inherits, and its place.</summary>
internal sealed class SvgElement
{
    private const string MarkClass = "mark";

    private readonly Dictionary<string, string> _properties = [];
    private readonly SvgElement? _parent;
    private readonly ILookup<string, string> _rules;

    /// <param name="xml">The element.</param>
    /// <param name="parent">What it inherits from: its parent, or the element that uses it.</param>
    /// <param name="rules">The styles of the sheet, by selector.</param>
    /// <param name="space">From its parent's coordinates to the sheet's.</param>
    public SvgElement(XElement xml, SvgElement? parent, ILookup<string, string> rules, SKMatrix space)
    {
        Xml = xml;
        _parent = parent;
        _rules = rules;
        foreach (var attribute in xml.Attributes())
        {
            _properties[attribute.Name.LocalName] = attribute.Value;
        }
        var classes = this["class"]?.Split(' ') ?? [];
        foreach (var style in rules[Kind].Concat(classes.SelectMany(name => rules["." + name])).Append(this["style"]))
        {
            foreach (var (name, value) in SvgSyntax.Declarations(style))
            {
                _properties[name] = value;
            }
        }
        IsMark = parent?.IsMark == true || classes.Contains(MarkClass) || this["visibility"] == "hidden";
        Matrix = space.PreConcat(SvgSyntax.Transform(this["transform"]));
        if (Kind == "use")
        {
            Matrix = Matrix.PreConcat(SKMatrix.CreateTranslation(Number("x"), Number("y")));
        }
    }

    public XElement Xml { get; }
    public string Kind => Xml.Name.LocalName;

    /// <summary>From its own coordinates to the sheet's.</summary>
    public SKMatrix Matrix { get; }

    /// <summary>Whether it paints nothing, whatever colours it was given to be seen in an editor.</summary>
    public bool IsMark { get; }

    /// <summary>Its properties by themselves, which keep no document alive.</summary>
    public IReadOnlyDictionary<string, string> Properties => _properties;

    public string? this[string name] => _properties.GetValueOrDefault(name);

    public string? Inherited(string name) => this[name] is { } own and not "inherit" ? own : _parent?.Inherited(name);

    public float Number(string name, float otherwise = 0) =>
        this[name] is { } text ? SvgSyntax.Number(text) : otherwise;

    public float InheritedNumber(string name, float otherwise) =>
        Inherited(name) is { } text ? SvgSyntax.Number(text) : otherwise;

    public Rgba Colour(string text) => SvgSyntax.Colour(text == "currentColor" ? Inherited("color") ?? "black" : text);

    public SvgElement Enter(XElement child) => new(child, this, _rules, Matrix);

    /// <summary>A definition, as if it stood at the top of the sheet's tree but in the given coordinates.</summary>
    public SvgElement Define(XElement definition, SKMatrix space) =>
        _parent?.Define(definition, space) ?? new(definition, this, _rules, space);
}
