namespace Marrowvale.Game.WorldMap;

/// <summary>How far a request for a store review has come.</summary>
public enum ReviewStatus
{
    Idle = 0,
    Requesting = 1,
    Failed = 2,
    Showed = 3,
    Finished = 4,
}

/// <summary>The frame of the store's in-app review, with a time limit. It asks no store for anything.</summary>
public class AndroidReviewRoutine : Component
{
    private const float LongestRequest = 3;

    public float m_ReviewRequestTime;
    public ReviewStatus m_ReviewStatus;

    public void TryReview()
    {
        StopAllRoutines();
        EngineLog.Info("Try review");
    }

    public override void OnFrame()
    {
        if (m_ReviewStatus == ReviewStatus.Requesting && Clock.Time - m_ReviewRequestTime > LongestRequest)
        {
            EngineLog.Info("too long request");
            m_ReviewStatus = ReviewStatus.Failed;
        }

        if (m_ReviewStatus is ReviewStatus.Finished or ReviewStatus.Failed)
        {
            m_ReviewStatus = ReviewStatus.Idle;
        }
    }
}
