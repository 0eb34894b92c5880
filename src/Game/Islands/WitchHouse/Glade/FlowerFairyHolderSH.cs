namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The bed in the fairy's flower: it opens for a fairy, closes over her, and lets her out when opened again.</summary>
public class FlowerFairyHolderSH : SnapperHolder
{
    private const float Range = 3;
    private const int StepsBetweenMoves = 10;

    public FlowerFairyHolderAnimation m_Animations = null!;

    /// <summary>The bodies below it feel a fairy come near.</summary>
    public Node m_CollisionTransform = null!;
    private DynamicSimulationEntity? m_DynamicSimulations;
    private int m_FrameCounter;

    public override void Init()
    {
        base.Init();
        m_DynamicSimulations = new(PhysicsBodyType.Click, PhysicsBodyType.Click, onlySelfTracking: false, Range);
        m_DynamicSimulations.Create(Node.Position.XY, m_CollisionTransform);
        m_Animations.SetAnimationEvent(LetOut);
    }

    public override void OnPhysicsStep()
    {
        if (++m_FrameCounter >= StepsBetweenMoves)
        {
            m_DynamicSimulations?.Update(Node.Position.XY);
            m_FrameCounter = 0;
        }
    }

    public override void OnTearDown()
    {
        SafeRun(() => m_DynamicSimulations?.Stop(Node.Position.XY, m_CollisionTransform));
        base.OnTearDown();
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        m_SnapTransforms[0].Angles = Vec3.Zero;
        base.ActionStay(mousePosition);
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        base.ColliderEnters(p, ownCollider);
        if (IsCarriedGuest(p))
        {
            m_Animations.Open();
            Node.PlaySound(ForestSounds.Floor1.BushActionDown);
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        base.ColliderExits(p, ownCollider);
        SafeRun(() =>
        {
            if (p != null && IsCarriedGuest(p))
            {
                m_Animations.Close();
            }
        });
    }

    public override void Snap(Snapper snapper)
    {
        m_Animations.Close();
        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        this.EnableBodiesBelow(snapper.Node, false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        this.EnableBodiesBelow(snapper.Node, true);
    }

    private bool IsCarriedGuest(PhysicsBody body) =>
        body.GetRoot().Get<Snapper>() is { m_Pressed: true } guest && CanSnap(guest);

    private void LetOut(bool opened)
    {
        if (opened && GetAnySnappedSnapper() is { } fairy)
        {
            ForcedRelease(fairy);
        }
    }
}

/// <summary>The fairy's flower, which bends after the finger and is open for as long as it is held.</summary>
public class FlowerFairyHolderAnimation : VerletInteractableObject
{
    public OptiTwoStateAnimation m_Animation = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Open();
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);

        // The holder feels for fairies around this node, which the finger may have taken far from the flower.
        Node.Position = m_Controller.GetAtom().Node.Position;
        Close();
    }

    public void Open() => m_Animation.Play(true, fast: false);

    public void Close() => m_Animation.Play(false, fast: false);

    public void SetAnimationEvent(OptiTwoStateAnimationDelegate end) => m_Animation.SetAnimationEndMethod(end);
}
