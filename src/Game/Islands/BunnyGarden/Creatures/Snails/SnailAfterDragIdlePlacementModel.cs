namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A snail that has landed makes for a home in range; with none it sits, and hides from what drops nearby.</summary>
public class SnailAfterDragIdlePlacementModel : StandardIdlePlacementModel
{
    private DropWatch _watch = null!;

    // Seconds until it comes out.
    private float m_Time = SnailBehaviourModel.SecondsInShell;

    public override void Construct()
    {
        if (((SnailBehaviourModel)m_Parent).GetHome() != null)
        {
            m_Parent.CreatePlacementModel(AnimalStates.Home);
            return;
        }
        SetProcessing(true);
        _watch = new(GetTransform());
        RegisterToOrdering();
    }

    public override void FixedUpdate()
    {
        if (m_Time > 0)
        {
            m_Time -= Clock.PhysicsDelta;
            if (m_Time <= 0)
            {
                this.Animate(SnailBehaviourModel.HideOutClip);
            }
        }
        else if (_watch.IsStartled())
        {
            this.Animate(SnailBehaviourModel.HideInClip);
            m_Time = SnailBehaviourModel.SecondsInShell;
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}
