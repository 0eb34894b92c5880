/*
 * Parses small SVG drawings and checks the nodes, outlines, meshes and pixels they turn into. Most
 * tests wrap a snippet with Sheet, build or show a part of it, and let AssertShows compare colours
 * at points of the world. Positions follow from 100 drawing pixels to a unit, with the y axis
 * turned over.
 */
namespace Marrowvale.Engine.Tests.Drawing;

public class ArtTests : DrawingFixture
{
    /// <summary>
    /// The scale of 2 doubles the parts, so a radius of 50 becomes 1 unit and cy 25 becomes y =
    /// -0.5. The translation places the bowl on its sheet and does not show up in the built node's
    /// position.
    /// </summary>
    private const string Bowl = """
        <defs><g id="arm"><circle r="10"/><circle id="Hand" cx="50" r="10"/></g></defs>
        <g id="Bowl" transform="translate(500 500) scale(2)">
          <circle id="Shadow" cy="25" r="50" fill="#333"/>
          <circle r="50" fill="#f00"/>
          <g id="Spot" transform="translate(0 -25) rotate(-30)"/>
          <g opacity=".5"><use id="Left" href="#arm" x="-100" fill="#fff"/></g>
          <circle r="10" fill="#0f0"/>
          <circle id="Steam" cy="-100" r="20" fill="#00f" display="none" data-z="-5"/>
          <path id="Touch" class="mark" d="M0 0h100v-50z" fill="#f0f"/>
        </g>
        """;

    [Fact]
    public void Parts_become_nodes_at_their_pivots_in_painting_order()
    {
        var bowl = Sheet(Bowl)["Bowl"].Build(zStep: 1);

        // The bowl's own red disc lies at z = 0 and the shadow, painted before it, one step
        // behind. Painted layers after it come a step nearer, Left and its Hand taking -1 and -2,
        // so the nameless green disc becomes Layer1 at -3. Spot and Touch paint nothing and sit
        // half a step past the last painted layer. Steam takes its depth from data-z and uses up
        // no step.
        Assert.Equal(
            [
                ("Shadow", new Vec3(0, -0.5f, 1)),
                ("Spot", new Vec3(0, 0.5f, -0.5f)),
                ("Left", new Vec3(-2, 0, -1)),
                ("Layer1", new Vec3(0, 0, -3)),
                ("Steam", new Vec3(0, 2, -5)),
                ("Touch", new Vec3(0, 0, -3.5f)),
            ],
            bowl.Children.Select(child => (child.Name, child.LocalPosition))
        );
        // The hand is 50 * 2 / 100 = 1 unit right of Left's pivot at -2, and one step nearer.
        Assert.Equal(new Vec3(-1, 0, -2), bowl["Left/Hand"].Position);
        // Positive angles turn clockwise in SVG, where y points down, so -30 there is 30 here.
        Assert.Equal(30, bowl["Spot"].LocalAngles.Z, 0.01);
        Assert.False(bowl["Steam"].IsActiveSelf);
        // The marked path leaves a bare node; its shape can still be read through OutlineOf.
        Assert.Empty(bowl["Touch"].Components);
    }

    [Theory]
    [InlineData("tree")]
    [InlineData("sprite")]
    [InlineData("meshes")]
    public void Every_form_of_a_part_looks_the_same(string form)
    {
        var bowl = Sheet(Bowl)["Bowl"];
        _ = form == "sprite" ? bowl.Show() : bowl.Build(asMeshes: form == "meshes");

        // At y = -1.3 the shadow shows beyond the red disc, which ends at -1. White at half
        // opacity over black gives #808080. The last two points lie on the hidden steam and inside
        // the marked triangle, neither of which may paint.
        AssertShows(
            (0, 0, "#0f0"),
            (0.5f, 0.1f, "#f00"),
            (0, -1.3f, "#333"),
            (-2, 0, "#808080"),
            (0, 2, "#000"),
            (1.8f, 0.3f, "#000")
        );
    }

    [Fact]
    public void Outlines_and_sprites_are_measured_from_the_pivot()
    {
        var sheet = Sheet(Bowl + "<g id='Icon' data-frame='0 0 80 40' data-pivot='20 40'><circle r='30'/></g>");

        Assert.Equal([new(0, 0), new(2, 0), new(2, 1)], sheet["Bowl"].OutlineOf("Touch"));
        Assert.All(sheet["Shadow"].Outline, point => Assert.Equal(1, point.Length, 0.001));
        Assert.Equal(new Vec2(-1, 0), sheet["Bowl"].PositionOf("Left/Hand"));
        // The pivot is 20 from the left and on the bottom edge of an 80 by 40 frame, so the bounds
        // start at -0.2 and 0.
        Assert.Equal(new Rect(-0.2f, 0, 0.8f, 0.4f), sheet["Icon"].Sprite.Bounds);
        // AlphaAt takes fractions counted from the bottom left: (0.1, 0.9) is 8 right and 4 down
        // from the top left corner, inside the disc, and (0.9, 0.1) is far outside it.
        Assert.Equal(
            (1, 0),
            (sheet["Icon"].Sprite.AlphaAt(new(0.1f, 0.9f)), sheet["Icon"].Sprite.AlphaAt(new(0.9f, 0.1f)))
        );
    }

