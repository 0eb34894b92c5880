namespace Marrowvale.Game.Runtime;

/// <summary>Counts frames and physics steps, so that work can be done once a frame or spread over steps.</summary>
public class AdvancedTime : AdvancedBehaviour_Old
{
    public static AdvancedTime Instance = null!;

    public int m_Frame;

    /// <summary>Physics steps taken while the window had focus.</summary>
    public int m_FixedFrame;
    public float m_Prev;

    /// <summary>How far this frame lies past the last physics step, in steps.</summary>
    public float m_Cur;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void OnFrame()
    {
        m_Frame++;
        m_Cur = (Clock.Time - Clock.PhysicsTime) / Clock.PhysicsDelta;
        m_Prev = 1 - m_Cur;
    }

    public override void OnPhysicsStep()
    {
        if (GameLoop.IsFocused)
        {
            m_FixedFrame++;
        }
    }

    public int GetFrame() => m_Frame;

    public int GetFixedFrame() => m_FixedFrame;

    public float GetPrev() => m_Prev;

    public float GetCur() => m_Cur;

    /// <summary>Today's local date as the number yyyymmdd.</summary>
    public static int GetTimeInt() => Misc.GetTimeInt();
}
