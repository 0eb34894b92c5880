/*
 * Reads each listed drawing; the list must not be empty, since Assert.All would pass that.
 */
using Marrowvale.Content;

namespace Marrowvale.Playthroughs.Drawings;

public class DrawingsTests
{
    [Fact]
    public void Every_drawing_can_be_read_and_shows_something()
    {
        Assert.NotEmpty(Art.Paths);
        Assert.All(Art.Paths, path => Assert.False(Art.Sheet(path).Root.IsMarker, $"{path} paints nothing."));
    }
}