    /// <summary>
    /// The second colour is read 50 drawing pixels right of the centre. A stroke of 60 on a radius
    /// of 60 covers 30 to 90, so it hides the fill there unless it is painted first. With opacity
    /// the shape is flattened before it fades, so no red shines through the blue. The gradient is
    /// three quarters done there, giving #bfbfbf, and the pattern's yellow runs from -25 to 25,
    /// leaving a gap at 50.
    /// </summary>
    [Theory]
    [InlineData("<style>.a{fill:#0f0}</style><circle r='90' class='a' fill='red'/>", "#0f0", "#0f0")]
    [InlineData("<g color='#08f'><circle r='90' style='fill:currentColor'/></g>", "#08f", "#08f")]
    [InlineData("<circle r='60' fill='red' stroke='blue' stroke-width='60'/>", "#f00", "#00f")]
    [InlineData("<circle r='60' fill='red' stroke='blue' stroke-width='60' paint-order='stroke'/>", "#f00", "#f00")]
    [InlineData("<circle r='60' fill='red' stroke='blue' stroke-width='60' opacity='.5'/>", "#800000", "#000080")]
    [InlineData("<path d='M-90-90H90V90H-90zM-20-20H20V20H-20z' fill='#fff' fill-rule='evenodd'/>", "#000", "#fff")]
    [InlineData(
        "<clipPath id='c'><circle r='20'/></clipPath><g clip-path='url(#c)'><circle id='a' r='90' fill='#fff'/></g>",
        "#fff",
        "#000"
    )]
    [InlineData(
        "<linearGradient id='g'><stop/><stop offset='100%' stop-color='#fff'/></linearGradient><rect x='-100' y='-50' width='200' height='100' fill='url(#g)'/>",
        "#808080",
        "#bfbfbf"
    )]
    [InlineData(
        "<pattern id='p' x='-25' width='100' height='10' patternUnits='userSpaceOnUse'><rect width='50' height='10' fill='#ff0'/></pattern><circle r='90' fill='url(#p)'/>",
        "#ff0",
        "#000"
    )]
    public void Styles_paint_as_in_any_viewer(string svg, string atCentre, string halfAUnitRight)
    {
        Sheet(svg).Root.Build();
        AssertShows((0, 0, atCentre), (0.5f, 0, halfAUnitRight));
    }

    [Fact]
    public void Triangles_have_holes_readable_colours_and_soft_edges()
    {
        var ring = Sheet("<circle r='200' fill='none' stroke='#f00' stroke-width='100'/>").Root;
        var mesh = ring.Build(asMeshes: true).Get<MeshView>()!.Mesh!;
        // The fully transparent red belongs to the soft edge, which fades out without changing
        // hue.
        Assert.Equal([Rgba.Red, Rgba.Red.WithAlpha(0)], mesh.Colours.Distinct());

        // Alpha must be kept when recolouring, or the soft edge would turn solid.
        mesh.Colours = [.. mesh.Colours.Select(colour => Rgba.Green.WithAlpha(colour.A))];

        AssertShows((0, 0, "#000"), (2, 0, "#0f0"), (-1.4f, 1.4f, "#0f0"));
        // The drawing still gives red, so editing the built mesh did not reach back into it.
        Assert.Equal(Rgba.Red, ring.ToMesh().Colours[0]);
    }

    [Fact]
    public void Colours_are_swapped_all_at_once()
    {
        // Red becomes green and must not go on to blue through the second pair. Letter case makes
        // no difference in the match.
        Sheet(Bowl).Recoloured(("#f00", "#0f0"), ("#0F0", "#00f"))["Bowl"].Show();
        AssertShows((0, 0, "#00f"), (0.5f, 0, "#0f0"));
    }

    /// <summary>
    /// Parsing alone must throw, since nothing is built here. The message carries the faulty piece
    /// of text, and for &lt;image&gt; also its line; an unclosed tag is still reported under the
    /// sheet's name.
    /// </summary>
    [Theory]
    [InlineData("<g>\n<image/></g>", "Test.svg, line 2: <image>")]
    [InlineData("<circle r='5' fill='#12'/>", "\"#12\" is not a colour")]
    [InlineData("<g transform='translate(3 4) scale(2'/>", "\"scale(2\" is not a transform")]
    [InlineData("<use href='#nobody'/>", "#nobody")]
    [InlineData("<g id='a'><use href='#a'/></g>", "uses itself")]
    [InlineData("<g>", "Test.svg")]
    public void A_mistake_in_a_drawing_is_named(string svg, string message) =>
        Assert.Contains(message, Assert.Throws<FormatException>(() => Sheet(svg)).Message);
}
