namespace Marrowvale.Game.Islands.Castle;

/// <summary>The inside of a chest, whose contents grow and shrink with the lid.</summary>
public class SkryniosUnlimitedSH : UnlimitedAnySnapperHolder
{
    private const float SecondsToGrow = 0.3f;
    private const float SecondsToShrink = 1;

    public ChestState m_ChestState = null!;

    public void RefreshObjects()
    {
        var (scale, seconds) = m_ChestState.IsOpen() ? (Vec3.One, SecondsToGrow) : (Vec3.Zero, SecondsToShrink);
        TweenAdaptive.Begin(Node).Stop().LocalScale(scale, seconds).Go();
    }
}
