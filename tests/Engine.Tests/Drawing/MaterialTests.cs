/*
 * Checks what materials do to the colours and visibility of art. Each test shows simple shapes
 * with a material and reads colours at points chosen from their overlaps. Looks select the effect
 * and keyed values set its strength, colours, second texture, clip rectangles or stencil number.
 * One test works below that level, comparing two ways of computing the same colour effect byte by
 * byte.
 */
using Marrowvale.Engine.Drawing.Batching;
using SkiaSharp;

namespace Marrowvale.Engine.Tests.Drawing;

public class MaterialTests : DrawingFixture
{
    /// <summary>
    /// Test attributes can carry names but not materials, so the cases look them up here. Factories
    /// give each case a new material, since materials can be changed.
    /// </summary>
    private static readonly Dictionary<string, Func<Material>> Materials = new()
    {
        ["tint past 1"] = () => new Material { Colour = new(2, 1, 0.5f) },
        ["added"] = () => new Material().Set(MaterialKeys.AddedColour, new Rgba(0, 0.4f, 0, 0)),
        ["alpha"] = () => new Material().Set(MaterialKeys.Alpha, 0.5f),
        ["neutral"] = () => new Material(Look.ThreeColours),
        ["recoloured"] = () => new Material(Look.ThreeColours).Set(MaterialKeys.Colour1, Rgba.Hex("#08f")),
        ["not yet stone"] = () => new Material(Look.Stone),
        ["stone"] = () => new Material(Look.Stone).Set(MaterialKeys.Factor, 1),
        ["gold"] = () => new Material(Look.Gold).Set(MaterialKeys.Factor, 1),
    };

    private static Sprite Halves =>
        Sheet(
            "<path d='M-100-100h100v200h-100z' fill='#f00'/><path d='M0-100h100v200h-100z' fill='#0f0'/>"
        ).Root.Sprite;

    /// <summary>
    /// A tint multiplies and may exceed 1: #666 is 0.4, which times (2, 1, 0.5) gives 0.8, 0.4,
    /// 0.2, or #c63. Three colours replace pure red with Colour1 but leave greys alone, and stone
    /// does nothing until its factor is raised.
    /// </summary>
    [Theory]
    [InlineData("tint past 1", "#666", "#c63")]
    [InlineData("added", "#f00", "#f60")]
    [InlineData("alpha", "#fff", "#808080")]
    [InlineData("neutral", "#4a9cc4", "#4a9cc4")]
    [InlineData("recoloured", "#f00", "#08f")]
    [InlineData("recoloured", "#999", "#999")]
    [InlineData("not yet stone", "#f00", "#f00")]
    [InlineData("stone", "#f00", "#6b6973")]
    [InlineData("gold", "#999", "#fab824")]
    public void Looks_colour_the_art(string material, string art, string seen)
    {
        Show(Square(art), material: Materials[material]());
        AssertShows((0, 0, seen));
    }

    [Fact]
    public void Colours_are_the_same_on_a_card_and_in_memory()
    {
        // The fixed seed repeats the same pixels and effects on each run, so a failure can be
        // reproduced.
        var random = new Random(1);
        var colours = new SKBitmap(64, 64, SKColorType.Bgra8888, SKAlphaType.Premul);
        colours.Pixels = [.. Enumerable.Range(0, 64 * 64).Select(_ => new SKColor((uint)random.NextInt64(1L << 32)))];
        using var art = SKImage.FromBitmap(colours);
        foreach (var (stone, gold) in ((float, float)[])[(0, 0), (1, 0), (0, 1), (0.5f, 0.5f)])
        {
            Rgba Any() => new(random.NextSingle(), random.NextSingle(), random.NextSingle());
            var effect = new ColourEffect(Any(), Any(), Any(), Any() * 2, Any() * 0.2f, stone, gold);
            // Src writes the filtered pixels as they are, with their alpha, instead of blending
            // them over the surface.
            using var paint = new SKPaint { ColorFilter = ColourFilters.For(effect).Skia, BlendMode = SKBlendMode.Src };
            using var surface = SKSurface.Create(colours.Info);
            surface.Canvas.DrawImage(art, 0, 0, SKSamplingOptions.Default, paint);
            using var onCard = surface.PeekPixels();
            using var inMemory = new Page(art).Recoloured(effect).Image!.PeekPixels();

            var pairs = onCard.GetPixelSpan().ToArray().Zip(inMemory.GetPixelSpan().ToArray());
            // The two ways may round differently, by one step of a byte at most. Bytes subtract as
            // ints, so the difference can be negative.
            Assert.All(pairs, pair => Assert.InRange(pair.First - pair.Second, -1, 1));
        }
    }

    [Fact]
    public void An_own_material_changes_nobody_else_not_even_a_copy()
    {
        var shared = new Material { Colour = Rgba.Red };
        var view = Show(Square("#fff"), material: shared);
        Show(Square("#fff"), new(-3, 0), shared);
        // The first use of OwnMaterial must part the view from the shared material, or the square
        // at -3 would turn green too.
        view.OwnMaterial.Colour = Rgba.Green;
        // The copied node needs a material of its own as well, or the original would turn blue
        // with it.
        view.Node.Copy(new Vec3(3, 0), Quat.Identity).Get<SpriteView>()!.OwnMaterial.Colour = Rgba.Blue;

        AssertShows((-3, 0, "#f00"), (0, 0, "#0f0"), (3, 0, "#00f"));
    }

