namespace Marrowvale.Game.Islands.Castle;

/// <summary>A pan, pot or kettle, which sizzles and steams while it stands on a hot plate.</summary>
public class SnapperHeating : Snapper
{
    private const float NoLimit = 0;

    public SoundType m_EffectSound;
    public ParticleType m_EffectParticles;
    public Node m_ParticlePosition = null!;

    protected AudioElement? m_Audio;
    protected Node? m_Particles;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(m_EffectSound);
    }

    public override void OnActivate() => Refresh();

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        Refresh();
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        Refresh();
    }

    public override void ResetState()
    {
        base.ResetState();
        EnableEffects(false);
    }

    public virtual void EnableEffects(bool on)
    {
        m_Audio?.Pause(!on);
        EnableParticles(on);
    }

    public virtual void EnableParticles(bool on)
    {
        if (!on)
        {
            SceneObjectHelper.SafeDestroyObject(m_Particles);
            m_Particles = null;
            return;
        }

        if (m_Particles == null)
        {
            m_Particles = ParticleManager.CreateEffect(m_EffectParticles, Vec3.Zero, m_ParticlePosition, NoLimit);
        }

        if (m_Particles?.Get<ParticleEmitter>() is { } emitter)
        {
            emitter.Loops = true;
            emitter.Play();
        }
    }

    public void Refresh() => EnableEffects(GetSnapperHolder() is Kaitlente plate && plate.IsHot());
}

/// <summary>A hot plate: takes whatever has the mark that it names, and makes pans sizzle while it is hot.</summary>
public class Kaitlente : SnapperHolder
{
    protected bool m_Hot;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.FindInObjectScope(GetSnapperHolderTransformName()) != null;

    public override void ResetState()
    {
        base.ResetState();
        m_Hot = false;
    }

    public virtual bool IsHot() => m_Hot;

    public void SetHotForBake(bool hot)
    {
        m_Hot = hot;
        foreach (var pan in GetSnappedSnappers().OfType<SnapperHeating>())
        {
            pan.Refresh();
        }
    }
}

/// <summary>A plate that never cools, and that is taken while another holder on the same place holds anything.</summary>
public class KaitlenteAlways : Kaitlente
{
    public SnapperHolder? m_VacansyCheckHolder;

    public override bool CanSnap(Snapper snapper) =>
        m_VacansyCheckHolder.OrNull()?.GetAnySnappedSnapper() == null && base.CanSnap(snapper);

    public override bool IsHot() => true;
}

/// <summary>The frying pan: on a wall hook it tips out its food, and takes none until it is taken down.</summary>
public class KeptuveSnapper : SnapperHeating
{
    public const string HookMark = "SHTransKabliukas";

    public SnapperHolder m_InnerSH = null!;
    public PhysicsBody m_PhysicsBodySH = null!;

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        if (IsHook(snapperHolder))
        {
            DropObjects();
            m_PhysicsBodySH.EnableBy(false, this.HashKey());
        }
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        if (IsHook(sh))
        {
            m_PhysicsBodySH.EnableBy(true, this.HashKey());
        }
    }

    public void DropObjects()
    {
        foreach (var food in m_InnerSH.GetSnappedSnappers().OfType<Snapper>())
        {
            m_InnerSH.Release(food);
            food.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
        }
    }

    private static bool IsHook(SnapperHolder holder) => holder.GetSnapperHolderTransformName() == HookMark;
}
