namespace Marrowvale.Desktop.Tests.Window;

public sealed class IslandWindowTests(VirtualDisplay display) : IClassFixture<VirtualDisplay>
{
    private const string OnTheShelf = "0 down, view 18.9, marble IdleGround 20 0.5";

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
