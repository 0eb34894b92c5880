namespace Marrowvale.Playthroughs.Things.Drawings;

public class DrawingsTests
{
    // The dragon kit draws its dashes along these marks.
    private const string OnlyOutlines = "Dragons/Ghosts";

    [Fact]
    public void Every_drawing_can_be_read_and_shows_something()
    {
        Assert.NotEmpty(Art.Paths);
        Assert.All(
            Art.Paths.Except([OnlyOutlines]),
            path => Assert.False(Art.Sheet(path).Root.IsMarker, $"{path} paints nothing.")
        );
    }
}
