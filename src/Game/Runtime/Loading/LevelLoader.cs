/*
 * Starts loading the scene named in m_SceneName beside the current ones on the first frame, then
 * polls that load until it is done; focus, pause and quit are only logged.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>Loads one scene beside its own, and logs the application's comings and goings.</summary>
public class LevelLoader : Component
{
    public string m_SceneName = "";

    private SceneChange? m_Op;

    public override void OnFirstFrame() => m_Op = Stage.Load(m_SceneName, additive: true);

    public override void OnFrame()
    {
        if (m_Op is { IsDone: true })
        {
            // Forgetting the finished load makes the check above fail in later frames.
            m_Op = null;
        }
    }

    public override void OnFocus(bool focused) =>
        Log.Info(focused ? "OnApplication Focus" : "OnApplication OutOfFocus");

    public override void OnPause(bool paused) => Log.Info(paused ? "OnApplication Pause" : "OnApplication Resume");

    public override void OnQuit() => Log.Info("OnApplication Quit");
}
