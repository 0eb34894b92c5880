/*
 * Ends a trophy's show when a drag begins, and lets its balloons go. The drag model tells the
 * animator, the balloons and the creator before the base drag starts. The balloons then leave the
 * cup's hierarchy and rise by themselves in OnFrame until their time is up. From then on this
 * component has to hide and destroy them, as the cup no longer does.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The states of a trophy.</summary>
public class RovidavCupBehaviourModel : StandardDynamicBehaviourModel
{
    public RovidavCupBehaviourModel() => Add(PlacementStates.InputDown, typeof(RovidavCupDragPLacementModel));
}

/// <summary>The drag of a trophy, which ends its show and makes it the child's own.</summary>
public class RovidavCupDragPLacementModel : InputObjForGUIDraggingPlacementModel
{
    public override void Construct()
    {
        Run<RovidavCupAnimator>(show => show.Taken());
        Run<RovidavCupBaloons>(balloons => balloons.Taken());
        // The creator forgets the cup if it is the one on show, so the end of the flight does not
        // destroy it in the child's hand.
        Stage.Find<RovidavCupInstanceCreator>()?.Taken(m_Parent.Get<ObjectBase>()!);
        base.Construct();
    }
}

/// <summary>The balloons that carry a trophy, and float away when it is taken.</summary>
public class RovidavCupBaloons : InteractableObject
{
    private const float FloatSeconds = 4;
    private const float Acceleration = 2;
    private const float SpeedApart = 0.5f;

    public Node[] m_BaloonsRoot = [];
    public SpriteView[] m_Baloons = [];
    public Rgba[] m_Colors = [];

    private Vec3[] m_BaloonsPositions = [];
    private float m_Time;
    private float m_Speed = 0.5f;

    public override void OnCreate()
    {
        base.OnCreate();
        // One random seed serves all the balloons: they use s, s + 10, s + 21 and so on. The
        // remainder keeps the index within m_Colors, which must not be empty if there are
        // balloons.
        var seed = Rng.Range(0, 1_000_000);
        for (var i = 0; i < m_Baloons.Length; i++)
        {
            m_Baloons[i].Tint = m_Colors[Rng.FirstFromSeed(seed, 10_000) % m_Colors.Length];
            seed += i + 10;
        }
    }

    public override void Init() => m_BaloonsPositions = new Vec3[m_BaloonsRoot.Length];

    public override void PostLoad() => Hide();

    public void Taken()
    {
        for (var i = 0; i < m_BaloonsRoot.Length; i++)
        {
            // The world position is read while the balloon still hangs on the cup, and OnFrame
            // counts on from it.
            m_BaloonsPositions[i] = m_BaloonsRoot[i].Position;
            m_BaloonsRoot[i].SetParent(null);
        }

        m_Time = FloatSeconds;
    }

    public override void OnFrame()
    {
        if (m_Time <= 0)
        {
            return;
        }

        m_Time -= Clock.Delta;
        m_Speed += Acceleration * Clock.Delta;
        for (var i = 0; i < m_BaloonsRoot.Length; i++)
        {
            // Later balloons rise faster: at a shared speed of 1, the first moves at 1.5 and the
            // third at 2.5.
            m_BaloonsPositions[i].Y += ((i + 1) * SpeedApart + m_Speed) * Clock.Delta;
            m_BaloonsRoot[i].Position = m_BaloonsPositions[i];
        }

        if (m_Time <= 0)
        {
            Hide();
        }
    }

    /// <summary>Loose balloons no longer go with the cup, and would hang in the air for ever.</summary>
    public override void OnDeactivate()
    {
        base.OnDeactivate();
        if (m_Time > 0)
        {
            Hide();
        }
    }

    public override void OnTearDown() => Array.ForEach(m_BaloonsRoot, balloon => balloon.OrNull()?.Destroy());

    private void Hide() => Array.ForEach(m_BaloonsRoot, balloon => balloon.OrNull()?.SetActive(false));
}
