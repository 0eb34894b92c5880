/*
 * Turns component callbacks into text that a test can compare. Each callback goes through Note,
 * which adds "name.what" to the diary and then runs the test's act if that word was chosen.
 */
namespace Marrowvale.Engine.Tests.Tree;

/// <summary>Writes down each callback it gets, and lets a test act inside one.</summary>
internal class Probe : Component
{
    /// <summary>
    /// Replaced by On with the diary of the test; a probe added in another way writes to its own.
    /// </summary>
    public Diary Diary = new();
    public string ActsIn = "";
    public Action<Probe>? Act;

    /// <summary>
    /// The factory sets the fields before the component is added, so even the create callback finds
    /// its diary and act.
    /// </summary>
    public static Probe On(
        string name,
        Diary diary,
        Node? parent = null,
        string actsIn = "",
        Action<Probe>? act = null
    ) =>
        new Node(name, parent).Add(() =>
            new Probe
            {
                Diary = diary,
                ActsIn = actsIn,
                Act = act,
            }
        );

    public override void OnCreate() => Note("create");

    public override void OnActivate() => Note("on");

    public override void OnFirstFrame() => Note("first");

    public override void OnPhysicsStep() => Note("physics");

    public override void OnFrame() => Note("frame");

    public override void OnLateFrame() => Note("late");

    public override void OnDeactivate() => Note("off");

    public override void OnTearDown() => Note("down");

    public override void OnQuit() => Note("quit");

    public void Note(string what)
    {
        Diary.Add($"{Name}.{what}");
        // The entry is written first, so whatever the act causes appears after it.
        if (what == ActsIn)
        {
            Act?.Invoke(this);
        }
    }
}

internal sealed class Diary : List<string>, IShared
{
    /// <summary>What was written since the last reading.</summary>
    public string Read()
    {
        var text = string.Join(' ', this);
        Clear();
        return text;
    }
}
