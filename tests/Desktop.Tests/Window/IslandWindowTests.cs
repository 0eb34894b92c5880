using SkiaSharp;

namespace Marrowvale.Desktop.Tests.Window;

public sealed class IslandWindowTests(VirtualDisplay display) : IClassFixture<VirtualDisplay>
{
    private const string OnTheShelf = "0 down, view 18.9, marble IdleGround 20 0.5";
    private const int CloudsEnd = 240;
    private const int LooksAtRest = 5;

    [Fact]
    public void A_mouse_scrolls_and_drags_and_all_is_there_after_closing_the_window()
    {
        using var game = RunningGame.Showing<IslandProbe>(display);
        game.WaitForLog("view 8.9,");
        Drag(game, from: (1000, 100), to: (280, 100), held: "1 down", arrived: "view 18.9,");
        game.WaitForLog("0 down, view 18.9,");
        Drag(game, from: (684, 619), to: (720, 150), held: "InputDown", arrived: "InputDown 20 3.1");
        game.WaitForLog(OnTheShelf);
        Assert.Equal(0, game.Close().ExitCode);

        var firstRun = game.Log.Length;
        using var again = RunningGame.Showing<IslandProbe>(display, dataFolder: game.DataFolder);
        RealTime.Until(() => again.Log[firstRun..].Contains(OnTheShelf), () => again.Log[firstRun..]);
    }

    [Fact]
    public void It_looks_the_same_with_OpenGL_and_without()
    {
        var expected = new SKBitmap(1, 1);
        var looksAlike = 0;
        using (var onOpenGl = Show(openGl: true))
        {
            onOpenGl.WaitForPicture(picture =>
            {
                looksAlike = IsAlike(expected, picture) ? looksAlike + 1 : 0;
                expected = picture.Copy();
                return looksAlike == LooksAtRest;
            });
        }
        using var inMemory = Show(openGl: false);
        inMemory.WaitForPicture(picture => IsAlike(expected, picture));
    }

    /// <summary>Whether all but a few pixels have about the same colour, below the drifting clouds.</summary>
    private static bool IsAlike(SKBitmap one, SKBitmap other)
    {
        var ground = one.Width * CloudsEnd;
        var pairs = one.Pixels.Skip(ground).Zip(other.Pixels.Skip(ground)).ToList();
        return pairs.Count > 0 && pairs.Count(pair => Distance(pair.First, pair.Second) > 32) < pairs.Count / 1000;
    }

    private static int Distance(SKColor a, SKColor b) =>
        Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);

    private RunningGame Show(bool openGl)
    {
        var game = RunningGame.Showing<IslandProbe>(display, start => WindowTests.ChooseOpenGl(start, openGl));
        game.WaitForLog("view 8.9,");
        Assert.Equal(openGl, !game.Log.Contains("without OpenGL"));
        return game;
    }

    private static void Drag(RunningGame game, (int X, int Y) from, (int X, int Y) to, string held, string arrived)
    {
        game.MoveMouse(from.X, from.Y);
        game.Do("mousedown", "1");
        game.WaitForLog(held);
        game.MoveMouse(to.X, to.Y);
        game.WaitForLog(arrived);
        game.Do("mouseup", "1");
    }
}
