using System.Xml;
using System.Xml.Linq;
using Marrowvale.Engine.Art.Svg;

namespace Marrowvale.Engine.Art;

/// <summary>One SVG drawing, whose named groups and shapes are the parts that things are built from.</summary>
public sealed class ArtSheet : IShared
{
    private readonly Func<string> _source;
    private readonly WeakReference<SvgReader?> _reader = new(null);
    private readonly Dictionary<string, ArtPart?> _found = [];
    private readonly Dictionary<string, ArtSheet> _recoloured = [];

    /// <summary>Reads a drawing. A mistake in it throws a <see cref="FormatException"/> that names the line.</summary>
    public ArtSheet(string name, string svg)
        : this(name, () => svg) { }

    /// <summary>Keeps neither the text nor its document, and asks for it again if a definition is wanted later.</summary>
    public ArtSheet(string name, Func<string> source)
    {
        Name = name;
        _source = source;
        Root = new ArtPart(Reader().ReadRoot(), name);
    }

    public string Name { get; }

    /// <summary>The whole drawing, with its pivot at the origin and its view box as its frame.</summary>
    public ArtPart Root { get; }

    /// <summary>The part of a name or an "a/b" path; see <see cref="Find"/>.</summary>
    public ArtPart this[string path] =>
        Find(path) ?? throw new KeyNotFoundException($"{Name}.svg has no part \"{path}\". {Root.ListChildren()}");

    /// <summary>The shallowest part of a name, or else the definition of that id; a path goes on from there.</summary>
    public ArtPart? Find(string path)
    {
        if (!_found.TryGetValue(path, out var part))
        {
            part = _found[path] = path.Split('/', 2) is [var first, var rest]
                ? Find(first)?.Find(rest)
                : Root.Find(path) ?? (Reader().ReadDefinition(path) is { } group ? new ArtPart(group, Name) : null);
        }
        return part;
    }

    /// <summary>The same drawing with colours swapped, each given as it is written in the file.</summary>
    public ArtSheet Recoloured(params (string From, string To)[] swaps)
    {
        var key = string.Join(',', swaps);
        if (!_recoloured.TryGetValue(key, out var sheet))
        {
            var table = swaps.ToDictionary(swap => swap.From, swap => swap.To, StringComparer.OrdinalIgnoreCase);
            sheet = _recoloured[key] = new ArtSheet(
                Name,
                () =>
                    SvgSyntax.HexColour().Replace(_source(), match => table.GetValueOrDefault(match.Value, match.Value))
            );
        }
        return sheet;
    }

    private SvgReader Reader()
    {
        if (!_reader.TryGetTarget(out var reader))
        {
            try
            {
                _reader.SetTarget(reader = new SvgReader(Name, XElement.Parse(_source(), LoadOptions.SetLineInfo)));
            }
            catch (XmlException error)
            {
                throw new FormatException($"{Name}.svg: {error.Message}");
            }
        }
        return reader;
    }
}