    [Fact]
    public void A_mesh_carries_two_colours_in_its_vertices()
    {
        var mesh = Halves.ToMesh();
        mesh.Colours = [.. mesh.Vertices.Select(_ => Rgba.Hex("#ff0"))];
        // The second colour travels in the two extra coordinate sets: (1, 0) followed by (1, 0)
        // gives red 1, green 0, blue 1. It replaces the green half, and the vertex colour replaces
        // the red one.
        mesh.Uvs2 = mesh.Uvs3 = [.. mesh.Vertices.Select(_ => new Vec2(1, 0))];
        new Node().Add(() => new MeshView { Mesh = mesh, Material = new Material(Look.TwoColours) });

        AssertShows((-0.5f, 0, "#ff0"), (0.5f, 0, "#f0f"));
    }

    [Fact]
    public void A_moved_texture_repeats()
    {
        // Half a width of offset swaps the halves; what runs off one side comes back on the other.
        Show(Halves, material: new Material { TextureOffset = new(0.5f, 0) });
        AssertShows((-0.5f, 0, "#0f0"), (0.5f, 0, "#f00"));
    }

    [Fact]
    public void A_layered_texture_lies_over_the_other_within_its_outline()
    {
        var top = Sheet("<g id='a' data-frame='0 0 100 100'><rect width='100' height='50' fill='#f00'/></g>")[
            "a"
        ].Sprite;
        var body = Sheet("<circle r='50' fill='#00f'/>").Root.Sprite.Texture;
        Show(
            top,
            new(-2, 2),
            new Material(Look.Layered).Set(MaterialKeys.UnderTexture, new TextureSlot(body))
        ).Node.LocalScale *= 4;

        // Scaled by 4, both textures span -2 to 2. Red covers the upper half, blue shows below it,
        // and the corner is black although the top layer is red there, because the lower disc does
        // not reach it.
        AssertShows((0, 1, "#f00"), (0, -1, "#00f"), (1.8f, 1.8f, "#000"));
    }

    [Fact]
    public void The_tint_colours_only_the_lower_layer_and_three_colours_only_the_upper()
    {
        var shirt = Sheet("<g id='a' data-frame='0 0 100 100'><rect width='100' height='50' fill='#f00'/></g>")["a"];
        var material = new Material(Look.Layered | Look.ThreeColours) { Colour = Rgba.Hex("#ff0") }
            .Set(MaterialKeys.UnderTexture, new TextureSlot(Square("#fff").Texture))
            .Set(MaterialKeys.Colour1, Rgba.Hex("#00f"));
        Show(shirt.Sprite, new(-2, 2), material).Node.LocalScale *= 4;

        // Yellow times blue would be black, so a blue upper half shows that the tint passed it by.
        AssertShows((0, 1, "#00f"), (0, -1, "#ff0"));
    }

    [Fact]
    public void Clip_rectangles_cut_until_they_are_switched_off()
    {
        // The rectangles are x, y, width and height in the world. They cover the square's upper
        // left and lower right quarters, and a point needs to be in one of them, not both.
        var material = new Material(Look.Clipped)
            .Set(MaterialKeys.ClipRect, new Vec4(2, 0, 1, 1))
            .Set(MaterialKeys.SecondClipRect, new Vec4(3, -1, 1, 1));
        Show(Square("#fff"), new(3, 0), material);
        AssertShows((2.5f, 0.5f, "#fff"), (3.5f, -0.5f, "#fff"), (3.5f, 0.5f, "#000"));

        // The view already holds this material, so the change shows in the next picture.
        material.Set(MaterialKeys.UseClip, 0);
        AssertShows((3.5f, 0.5f, "#fff"));
    }

    [Theory]
    [InlineData(Masking.Inside, "#000", "#f00")]
    [InlineData(Masking.Outside, "#f00", "#000")]
    public void A_mask_cuts_and_is_not_seen_itself(Masking masking, string outside, string inside)
    {
        Show(Square("#f00")).Masking = masking;
        new Node { Position = new(1, 0) }
            .Add<MaskView>()
            .Sprite = Square("#fff");

        // The mask spans 0 to 2 and the red square -1 to 1. At 1.5 there is mask alone, which must
        // leave the background black.
        AssertShows((-0.5f, 0, outside), (0.5f, 0, inside), (1.5f, 0, "#000"));
    }

    [Fact]
    public void A_stencil_only_masks_what_has_its_number()
    {
        Show(Square("#00f"), new(1.2f, 0), new Material(Look.Stencil).Set(MaterialKeys.Stencil, 7));
        Show(Square("#0f0"), new(-1.2f, 0), new Material(Look.Stencil).Set(MaterialKeys.Stencil, 8));
        Show(Square("#f00"), new(0, 0, -1), new Material(Look.Stencilled).Set(MaterialKeys.Stencil, 7));

        // The red square lies in front of both others but appears just where number 7 was drawn,
        // from 0.2 to 1. It is missing in the gap at 0 and over the green square, which has number
        // 8.
        AssertShows((0.6f, 0, "#f00"), (1.6f, 0, "#00f"), (0, 0, "#000"), (-0.6f, 0, "#0f0"));
    }
}
