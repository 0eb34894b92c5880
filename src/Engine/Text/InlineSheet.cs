namespace Marrowvale.Engine.Text;

/// <summary>Pictures that rich text shows by name or number, as in <c>&lt;sprite="Fruit" name="apple"&gt;</c>.</summary>
public sealed class InlineSheet : Asset
{
    /// <summary>The catalog folder in which a tag's sheet is looked up.</summary>
    public const string Folder = "Sprite Assets/";

    /// <summary>The sheet of tags that name none.</summary>
    public const string DefaultName = "Default";

    private readonly List<(string Name, Sprite? Sprite, Rect Cell)> _pictures = [];

    public InlineSheet(string name) => Name = name;

    /// <summary>The height of a picture, in letter sizes.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>One texture for all the pictures, such as a downloaded one. Those that have a cell are cut from it.</summary>
    public Texture? Texture { get; set; }

    public int Count => _pictures.Count;

    public IEnumerable<string> Names => _pictures.Select(picture => picture.Name);

    public static InlineSheet? Named(string name) => Catalog.Load<InlineSheet>(Folder + name);

    /// <summary>Appends a picture: its own sprite, its cell in <see cref="Texture"/> (0 to 1, y up), or both.</summary>
    public InlineSheet Add(string name, Sprite? sprite, Rect cell = default)
    {
        _pictures.Add((name, sprite, cell));
        return this;
    }

    public int IndexOf(string name) => _pictures.FindIndex(picture => picture.Name == name);

    internal float AspectOf(int index) =>
        SourceOf(index) is ({ } texture, var uv)
            ? Maths.DivideOrZero(uv.Width * texture.Width, uv.Height * texture.Height)
            : 1;

    internal (Texture? Texture, Rect Uv) SourceOf(int index) =>
        _pictures[index] switch
        {
            { Cell: { IsEmpty: false } cell } when Texture is not null => (Texture, cell),
            { Sprite: { } sprite } => (sprite.Texture, sprite.UvRect),
            _ => default,
        };
}
