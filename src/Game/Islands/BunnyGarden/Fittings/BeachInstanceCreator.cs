namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Puts a random diamond into the sand a little while after the last one was taken.</summary>
public class BeachInstanceCreator : ObjectInstanceCreatorNoClick
{
    private const float ReadyBeyond = 1.9f;

    public SnapperHolder m_SnapperHolder = null!;
    public float m_InitialTimer = 5;

    /// <summary>The cover, which has to be slid aside.</summary>
    public Node m_Animation = null!;

    private float m_Timer;

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        m_Timer = m_InitialTimer;
    }

    public override void OnFrame()
    {
        var occupied = m_SnapperHolder.GetAnySnappedSnapper() != null;
        m_Timer = (occupied ? m_InitialTimer : m_Timer) - Clock.Delta;
        if (m_Timer >= 0 || occupied || m_Animation.LocalPosition.X <= ReadyBeyond)
        {
            return;
        }

        var diamond = CreateObject();
        diamond.Get<Diamond>()!.CreateRandomDiamond();
        m_SnapperHolder.Snap(diamond.Get<Snapper>()!);
        m_Timer = m_InitialTimer;
    }
}
