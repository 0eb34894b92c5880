namespace Marrowvale.Game.Islands.Castle;

/// <summary>The inside of the jewellery chest ("brangenybių skrynia"), whose treasures grow and shrink with its lid.</summary>
public class BrangenybiuSkryniaSH : SnapperHolder
{
    private const float GrowSeconds = 0.3f;
    private const float ShrinkSeconds = 1;

    public ChestState m_ChestState = null!;

    public void RefreshObjects()
    {
        var (seconds, scale) = m_ChestState.IsOpen() ? (GrowSeconds, Vec3.One) : (ShrinkSeconds, Vec3.Zero);
        m_SnapTransforms.ForEach(spot => TweenLocalScale.Begin(spot, seconds, scale));
    }
}
