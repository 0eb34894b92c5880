using Marrowvale.Content.Main;

namespace Marrowvale.Desktop.Tests.Window;

/// <summary>Takes the real executable to the practice island, and logs where the view and the marble come to rest.</summary>
public sealed class IslandProbe : Component
{
    private const int FramesAtRest = 6;

    private string _last = "";
    private int _framesUnchanged;

    public override void OnCreate()
    {
        Stage.Keep(Node);
        StartRoutine(Visit());
    }

    private IEnumerator Visit()
    {
        PracticeIsland.Install();
        Stage.Load(GameScene.Index);
        yield return Wait.Until(() => StateManager.Current is IntroState);
        var state = new GamePlayState(PracticeIsland.World);
        StateManager.Instance.SetState(state);
        yield return Wait.Until(() => !state.IsLoading && !Fader.Instance.IsOn());
        while (true)
        {
            Report();
            yield return null;
        }
    }

    private void Report()
    {
        var marble = Stage.FindAll<DynamicObject>().First(toy => toy.Node.IsNamed("Marble")).Node;
        var line =
            $"{Touches.Count} down, view {CameraControll.Instance.GetLocalPosition().X:F1}, marble {marble.State} {marble.Position.X:F0} {marble.Foot.Y:F1}";
        _framesUnchanged = line == _last ? _framesUnchanged + 1 : 0;
        _last = line;
        if (_framesUnchanged == FramesAtRest)
        {
            EngineLog.Info(line);
        }
    }
}
