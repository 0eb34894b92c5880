namespace Marrowvale.Game.Foundation;

/// <summary>A component whose <see cref="Init"/> runs once, however often its first frame is called for.</summary>
public class AdvancedBehaviourOldWithInit : AdvancedBehaviour_Old
{
    [Transient]
    public bool m_Initialized;

    /// <summary>Call this by hand to use a fresh copy before the engine reaches it.</summary>
    public override void OnFirstFrame()
    {
        if (m_Initialized)
        {
            return;
        }

        Init();
        m_Initialized = true;
    }

    public virtual void Init() { }
}
