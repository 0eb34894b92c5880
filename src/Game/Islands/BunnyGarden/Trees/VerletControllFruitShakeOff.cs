namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The hold on a tree's crown: enough shaking brings things down, and any touch puts butterflies up.</summary>
public class VerletControllFruitShakeOff : VerletController
{
    private const float LeafSeconds = 3;
    private const int ShakesPerNest = 5;
    private const int FramesBetweenScares = 6;

    public GardenTreeFruitsSH? m_FruitsSH;
    public GardenTreeNesterSH m_NesterSH = null!;

    /// <summary>How far the crown must travel for one thing to fall.</summary>
    public float m_ShakeValue = 20;
    public Node m_LeafShakePos = null!;

    /// <summary>The parent of the butterflies that rest on the tree.</summary>
    public Node? m_ButterflyTransform;

    private float m_TotalPosChange;
    private VerletInteractableObject? _hand;

    public override void Process()
    {
        if (m_A == null)
        {
            base.Process();
            return;
        }

        var before = m_A.Position;
        base.Process();
        _hand ??= GetAll<VerletInteractableObject>().LastOrDefault();
        var clicked = _hand is { m_Pressed: true };
        m_TotalPosChange = clicked ? m_TotalPosChange + Vec2.Distance(before, m_A.Position) : 0;
        if (m_TotalPosChange >= m_ShakeValue)
        {
            m_TotalPosChange = 0;
            ShakeThingsDown();
        }

        if (clicked && m_ButterflyTransform != null && AdvancedTime.Instance.m_Frame % FramesBetweenScares == 0)
        {
            AdvancedBehaviour_Old.StaticRunChilds<ButterflyBehaviourModel>(
                m_ButterflyTransform,
                static butterfly => butterfly.CreatePlacementModel(PlacementStates.PostDrag)
            );
        }
    }

    private void ShakeThingsDown()
    {
        ParticleManager.CreateEffect(ParticleType.GARD_LeafShake, m_LeafShakePos.Position, LeafSeconds);
        if (Rng.Range(0, 10_000) % ShakesPerNest == 0)
        {
            m_NesterSH.ShakeOff();
        }

        m_FruitsSH.OrNull()?.ShakeOff();
    }
}

/// <summary>Stretches a tree's crown a little as it moves, so that its leaves seem to rustle.</summary>
public class GardensTreeScale : AdvancedBehaviour_Old
{
    private const float Stretch = 0.02f;
    private const float RadiansPerUnit = 10;

    /// <summary>Where the crown rests.</summary>
    public Node m_Transform = null!;

    public override void OnFrame()
    {
        var phase = (Node.Position - m_Transform.Position) * RadiansPerUnit;
        Node.LocalScale = new(1 + Stretch * MathF.Sin(phase.X), 1 + Stretch * MathF.Sin(phase.Y), 1);
    }
}
