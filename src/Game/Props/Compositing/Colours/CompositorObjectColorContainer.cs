namespace Marrowvale.Game.Props;

/// <summary>Tints one mesh of a kit part; the colours that it was drawn in become its shading.</summary>
public class CompositorObjectColorContainer : AdvancedBehaviour_Old
{
    private const float SmallestHueShift = 0.01f;

    public Rgba m_ColorCorection = Rgba.White;
    public CompositorObjectColorContainerType m_Type;

    private Mesh? m_SharedMesh;
    private Mesh? m_Mesh;

    public override void OnCreate()
    {
        // A piece that starts hidden is coloured with the rest of its part, long before it is created.
        if (m_Mesh is null)
        {
            SetColor(0);
        }
    }

    public void SetColor(int index)
    {
        m_SharedMesh ??= Get<MeshView>()!.Mesh!;
        m_Mesh ??= Get<MeshView>()!.OwnMesh;
        var tint = DragonHouseManager.Instance.GetColor(m_Type, index) * m_ColorCorection;
        var shift = DragonHouseManager.Instance.GetHouseHueDif(m_Type, index);
        var turns = MathF.Abs(shift) >= SmallestHueShift;

        // The clear rim that smooths a mesh's edges must stay clear.
        m_Mesh.Colours = Array.ConvertAll(
            m_SharedMesh.Colours,
            shade => tint * (turns && shade.A > 0 ? ChangeHue(shade, shift) : shade)
        );
    }

    /// <summary>Turns a colour by a share of the colour wheel; the result is opaque.</summary>
    public static Rgba ChangeHue(Rgba color, float d)
    {
        var (hue, saturation, value) = color.ToHsv();
        return Rgba.FromHsv((d % 1 + hue + 1) % 1, saturation, value);
    }

    public static Rgba ChangeGrey(Rgba color, float d)
    {
        var (r, g, b, a) = color;
        var grey = Maths.Clamp01(0.5f * (r + g + b) / 3 + 0.5f * MathF.Max(r, MathF.Max(g, b)));
        return Rgba.Lerp(color, new(grey, grey, grey), d).WithAlpha(a);
    }

    public static Rgba ChangeBrightness(Rgba color, float d) => color + new Rgba(d, d, d, 0);

    public static Rgba ColorAdd(Rgba color, float m) =>
        new(Maths.Clamp01(color.R + m), Maths.Clamp01(color.G + m), Maths.Clamp01(color.B + m), color.A);
}

/// <summary>The colour tables of the kits.</summary>
public enum CompositorObjectColorContainerType
{
    HouseColor = 0,
    HouseRandomizator = 1,
    DragonColor = 2,
    DragonColorAlternate = 3,
    DragonColorAlternate2 = 4,
    Undefined = 5,
}
