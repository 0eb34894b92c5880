namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A frog sits and keeps an eye on where its flies are.</summary>
public class FrogIdlePlacementModelBase : StandardIdlePlacementModel
{
    private Vec3 m_HomePosition;

    protected FrogBehaviourModel Frog => (FrogBehaviourModel)m_Parent;

    public override void Construct()
    {
        if (Frog.GetHome() is not { } home)
        {
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
            return;
        }
        StandardConstruct();
        this.Animate(AnimalSteps.IdleClip);
        SetProcessing(true);
        m_HomePosition = home.GetHomePosition();
    }

    /// <summary>The flies' place is not saved, so what the frog decided last time no longer holds.</summary>
    public override void ApplyState(string state) => m_Parent.CreatePlacementModel(PlacementStates.IdleGround);

    public override void FixedUpdate()
    {
        if (HomeHasMoved() && !Frog.IsInActionRange())
        {
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    /// <summary>True once for each move.</summary>
    protected bool HomeHasMoved()
    {
        var before = m_HomePosition;
        m_HomePosition = Frog.GetHome()!.GetHomePosition();
        return m_HomePosition != before;
    }
}
