/*
 * Tests how marked-up text becomes placed characters: tags, line breaks, alignment, fitting,
 * reading order, fonts and links. Most tests go through Lay, which sets the text and then places
 * it in a box 400 high, and read lines, bounds and boxes from the layout. Shapes stops a stage
 * earlier, at the glyphs, and the last test draws a WorldText through a camera.
 */
namespace Marrowvale.Engine.Tests.Text;

public sealed class TextLayoutTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// A closing tag with no partner vanishes too, and so does a sprite that cannot be found.
    /// Unknown names and unusable values leave the tag standing as text.
    /// </summary>
    [Theory]
    [InlineData("a <b>b</b><br>c", "a b\nc")]
    [InlineData("<size=80><color=red>x</color></size></size>", "x")]
    [InlineData("3 < 5 and 7 > 2", "3 < 5 and 7 > 2")]
    [InlineData("<ship> <size=big> <size=NaN> <color=nope> <b", "<ship> <size=big> <size=NaN> <color=nope> <b")]
    [InlineData("a<sprite=\"Missing\" index=0>b", "ab")]
    [InlineData("<a href=https://example.org/a?b=c>here</a>", "here")]
    public void Known_tags_vanish_and_all_else_is_shown(string text, string shown) =>
        Assert.Equal(shown, Lay(text).ShownText);

    [Fact]
    public void Lines_break_between_words_and_inside_one_only_if_it_cannot_fit()
    {
        var width = Lay("one two").Bounds.Width + 1;
        // "one two " takes 8 characters and "three" with its line feed 6, so the lines start at 0,
        // 8 and 14.
        Assert.Equal([0, 8, 14], Lay("one two three\nfour", width).Lines.Select(line => line.Start));

        var cut = Lay("mmmmmmmmmmmm", width);
        Assert.True(cut.Lines.Count > 1);
        Assert.All(cut.Lines, line => Assert.InRange(line.Width, 1, width));
    }

    [Fact]
    public void Each_alignment_puts_the_text_in_its_part_of_the_box()
    {
        foreach (var alignment in Enum.GetValues<Alignment>())
        {
            var text = Lay("Hi\nthere", style: new(40) { Alignment = alignment }).Bounds;
            var shares = alignment.ToShares();
            // The shares pick one point in the box and the matching one in the text, and the two
            // must meet: centre on centre, or for TopLeft (0, 1) corner on corner. Y therefore
            // grows upwards.
            Assert.True(Vec2.Distance(new Vec2(1000, 400) * shares, text.Min + text.Size * shares) < 0.01f);
        }

        Assert.Equal(new Vec2(0, 1), Alignment.TopLeft.ToShares());
    }

    [Fact]
    public void Best_fit_shrinks_rather_than_cut_a_word_and_reports_what_still_overflows()
    {
        var style = new TextStyle(120) { SmallestSize = 32 };
        var fitted = Lay("Marrowvale", 300, style);
        Assert.Single(fitted.Lines);
        // The lower bound matters as well: the text shrinks just as far as it has to, not down to
        // 32.
        Assert.InRange(fitted.Bounds.Width, 290, 300.1f);
        Assert.False(fitted.Overflows);

        var hopeless = Lay(string.Join(' ', Enumerable.Repeat("Marrowvale", 30)), 300, style);
        Assert.Equal((32, true), (hopeless.FittedSize, hopeless.Overflows));
    }

    /// <summary>
    /// The first letter sets the direction of the line. In the fourth case that is Arabic, so the
    /// line runs from the right and "ab" stands leftmost, while 12 and ab still read from left to
    /// right within themselves.
    /// </summary>
    [Theory]
    [InlineData("abc", new[] { 0, 1, 2 })]
    [InlineData("где", new[] { 0, 1, 2 })]
    [InlineData("بيت", new[] { 2, 1, 0 })]
    [InlineData("بت 12 ab", new[] { 6, 7, 5, 3, 4, 2, 1, 0 })]
    [InlineData("a بت b", new[] { 0, 1, 3, 2, 4, 5 })]
    [InlineData("ب 1.5", new[] { 2, 3, 4, 1, 0 })]
    public void Characters_stand_in_their_reading_order(string text, int[] leftToRight)
    {
        var layout = Lay(text);
        Assert.Equal(leftToRight, Enumerable.Range(0, text.Length).OrderBy(i => layout.CharacterBox(i).X));
    }

    [Fact]
    public void Every_script_finds_a_font_and_arabic_letters_join()
    {
        // Glyph 0 is what a font gives for a character it lacks.
        Assert.DoesNotContain((ushort)0, Shapes("Añ Жя مرحبا ÷×"));

        // The same letter at the start, in the middle and at the end of a word, and alone.
        Assert.Equal(4, Shapes("ععع").Concat(Shapes("ع")).Distinct().Count());
    }

    [Fact]
    public void A_link_that_wraps_has_a_box_on_each_line()
    {
        // The box is as wide as "see the te", so "terms" moves to the second line. In the shown
        // text the link starts at 4 and has 9 characters.
        var layout = Lay("see <a href=terms>the terms</a> now", Lay("see the te").Bounds.Width);
        var boxes = new List<Rect>();
        layout.GetBoxes(4, 9, boxes);

        Assert.Equal(["terms", "terms"], boxes.Select(box => layout.LinkAt(box.Center)));
        Assert.Null(layout.LinkAt(layout.CharacterBox(0).Center));
    }

    [Fact]
    public void World_text_is_drawn_at_its_node_and_its_bounds_follow_its_size()
    {
        new Node("Camera") { Position = new(0, 0, -10) }.Add(() => new Camera { Size = 5, Background = Rgba.Black });
        var text = new Node("Label").Add(() => new WorldText { Text = "I", Bold = true });
        var small = text.Bounds.Size;
        text.CharacterSize = 6;
        _world.Step();

        Assert.Equal(small.X * 6, text.Bounds.Size.X, 0.01f);
        Assert.Equal(Rgba.White, _world.Picture(160, 90).ColourAt(new(0.5f, 0.5f)));
    }

    /// <summary>
    /// Text is set before it is placed, since fitting and line breaks depend on both text and box.
    /// </summary>
    private static TextLayout Lay(string text, float width = 1000, TextStyle? style = null)
    {
        var layout = new TextLayout();
        layout.SetText(text, style ?? new TextStyle(40));
        layout.Place(new Rect(0, 0, width, 400));
        return layout;
    }

    private static IEnumerable<ushort> Shapes(string text)
    {
        var cells = new List<TextCell>();
        var glyphs = new List<Glyph>();
        Markup.Read(text, new TextStyle(40), cells);
        TextShaper.Shape(cells.ToArray(), Font.DefaultFamily, glyphs);
        return glyphs.Select(glyph => glyph.Id);
    }
}
