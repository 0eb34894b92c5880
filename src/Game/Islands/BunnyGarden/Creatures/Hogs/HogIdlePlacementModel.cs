namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hedgehog sniffs, scratches or just breathes for a moment, and then decides again.</summary>
public class HogIdlePlacementModel : StandardIdlePlacementModel
{
    protected const float RestSeconds = 1.5f;

    private const float FadeSeconds = 0.3f;

    protected float m_Time;

    public override void Construct()
    {
        StandardConstruct();
        SetProcessing(true);
        ConstructOwn();
    }

    public override void FixedUpdate()
    {
        m_Time -= Clock.PhysicsDelta;
        if (m_Time < 0)
        {
            m_Parent.CreatePlacementModel(AnimalStates.IdleGroundAlt);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    public virtual void ConstructOwn()
    {
        if (!TryAction())
        {
            this.Animate(AnimalSteps.IdleClip);
            m_Time = RestSeconds;
        }
    }

    /// <summary>Starts one of the three actions, a little less than half of the time.</summary>
    protected bool TryAction()
    {
        var action = Rng.Range(0, 1000) switch
        {
            < 150 => "Action1",
            < 300 => "Action2",
            < 450 => "Action3",
            _ => null,
        };
        if (action is not null)
        {
            m_Time = this.Animate(action) - FadeSeconds;
        }
        return action is not null;
    }
}
