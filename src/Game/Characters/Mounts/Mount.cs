namespace Marrowvale.Game.Characters;

/// <summary>Whether a wearable thing lies about, is in the child's finger, or is worn.</summary>
public enum MountStates
{
    Off,
    OffButDrag,
    On,
}

/// <summary>A thing that a character can wear or hold: let go over a trigger that takes it, it glides into place.</summary>
public class Mount : InteractableObject
{
    private const float SearchRadius = 3;
    private const float SecondsToReact = 0.15f;
    private const float EffectSeconds = 2;

    private static readonly Vec3 EffectOffset = new(0, 0, -0.1f);

    public SoundType m_Sound = CastleSounds.Null;
    public ExpressionType m_Emotion;
    public ParticleType m_Effect;

    [Transient]
    public CharacterTrigger? m_MountTriggerParent;

    /// <summary>Follows the finger, and keeps the bodies of the triggers near it up to date.</summary>
    private PhysicsSimulationZone? m_SimulationZone;

    public override void Init() => SetMountState(MountStates.Off);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        foreach (var body in MountBodies())
        {
            body.StartCollisionTracking(PhysicsBodyType.MountHolder);
        }

        RemoveZone();
        m_SimulationZone = PhysicsBroadphase.Instance.AddSimulationZone(
            new PhysicsSimulationZone(mousePosition.XY, SearchRadius, PhysicsBodyType.MountHolder)
        );
        m_MountTriggerParent.OrNull()?.UnMount(this, false);
        m_Pressed = true;
        SetMountState(MountStates.OffButDrag);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        if (m_SimulationZone is not null)
        {
            PhysicsBroadphase.Instance.MoveSimulationZone(m_SimulationZone, mousePosition.XY);
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        var touched = EndTracking();
        RemoveZone();
        OfferToFirstTaker(touched.OrderBy(body => Vec2.Distance(Node.Position.XY, body.Node.Position.XY)));
        m_Pressed = false;
        SetMountState(MountStates.Off);
    }

    public override void ResetState()
    {
        m_Pressed = false;
        m_MountTriggerParent = null;
        SetMountState(MountStates.Off);
        RemoveZone();
    }

    public override void OnTearDown() => SafeRun(RemoveZone);

    public virtual bool CanBeMounted(CharacterTrigger ct) => true;

    /// <summary>The trigger would have taken this thing, but the thing refused it.</summary>
    public virtual void MountImpossible(CharacterTrigger ct) { }

    public virtual void PlayEffects(CharacterTrigger trigger)
    {
        PlaySound(trigger);
        PlayParticles(trigger);
        PlayEmotion(trigger, silent: false);
    }

    public virtual void PlaySound(CharacterTrigger trigger) => PlayOwnSound();

    public virtual void PlayParticles(CharacterTrigger trigger) => ShowOwnEffect();

    public virtual void PlayEmotion(CharacterTrigger trigger, bool silent)
    {
        if (m_Emotion != ExpressionType.Neutral_NoSound)
        {
            SafeRun(() => trigger.GetParentCharacter()?.Run<CharacterEmotions>(React));
        }

        void React(CharacterEmotions emotions) =>
            emotions.PlayExpressionDelayed(m_Emotion, SecondsToReact, loop: false, silent, cut: true);
    }

    public virtual void OnMounted(CharacterTrigger trigger)
    {
        OnMountedSilent(trigger);
        SetPlacementOnMounted(trigger);
    }

    public virtual void SetPlacementOnMounted(CharacterTrigger trigger) =>
        GlideOnto(trigger, GetPositionOffset(trigger), GetRotationOffset(trigger), Vec3.One);

    public virtual void OnMountedSilent(CharacterTrigger trigger)
    {
        m_MountTriggerParent = trigger;
        SetMountState(MountStates.On);
    }

    public virtual void OnUnMounted(CharacterTrigger ct)
    {
        m_MountTriggerParent = null;
        SetMountState(MountStates.Off);
    }

    /// <summary>The local position at which this thing's mark for the trigger lies on the trigger.</summary>
    public virtual Vec3 GetPositionOffset(CharacterTrigger ct) =>
        MarkFor(ct) is { } mark ? Quat.FromAngles(GetRotationOffset(ct)) * -mark.LocalPosition : Vec3.Zero;

    public virtual Vec3 GetRotationOffset(CharacterTrigger ct) => MarkFor(ct)?.LocalAngles ?? Vec3.Zero;

    public virtual void SetMountState(MountStates s) { }

    public bool IsMounted() => m_MountTriggerParent != null;

    /// <summary>The trigger that this thing hangs under, which is known even before loading has paired the two.</summary>
    public CharacterTrigger? GetTrigger() => Node.Parent?.Get<CharacterTrigger>();

    protected void PlayOwnSound()
    {
        if (m_Sound.m_SoundEnum != CastleSounds.Null)
        {
            Node.PlaySound(m_Sound);
        }
    }

    protected void ShowOwnEffect()
    {
        if (m_Effect != ParticleType.Null)
        {
            ParticleManager.CreateEffect(m_Effect, Node.Position + EffectOffset, EffectSeconds);
        }
    }

    protected void GlideOnto(CharacterTrigger trigger, Vec3 position, Vec3 rotation, Vec3 scale)
    {
        Run<BehaviourModelBase>(behaviour =>
            behaviour.CreatePlacementModel(
                PlacementStates.MountSnap,
                parameters: new StandardMountSnapPlacementModelParams(trigger.Node, position, rotation, scale, Arrived)
            )
        );

        void Arrived()
        {
            PlayEffects(trigger);
            trigger.PlayEffects(this);
        }
    }

    private Node? MarkFor(CharacterTrigger trigger) => FindInObjectScope(trigger.GetTriggerTransformName());

    private IEnumerable<PhysicsBody> MountBodies() =>
        SceneObjectHelper
            .FindComponentsWithTreeException<PhysicsBody, ObjectBase>(Node)
            .Where(body => body.GetBodyType() == PhysicsBodyType.Mount);

    /// <returns>The trigger bodies that this thing touched last.</returns>
    private List<PhysicsBody> EndTracking()
    {
        var touched = new List<PhysicsBody>();
        foreach (var body in MountBodies().Where(body => body.IsEnabled() && body.GetRoot() == Node))
        {
            touched.AddRange(PhysicsBroadphase.Instance.GetCollisions(body, PhysicsBodyType.MountHolder));
            body.StopCollisionTracking();
        }

        return touched;
    }

    private void OfferToFirstTaker(IEnumerable<PhysicsBody> bodies)
    {
        foreach (var body in bodies)
        {
            if (body.GetRoot().Get<CharacterTrigger>() is not { } trigger || !trigger.CanMount(this))
            {
                continue;
            }

            if (CanBeMounted(trigger))
            {
                AddInteraction(this, trigger, () => trigger.Mount(this), body.Node.Position.Z);
                return;
            }

            MountImpossible(trigger);
        }
    }

    private void RemoveZone()
    {
        if (m_SimulationZone is not null)
        {
            PhysicsBroadphase.Instance?.RemoveSimulationZone(m_SimulationZone);
            m_SimulationZone = null;
        }
    }
}
