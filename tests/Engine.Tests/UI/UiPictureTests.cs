/*
 * Renders the canvas and compares single colours, to check stacking, fading, masks, fills, inline
 * pictures and sprites. ColourAt steps the world, draws it small and samples one point given in
 * screen pixels from the centre, so a test can change something and look at once. Where touches
 * should agree with what is seen, the same points are also put to the hit test.
 */
namespace Marrowvale.Engine.Tests.UI;

public sealed class UiPictureTests : UiFixture
{
    [Fact]
    public void Later_siblings_cover_earlier_ones_and_groups_fade_them()
    {
        Image("Lower").Colour = Rgba.Red;
        var upper = Image("Upper");
        upper.Colour = Rgba.Blue;
        Assert.Equal(Rgba.Blue, ColourAt(0, 0));

        upper.Node.Add<UiGroup>().Alpha = 0.5f;
        // Blue at half strength lets half of the red below through.
        Assert.Equal(0.5f, ColourAt(0, 0).R, 0.02f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_mask_shows_and_stops_touches_on_one_side_of_its_shape(bool inverted)
    {
        var mask = Image("Mask").Node.Add(() => new UiMask { Inverted = inverted });
        Image("Shade", mask, size: new(900, 900)).Colour = Rgba.Red;
        // The mask reaches 100 pixels from the centre and the shade 450, so 0 lies inside the
        // shape and 300 outside it but still on the shade. Inverting swaps the two.
        var (shown, hidden) = inverted ? (300, 0) : (0, 300);

        Assert.Equal((Rgba.Red, Rgba.Black), (ColourAt(shown, 0), ColourAt(hidden, 0)));
        Assert.Equal("Shade", UiSystem.ElementAt(Screen.Center + new Vec2(shown, 0))?.Name);
        Assert.NotEqual("Shade", UiSystem.ElementAt(Screen.Center + new Vec2(hidden, 0))?.Name);
    }

    [Theory]
    [InlineData(FillDirection.Right, -80, 0)]
    [InlineData(FillDirection.Up, 0, -80)]
    [InlineData(FillDirection.Clockwise, 50, 50)]
    public void A_fill_starts_at_its_side(FillDirection direction, float x, float y)
    {
        var image = Image("Fill");
        image.FillDirection = direction;
        // Three tenths of 200 is 60, so a straight fill covers -100 to -40 and includes -80 but
        // not 80. Clockwise from the top it sweeps 108 degrees, past the upper right point at 45
        // and short of the opposite one at 225.
        image.FillAmount = 0.3f;
        Assert.Equal((Rgba.White, Rgba.Black), (ColourAt(x, y), ColourAt(-x, -y)));
    }

    [Fact]
    public void Touches_pass_through_the_clear_part_of_a_sprite()
    {
        var image = Image("Mascot");
        image.Sprite = Sprite.Of(Halves(Rgba.Clear, Rgba.Red));
        // The left half has alpha 0 and falls below this limit, so a touch there finds nothing.
        image.MinimumHitAlpha = 0.5f;
        Assert.Null(UiSystem.ElementAt(Screen.Center + new Vec2(-60, 0)));
        Assert.Same(image, UiSystem.ElementAt(Screen.Center + new Vec2(60, 0)));
    }

    [Fact]
    public void Inline_pictures_come_by_name_or_number_take_a_colour_and_can_be_replaced()
    {
        var sheet = new InlineSheet("Toys")
            .Add("ball", Sprite.Of(Halves(Rgba.White, Rgba.White)), new(0, 0, 0.5f, 1))
            .Add("kite", Sprite.Of(Halves(Rgba.Green, Rgba.Green)), new(0.5f, 0, 0.5f, 1));
        Catalog.Add(InlineSheet.Folder + "Set/Toys", () => sheet);
        var label = Box("Label", size: new(900, 400)).Node.Add<UiLabel>();
        // The first picture is chosen by name and its white is tinted red; the second is entry 1,
        // the kite, in its own green. The large size spreads them to either side of the centre.
        label.Text = "<size=300><sprite=\"Set/Toys\" name=\"ball\" color=#FF0000><sprite=\"Set/Toys\" index=1>";
        Assert.Equal((Rgba.Red, Rgba.Green), (ColourAt(-150, 0), ColourAt(150, 0)));

        // The entries keep their areas of the sheet, and the kite's is the right half, so it turns
        // blue without a change to the text.
        sheet.Texture = Halves(Rgba.White, Rgba.Blue);
        Assert.Equal(Rgba.Blue, ColourAt(150, 0));
    }

    [Fact]
    public void A_sprite_on_a_canvas_is_drawn_in_tree_order_and_counts_as_visible()
    {
        Image("Ground").Colour = Rgba.Blue;
        var view = new Node("Toy", Canvas.Node) { LocalScale = Vec3.One * 1000 }.Add<SpriteView>();
        view.Sprite = Sprite.Of(Halves(Rgba.Red, Rgba.Red));
        Assert.Equal(Rgba.Red, ColourAt(0, 0));
        Assert.True(view.IsVisible);

        view.Node.Add<UiGroup>().Alpha = 0.5f;
        // The blue ground shows half through, so the group fades the sprite just as it does
        // pictures.
        Assert.Equal(0.5f, ColourAt(0, 0).B, 0.02f);
    }

    private static PixelTexture Halves(Rgba left, Rgba right)
    {
        const int side = 16;
        var texture = new PixelTexture(side, side);
        // The remainder of i by the side is the column, so columns 0 to 7 take the left colour in
        // each row.
        var pixels = Enumerable.Range(0, side * side).Select(i => (i % side < side / 2 ? left : right).ToBytes());
        texture.Update([.. pixels.SelectMany(pixel => new[] { pixel.R, pixel.G, pixel.B, pixel.A })], side, side);
        return texture;
    }

    private Rgba ColourAt(float x, float y)
    {
        // Changes made just before the call reach the picture through this step.
        World.Step();
        // Turns the offset into a share of the picture: -150 gives 0.5 - 150 / 1920, about 0.42.
        // One pixel of the small picture stands for ten on the screen, so points should keep clear
        // of edges.
        return World.Picture(192, 108).ColourAt(new(0.5f + x / Screen.Width, 0.5f + y / Screen.Height));
    }
}
