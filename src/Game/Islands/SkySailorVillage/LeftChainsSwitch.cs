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
