/*
 * Opens one island in a real game window, using a throwaway data folder. Visit queues its jump
 * before GameHost.Play starts the game, and GoTo keeps posting itself until the title state is
 * current, then puts a GamePlayState in its place. A StartFailure comes out as a
 * WorkbenchException.
 */
using Marrowvale.Content.Main;
using Marrowvale.Desktop;
using Marrowvale.Desktop.Startup;

namespace Marrowvale.Workbench.Commands;

/// <summary>"visit --world NAME": an island in the game's own window, without an account or a save.</summary>
internal sealed class VisitCommand : IWorkbenchCommand
{
    public Command Describe()
    {
        var world = new Option<string>("--world") { Description = "An island, by any of its names.", Required = true };
        var command = new Command("visit", "Open an island in the real window as on a first visit.") { world };
        command.SetAction(line => Visit(Worlds.Find(line.GetRequiredValue(world))));
        return command;
    }

    private static void Visit(string world)
    {
        var folder = Directory.CreateTempSubdirectory("marrowvale-");
        try
        {
            // Has to be queued ahead of Play: a statement after that call would run only once it
            // had returned, just before the folder is deleted.
            MainThread.Post(() =>
            {
                Stage.Load(GameScene.Index);
                GoTo(world);
            });
            GameHost.Play(new PlayOptions(folder.FullName, ServicesUrl: null, Fullscreen: false, Link: ""));
        }
        catch (StartFailure failure)
        {
            throw new WorkbenchException(failure.Message);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>Waits for the title screen, where the game is ready.</summary>
    private static void GoTo(string world)
    {
        if (StateManager.Current is IntroState)
        {
            StateManager.Instance.SetState(new GamePlayState(world));
        }
        else
        {
            // Posting again instead of looping leaves the main thread free to reach the title
            // screen between checks.
            MainThread.Post(() => GoTo(world));
        }
    }
}
