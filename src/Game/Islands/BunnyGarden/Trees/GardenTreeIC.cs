/*
 * Hangs new fruit in a tree's crown, both on a timer that each frame advances and on direct calls
 * to CreateFruit, which share one clock.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Grows a tree's fruit: a few by itself, and more when asked.</summary>
public class GardenTreeIC : ObjectInstanceCreator
{
    private const float Spread = 10;

    public GardenTreeFruitsSH m_FruitsSH = null!;
    public int m_MaxAutoGrowth = 2;
    public float m_TimeToGrow = 30;
    public float m_PassiveGrowthTime = 30;

    private float m_TimeSinceLast;

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        DrawInterval();
    }

    public override void OnFrame()
    {
        m_TimeSinceLast += Clock.Delta;
        if (m_TimeSinceLast <= m_TimeToGrow)
        {
            return;
        }

        m_TimeSinceLast = 0;
        DrawInterval();
        // The cap binds only the timer: with two fruits hanging it adds none, while a direct call
        // can still fill any free spot.
        if (m_FruitsSH.GetSnappedCount() < m_MaxAutoGrowth)
        {
            CreateFruit();
        }
    }

    /// <returns>False when the tree has no room.</returns>
    public bool CreateFruit()
    {
        // Restarts the wait even if the tree turns out to be full.
        m_TimeSinceLast = 0;
        // Checked before anything is created, so no fruit is made without a spot to hang on.
        if (m_FruitsSH.GetFreeSpotIndex(null) == SnapperHolder.NoSpot)
        {
            return false;
        }

        m_FruitsSH.Snap(CreateObject().Get<Snapper>()!);
        return true;
    }

    private void DrawInterval() => m_TimeToGrow = Rng.Range(m_TimeToGrow - Spread, m_TimeToGrow + Spread);
}
