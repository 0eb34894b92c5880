using Marrowvale.Learning.Shell;

namespace Marrowvale.Game.Runtime;

/// <summary>Gives a drag on a learning screen the high frame rate that a drag on an island has.</summary>
public class LearningTouchRate : Component
{
    private const string FrameKey = "LearningTouch";

    public override void OnFrame()
    {
        if (BrindleUI.uienabled && Touches.Raw.Count > 0)
        {
            // In every frame, since entering or leaving an island drops all keys.
            FrameManager.Instance.Register(FrameKey);
        }
        else
        {
            FrameManager.Instance.Unregister(FrameKey);
        }
    }
}
