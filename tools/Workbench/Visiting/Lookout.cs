/*
 * Answers questions about the running game over a named pipe, one line for each. Post starts a
 * background thread that reads the questions, and Answer works each one out on the main thread. A
 * null result goes out as an empty line, which the visitor takes as nothing to be seen yet. The
 * arms of Answer above the IsOnIsland check work on other screens too; those below it may count on
 * a GamePlayState.
 */
using System.IO.Pipes;
using Marrowvale.Desktop;
using Marrowvale.Game.WorldMap;
using static Marrowvale.Playing.QuestionRuns;

namespace Marrowvale.Workbench.Visiting;

/// <summary>A visitor's eyes inside the real executable: it answers a line with a line.</summary>
internal static class Lookout
{
    private const float WindowPixelsPerScreenPixel = 720f / Screen.Height;

    private static CameraControll View => CameraControll.Instance;

    /// <summary>
    /// Holds only once the world has loaded and takes input. Where there is no ShipMoving, the last
    /// condition holds by itself.
    /// </summary>
    private static bool IsOnIsland =>
        StateManager.Current is GamePlayState { IsLoading: false }
        && !Fader.Instance.IsOn()
        && !BrindleUI.uienabled
        && InputProcess.Instance.m_InputsEnabled
        && Stage.Find<ShipMoving>()?.Get<BehaviourModelBase>()!.GetCurModel() is null;

    public static void Post(string pipeName) => new Thread(() => Serve(pipeName)) { IsBackground = true }.Start();

    private static void Serve(string pipeName)
    {
        using var pipe = new NamedPipeClientStream(pipeName);
        pipe.Connect();
        var questions = new StreamReader(pipe);
        var answers = new StreamWriter(pipe) { AutoFlush = true };
        while (questions.ReadLine() is { } question)
        {
            // The split stops at two parts, so a name may contain spaces: "button That's me!" asks
            // for "That's me!".
            MainThread.Post(() => answers.WriteLine(Answer(question.Split(' ', 2))));
        }
    }

    /// <returns>Nothing while there is no such thing to be seen.</returns>
    private static object? Answer(string[] question) =>
        question switch
        {
            ["frame"] => Clock.Frame,
            ["typing"] => UiEventSystem.Selected != null,
            ["plain"] => AskPlainly(),
            ["solutions"] => string.Join(' ', GameHost.Services!.Solutions.Select(solution => solution.IsRight)),
            ["button", var name] => InWindow(TestWorld.TapPoint(name)),
            ["island", var world] when MapPlay.MapCamera.OrNull()?.Mover is MapCameraUserDragMover => InWindow(
                MapPlay.IslandOnScreen(world)
            ),
            ["answer"] when Driver.record => InWindow(RightOption()),
            _ when !IsOnIsland => null,
            ["whereabouts"] => $"{((GamePlayState)StateManager.Current!).m_WorldName} {View.Floorer.GetCurrentFloor()}",
            ["touch", var name] => InWorld(Nearest(name) is { } thing ? TouchPoints.Find(thing) : null),
            ["middle", var name] => InWorld(Nearest(name)?.Middle),
            ["id", var name] => Nearest(name)?.Name,
            ["place", var id] => Nearest(id) is { } thing ? thing.Parent!.Path : "gone",
            ["x", var id] => Nearest(id)?.Position.X.ToString("F1"),
            _ => null,
        };

    /// <summary>The one thing that a lookout changes: only questions that it can answer are served.</summary>
    private static string AskPlainly()
    {
        // Visitor.See puts a question at least twice, so this runs more than once for each
        // "plain". The text returned must not be empty, or See would go on waiting.
        GameHost.Services!.ServeOnly(new(PlainIdentifier));
        return "done";
    }

    /// <summary>
    /// Several nodes can share a name, so the one closest to the camera is taken; null if there is
    /// none.
    /// </summary>
    private static Node? Nearest(string name) =>
        Playtest.Named(name).MinBy(node => Vec2.Distance(node.Position.XY, View.GetCamera().Node.Position.XY));

    private static Vec2? RightOption()
    {
        // The position in the question's data also picks the button, so both lists have to keep
        // the same order. Until that button is usable the answer stays empty.
        var slot = Driver.currentQuestiondata!.OptionData.FindIndex(option => option.IsTrue);
        var option = Driver.m_templateSceneobject!.Get<Brindle.MathsTemplate.ButtonTemplate>()!.options[slot];
        return option.m_button.IsUsable ? option.m_buttonObject.UiRect.ScreenArea.Center : null;
    }

    private static string? InWorld(Vec2? point) =>
        point is { } at ? InWindow(View.GetCamera().WorldToScreen(at).XY) : null;

    /// <summary>
    /// Flips the y axis, because window places count down from the top: a y of 0 becomes 720 and a
    /// y of Screen.Height becomes 0. F0 gives the whole numbers that Visitor.PointOf parses.
    /// </summary>
    private static string? InWindow(Vec2? point) =>
        point is { } at
            ? $"{at.X * WindowPixelsPerScreenPixel:F0} {(Screen.Height - at.Y) * WindowPixelsPerScreenPixel:F0}"
            : null;
}
