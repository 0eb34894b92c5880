/*
 * Turns wetness into drops from a single emitter. Init collects the body shapes and derives the
 * drop rate from their area, so it has to run before SetOn. SetOn(true) creates the emitter and
 * starts Drip, which moves it to a random body point every frame until the time runs out and then
 * switches the state off. Every SetOn first goes through DestroyParticles, so old emitter and
 * routine are gone before new ones start.
 */
namespace Marrowvale.Game.Characters;

/// <summary>Whether a character is wet. It then drips, until time or a towel has dried it.</summary>
public class WetEffect : Simple2StatesObject
{
    private const float DropsPerArea = 11;
    private const float DropsInFront = -0.25f;
    private const float SecondsPerUnitFallen = 0.3f;

    private static readonly Vec3 FirstDrop = new(-0.13f, 0.44f, -0.01f);

    public float m_RateMul = 1;

    /// <summary>Every third drop comes from one of these.</summary>
    public PhysicsBody[] m_ImportantBodies = [];

    /// <summary>It sits in water, so that no towel can dry it.</summary>
    [Transient]
    public bool m_ContinuesOn;
    public float m_DisableTime = 10;

    protected readonly List<PhysicsBody> m_Bodies = [];
    private ParticleEmitter? m_WetEffect;
    private int m_Count;
    private int m_Rate;
    private float m_TimeLeft;

    public override void Init()
    {
        base.Init();
        FindBodies();
    }

    public override void ResetState()
    {
        base.ResetState();
        DestroyParticles();
        m_ContinuesOn = false;
    }

    public override void SetOn(bool on, bool silent)
    {
        m_On = on;
        DestroyParticles();
        if (!on)
        {
            return;
        }

        var drops = ParticleManager.CreateEffect(ParticleType.WetParticle, FirstDrop, Vec3.One, Node, destroy: 0);
        m_WetEffect = drops?.GetBelow<ParticleEmitter>(includeInactive: true);
        m_WetEffect?.Rate = m_Rate;
        // Switching on again while wet restarts the full drying time.
        m_TimeLeft = m_DisableTime;
        StartRoutine(Drip());
    }

    public void FindBodies()
    {
        // The shapes are added without clearing the list, so a second call would count each area
        // twice.
        m_Bodies.AddRange(
            GetAllBelow<PhysicsBody>()
                .Where(body => body.m_BodyType == PhysicsBodyType.Click)
                .Where(body => body is (PhysicsSingleCircle or PhysicsCapsule) and not PhysicsSelectionBody)
        );
        CalcRate();
    }

    /// <summary>
    /// The result is cut to a whole number: an area of 0.5 with a multiplier of 1 gives 5.5 and so
    /// a rate of 5. A running emitter keeps its rate until the next SetOn.
    /// </summary>
    public void CalcRate() => m_Rate = (int)(m_Bodies.Sum(body => body.GetArea()) * DropsPerArea * m_RateMul);

    public void Set() => SetOn(true);

    /// <summary>A towel has done its work.</summary>
    public void Cleaned()
    {
        SetOn(false);
        RunChildsObjectScope<AchievementMarker>(marker =>
            marker.StartAchievement(AchievementType.SimpleAchievement, BubblesEffect.CelebrationDelay)
        );
    }

    public void DestroyParticles()
    {
        SceneObjectHelper.SafeDestroyObject(m_WetEffect.OrNull()?.Node);
        m_WetEffect = null;
        StopAllRoutines();
    }

    public bool IsContinuesOn() => m_ContinuesOn;

    public void SetContinuesOn(bool on) => m_ContinuesOn = on;

    /// <summary>Moves the source of the drops to another point of the body; they live until they reach the ground.</summary>
    public void RandomizePoint()
    {
        m_Bodies.RemoveAll(body => body == null);
        // An empty m_Bodies ends the method even if there are important bodies.
        if (m_WetEffect == null || m_Bodies.Count == 0)
        {
            return;
        }

        var way = new Vec3(Share() - 0.5f, Share() - 0.5f).Normalized;
        var body = Rng.Pick(m_Bodies);
        if (++m_Count % 3 == 0 && m_ImportantBodies.Length > 0)
        {
            body = m_ImportantBodies[Rng.Range(0, 10_000) % m_ImportantBodies.Length];
        }

        var drops = m_WetEffect.Node;
        // The depth is replaced by a fixed value, so it does not depend on which body was picked.
        drops.LocalPosition = (PointOn(body, way) - Node.Position).WithZ(DropsInFront);
        var bottoms = (GetParentObject()?.Node ?? Node).GetAll<ObjectBottom>();
        var ground = Node.Position.Y + bottoms.Sum(bottom => bottom.GetOffset(ObjectBottomType.Ground).Y);
        // The height is read after the move above. A point 2 units over the ground gives 0.6
        // seconds; one at or below it gives 0.
        m_WetEffect.Lifetime = MathF.Max(drops.Position.Y - ground, 0) * SecondsPerUnitFallen;
    }

    private static float Share() => Rng.Range(0, 10_000) / 10_000f;

    /// <summary>
    /// Points stay inside the shape: within 85% of a circle's radius, or within 30% of a capsule's
    /// radius around a random point of its axis.
    /// </summary>
    private static Vec3 PointOn(PhysicsBody body, Vec3 way) =>
        body switch
        {
            PhysicsSingleCircle circle => circle.Node.Position + way * (circle.m_Radius * Share() * 0.85f),
            PhysicsCapsule capsule => Vec3.Lerp(capsule.GetB().Position, capsule.GetA().Position, Share())
                + way * (capsule.m_Radius * Share() * 0.3f),
            _ => body.Node.Position,
        };

    private IEnumerator Drip()
    {
        for (; m_TimeLeft > 0; m_TimeLeft -= Clock.Delta)
        {
            RandomizePoint();
            yield return null;
        }

        SetOn(false, silent: true);
    }
}
