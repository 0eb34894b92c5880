/*
 * Starts the game with a startup hook that connects a Lookout to this visitor's pipe, then plays
 * by asking and clicking. Ask sends one line and reads one back, so questions and answers stay
 * paired. See repeats a question until the answer settles, and the mouse methods turn such answers
 * into window places. After each mouse event they wait some game frames, so that the game can
 * notice it before the next.
 */
using System.IO.Pipes;

namespace Marrowvale.Workbench.Visiting;

/// <summary>Someone at the real window, who finds things through the <see cref="Lookout"/> and works the real mouse.</summary>
internal sealed class Visitor : IDisposable
{
    private const int StepsOfADrag = 6;

    private readonly NamedPipeServerStream _pipe;
    private readonly StreamReader _answers;
    private readonly StreamWriter _questions;

    public Visitor(VirtualDisplay display, string dataFolder)
    {
        var name = $"marrowvale-{Guid.NewGuid():N}";
        _pipe = new(name, PipeDirection.InOut, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous);
        Game = new(
            display,
            dataFolder,
            start =>
            {
                start.Environment["DOTNET_STARTUP_HOOKS"] = typeof(Visitor).Assembly.Location;
                start.Environment[StartupHook.LookoutVariable] = name;
            }
        );
        // The streams can be used only once the lookout has connected, which happens inside the
        // game's process.
        Await(_pipe.WaitForConnectionAsync());
        (_answers, _questions) = (new(_pipe), new(_pipe) { AutoFlush = true });
    }

    public RunningGame Game { get; }

    public string Ask(string question)
    {
        _questions.WriteLine(question);
        // An empty line is a valid answer, but null means that the pipe has closed, so the game's
        // ending is reported.
        return Await(_answers.ReadLineAsync()).Result
            ?? throw new WorkbenchException($"The game has ended: {Game.WaitForEnd()}\n{LastOfLog}");
    }

    /// <summary>Waits until there is an answer, and it has stopped changing.</summary>
    public string See(string question)
    {
        var seen = "";
        RealTime.Until(
            () =>
            {
                var before = Ask(question);
                WaitFrames(8);
                seen = Ask(question);
                // Moving things never give equal answers, so two places less than 4 pixels apart
                // will do: "100 200" and "102 201" count as settled.
                return seen != "" && (seen == before || IsNear(seen, before));
            },
            () => $"Never saw: {question}\n{LastOfLog}"
        );
        return seen;
    }

    public void Until(string question, Predicate<string> holds) =>
        RealTime.Until(() => holds(Ask(question)), () => $"{question} stays \"{Ask(question)}\".\n{LastOfLog}");

    public void Click(string question) => ClickAt(See(question));

    public void Press(params string[] buttons) => Array.ForEach(buttons, button => Click($"button {button}"));

    public void ClickAt(string place)
    {
        MoveTo(PointOf(place));
        Hold(down: true);
        Hold(down: false);
    }

    public void TypeInto(string field, string text)
    {
        Press(field);

        // The window listens for text from the frame after the one in which the field has the focus.
        Until("typing", isTyping => isTyping == "True");
        WaitFrames(2);
        Game.Type(text);
    }

    public void Drag(string thing, string onto, float above = 0)
    {
        // Both places are found before the button goes down. Window y grows downwards, so above is
        // subtracted: a middle at y 300 with above 90 gives 210.
        Drag(PointOf(See($"touch {thing}")), PointOf(See($"middle {onto}")) - new Vec2(0, above));
    }

    public void Drag(Vec2 from, Vec2 to)
    {
        MoveTo(from);
        Hold(down: true);
        for (var step = 1; step <= StepsOfADrag; step++)
        {
            MoveTo(Vec2.Lerp(from, to, (float)step / StepsOfADrag));
        }
        // The pointer rests on the target with the button still down, so the game runs 20 frames
        // there before the release.
        WaitFrames(20);
        Hold(down: false);
    }

    public void WaitFrames(int frames)
    {
        // Counts the game's own frames, so a slow game gets more time. This has to use Ask and
        // Until, since See itself calls WaitFrames and would recurse without end.
        var end = int.Parse(Ask("frame")) + frames;
        Until("frame", frame => int.Parse(frame) >= end);
    }

    public void Dispose()
    {
        // Kills the game but leaves the data folder, which was passed in, so a later visitor can
        // carry on from it.
        Game.Dispose();
        _pipe.Dispose();
    }

    private string LastOfLog => string.Join('\n', Game.Log.Split('\n').TakeLast(20));

    // Buttons pulse and things breathe.
    private static bool IsNear(string a, string b) =>
        ((string[])[a, b]).All(place =>
            place.Split() is [var x, var y] && int.TryParse(x, out _) && int.TryParse(y, out _)
        )
        && Vec2.Distance(PointOf(a), PointOf(b)) < 4;

    private static Vec2 PointOf(string place) => new(int.Parse(place.Split()[0]), int.Parse(place.Split()[1]));

    private T Await<T>(T task)
        where T : Task
    {
        // Waits in slices of 100 ms, so that RealTime.Until can give up on a silent game. A failed
        // task throws from Wait.
        RealTime.Until(() => task.Wait(100), () => $"The game does not answer.\n{LastOfLog}");
        return task;
    }

    private void MoveTo(Vec2 point)
    {
        Game.MoveMouse((int)point.X, (int)point.Y);
        WaitFrames(2);
    }

    private void Hold(bool down)
    {
        Game.Do(down ? "mousedown" : "mouseup", "1");
        WaitFrames(3);
    }
}
