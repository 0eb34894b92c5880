using Marrowvale.Engine.Drawing.Batching;

namespace Marrowvale.Engine.Drawing;

/// <summary>How something is drawn: a look and its named properties. Many drawables can share one.</summary>
public sealed class Material(Look look = Look.Plain) : Asset
{
    public const int DefaultQueue = 3000;

    private static readonly Dictionary<string, Vec4> Defaults = new()
    {
        [MaterialKeys.Tint] = Vec4.One,
        [MaterialKeys.Alpha] = Vec4.One,
        [MaterialKeys.UseClip] = Vec4.One,
        [MaterialKeys.Colour1] = new(1, 0, 0, 1),
        [MaterialKeys.Colour2] = new(0, 1, 0, 1),
        [MaterialKeys.Colour3] = new(0, 0, 1, 1),
    };

    private Dictionary<string, Vec4> _values = [];
    private Dictionary<string, TextureSlot> _textures = [];
    private Shading _shading;
    private bool _isShadingCurrent;

    public Look Look { get; } = look;

    /// <summary>Within one sorting order, a lower queue is drawn first whatever its depth.</summary>
    public int Queue { get; set; } = DefaultQueue;

    public Rgba Colour
    {
        get => GetColour(MaterialKeys.Tint);
        set => Set(MaterialKeys.Tint, value);
    }

    /// <summary>The main texture. A sprite, or a mesh with a texture of its own, does not use it.</summary>
    public Texture? Texture
    {
        get => GetTexture(MaterialKeys.MainTexture).Texture;
        set => Set(MaterialKeys.MainTexture, GetTexture(MaterialKeys.MainTexture) with { Texture = value });
    }

    public Vec2 TextureOffset
    {
        get => GetTexture(MaterialKeys.MainTexture).Offset;
        set => Set(MaterialKeys.MainTexture, GetTexture(MaterialKeys.MainTexture) with { Offset = value });
    }

    public Vec2 TextureScale
    {
        get => GetTexture(MaterialKeys.MainTexture).Scale;
        set => Set(MaterialKeys.MainTexture, GetTexture(MaterialKeys.MainTexture) with { Scale = value });
    }

    internal LayeredShader? Layers { get; set; }

    internal ref readonly Shading Shading
    {
        get
        {
            if (!_isShadingCurrent)
            {
                _shading = Shading.Of(this);
                _isShadingCurrent = true;
            }
            return ref _shading;
        }
    }

    /// <summary>Whether the property was set or has a default.</summary>
    public bool Has(string key) => _values.ContainsKey(key) || _textures.ContainsKey(key) || Defaults.ContainsKey(key);

    public Vec4 GetVector(string key) =>
        _values.TryGetValue(key, out var value) ? value : Defaults.GetValueOrDefault(key);

    public float GetNumber(string key) => GetVector(key).X;

    public Rgba GetColour(string key)
    {
        var (r, g, b, a) = GetVector(key);
        return new(r, g, b, a);
    }

    public TextureSlot GetTexture(string key) => _textures.TryGetValue(key, out var slot) ? slot : new(null);

    public Material Set(string key, float number) => Set(key, new Vec4(number, 0, 0, 0));

    public Material Set(string key, Rgba colour) => Set(key, new Vec4(colour.R, colour.G, colour.B, colour.A));

    public Material Set(string key, Vec4 vector)
    {
        _values[key] = vector;
        _isShadingCurrent = false;
        return this;
    }

    public Material Set(string key, TextureSlot texture)
    {
        _textures[key] = texture;
        _isShadingCurrent = false;
        return this;
    }

    /// <summary>A material with the same properties, and the same look unless another is given.</summary>
    public Material Copy(Look? withLook = null) =>
        new(withLook ?? Look)
        {
            Name = Name,
            Queue = Queue,
            _values = new(_values),
            _textures = new(_textures),
        };
}

/// <summary>A texture of a material, which is read at coordinate × scale + offset.</summary>
public readonly record struct TextureSlot(Texture? Texture, Vec2 Offset, Vec2 Scale)
{
    public TextureSlot(Texture? texture)
        : this(texture, Vec2.Zero, Vec2.One) { }

    internal bool IsMoved => Offset != Vec2.Zero || Scale != Vec2.One;

    internal Vec2 Place(Vec2 uv) => uv * Scale + Offset;

    /// <summary>The magnification of a texture in this slot, given the real pixels to one unit of coordinates.</summary>
    internal float ScaleOf(Texture texture, float pixelsAcross) =>
        Maths.DivideOrZero(pixelsAcross, MathF.Sqrt(MathF.Abs(Scale.X * Scale.Y) * texture.Width * texture.Height));
}
