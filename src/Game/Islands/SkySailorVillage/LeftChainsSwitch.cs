using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The lever that hoists the chains out of the water and lets them down again.</summary>
public class LeftChainsSwitch : Simple2StateObjectWithActionDown
{
    private const float RumbleDelay = 0.2f;

    public OptiTwoStateAnimation m_Animation1 = null!;
    public OptiTwoStateAnimation m_Animation2 = null!;
    public Node m_PhysicsTransform = null!;

    private AudioElement? m_Audio;
    private bool _moving;

    public override void Init()
    {
        base.Init();
        m_Animation2.SetAnimationEndMethod(AnimationFinished);
        m_Audio = Node.PrepareLoop(CastleSounds.GateLoop);
    }

    // A change of floor ends the animation without a word, which would leave the chest out of reach.
    public override void OnActivate()
    {
        base.OnActivate();
        if (_moving)
        {
            SetOn(m_On, silent: true);
        }
    }

    // On a first visit there is no saved state to put the sunken chest out of reach.
    public override void PostLoad() => SetPhysics(m_On);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlaySound(MountainSounds.Lever);
    }

    public override void SetOn(bool on, bool silent)
    {
        m_On = on;
        _moving = !silent;
        m_Animation1.Play(on, silent);
        m_Animation2.Play(on, silent);
        if (silent)
        {
            SetPhysics(on);
            return;
        }

        m_Audio?.Pause(false);
        if (!on)
        {
            SetPhysics(false);
        }

        Node.PlaySound(RovidavSounds.HoleOpen, RumbleDelay);
    }

    public void AnimationFinished(bool on)
    {
        _moving = false;
        SetPhysics(on);
    }

    public void SetPhysics(bool e)
    {
        m_Audio?.Pause(true);
        StaticRunChilds<PhysicsBody>(
            m_PhysicsTransform,
            body =>
            {
                body.EnableBy(e, this.HashKey());
                body.Refresh();
            }
        );
    }
}

/// <summary>Splashes and drips as the chains pass the water's surface; their clip calls it.</summary>
public class LeftChainAnimFX : Component
{
    public ParticleEmitter m_DownChainParticles = null!;
    public ParticleEmitter m_DownChestParticles = null!;
    public ParticleEmitter m_DripChainParticles = null!;
    public ParticleEmitter m_DripChestParticles = null!;
    public LeftChainSnapperHolder m_ChestSH = null!;
    public LeftChainsSwitch m_Switch = null!;
    public Node m_SoundPos = null!;

    private bool HasChest => m_ChestSH.GetAnySnappedSnapper() != null;

    public void PlayWaterFX()
    {
        if (m_Switch.IsOn())
        {
            PlayOutParticles();
        }
        else
        {
            PlayInParticles();
        }
    }

    public void PlayOutParticles()
    {
        m_SoundPos.PlaySound(CastleSounds.WaterSplash);
        (HasChest ? m_DripChestParticles : m_DripChainParticles).Play();
    }

    public void PlayInParticles()
    {
        m_SoundPos.PlaySound(HasChest ? CastleSounds.WaterSplashStronger : CastleSounds.WaterSplash);
        (HasChest ? m_DownChestParticles : m_DownChainParticles).Play();
    }
}

/// <summary>The hook of the chains, the only holder that the sunken chest goes into.</summary>
public class LeftChainSnapperHolder : SnapperHolder;

/// <summary>Hangs the chest on its chains, where it is shut and a touch on the lid lifts the whole chest.</summary>
public class LeftChainsSnapper : Snapper
{
    public PhysicsBody m_ClickZonePhysics = null!;
    public BathroomChestState m_Chest = null!;

    private Node? m_ClickZonePhysicsRoot;

    public override void Init()
    {
        base.Init();
        m_ClickZonePhysicsRoot ??= m_ClickZonePhysics.GetRoot();
    }

    public override bool CanBeSnapped(SnapperHolder sh) => sh is LeftChainSnapperHolder && base.CanBeSnapped(sh);

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        m_ClickZonePhysicsRoot ??= m_ClickZonePhysics.GetRoot();
        m_ClickZonePhysics.m_Root = GetParentObject()!.Node;
        if (m_Chest.IsOpen())
        {
            m_Chest.Close();
        }
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        m_ClickZonePhysics.m_Root = m_ClickZonePhysicsRoot;
        m_ClickZonePhysics.Refresh();
    }
}
