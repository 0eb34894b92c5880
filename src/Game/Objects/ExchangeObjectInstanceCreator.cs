namespace Marrowvale.Game.Objects;

/// <summary>Keeps one thing waiting in a slot, like a fruit on a tree, and grows a new one when it is taken.</summary>
public class ExchangeObjectInstanceCreator : ObjectInstanceCreatorNoClick
{
    /// <summary>The part of a thing that hangs on the slot, such as an apple's stalk.</summary>
    public const string HangingMark = "ICTrans";

    private const int StepsBetweenChecks = 100;

    public Node m_ExchangeTransform = null!;
    public Node? m_ParticlesTransform;

    /// <summary>Forward is grown.</summary>
    public OptiTwoStateAnimation m_Animation = null!;

    /// <summary>Creators that move on to their next template whenever this one creates.</summary>
    public ExchangeObjectInstanceCreator[] m_Friends = [];
    public SoundType[] m_ApearSound = [];
    public float m_SoundDelay = 0.4f;

    protected int m_Hash;

    private Node? _lastGrown;

    public override void Init()
    {
        base.Init();
        m_Animation.SetAnimationEndMethod(End_Method);
        m_Hash = GetHashCode();
    }

    public override void OnPhysicsStep()
    {
        if ((AdvancedTime.Instance.GetFixedFrame() + m_Hash) % StepsBetweenChecks == 0)
        {
            AddObjectIfNeeded(silent: false);
        }
    }

    /// <summary>Growing dies with the floor's activity, which would leave the thing untouchable.</summary>
    public override void OnActivate()
    {
        if (m_Initialized && IsReady())
        {
            AnimationFinish();
        }
    }

    /// <summary>What grew between the scene's start and its load would share the slot with the saved thing.</summary>
    public override void PreLoad()
    {
        if (_lastGrown != null && _lastGrown.Parent == m_ExchangeTransform)
        {
            SceneObjectHelper.SafeDestroyObject(_lastGrown, immediate: true);
        }
    }

    public override void PostLoad() => AnimationFinish();

    public override Node CreateObject(int index)
    {
        var made = base.CreateObject(index);
        Array.ForEach(m_Friends, friend => friend.SetIndex(friend.GetIndex() + 1));
        return made;
    }

    public virtual void AddObjectIfNeeded(bool silent)
    {
        if (IsReady())
        {
            return;
        }

        _lastGrown = CreateObject();
        Hang(_lastGrown);
        EnableBodies(false);
        StaticRunChilds<MagicAnimalSproutRelease>(_lastGrown, sprout => sprout.SetInCreator());
        m_Animation.Play(false, fast: true);
        m_Animation.Play(true, fast: false);
        if (!silent)
        {
            ShowParticles(true);
        }

        if (m_ApearSound.Length > 0)
        {
            Node.PlaySound(m_ApearSound[Rng.Range(0, 10_000) % m_ApearSound.Length], m_SoundDelay);
        }
    }

    public bool IsReady() => m_ExchangeTransform.GetBelow<DynamicObject>() != null;

    public void DropItem() =>
        StaticRunChilds<BehaviourModelBase>(
            m_ExchangeTransform,
            behaviour =>
            {
                EnableBodies(true);
                behaviour.CreatePlacementModel(PlacementStates.PostDrag);
            }
        );

    public void AnimationFinish()
    {
        m_Animation.Play(true, fast: true);
        EnableBodies(true);
        ShowParticles(false);
    }

    public void End_Method(bool on)
    {
        if (on)
        {
            AnimationFinish();
        }
    }

    private void Hang(Node made)
    {
        made.SetParent(m_ExchangeTransform);
        var mark = FindInObjectScope(made, HangingMark);
        made.LocalRotation = mark?.LocalRotation ?? Quat.Identity;
        made.LocalPosition = made.LocalRotation * -(mark?.LocalPosition ?? Vec3.Zero);
        made.LocalScale = Vec3.One;
    }

    private void EnableBodies(bool enabled) => this.EnableBodiesBelow(m_ExchangeTransform, enabled);

    private void ShowParticles(bool shown) => m_ParticlesTransform.OrNull()?.SetActive(shown);
}

/// <summary>A tree that drops one of its fruit when it is touched.</summary>
public class ExchangeObjectDropOnActionDown : InteractableObject
{
    public ExchangeObjectInstanceCreator[] m_Objects = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        var ready = Array.FindAll(m_Objects, slot => slot.IsReady());
        if (ready.Length > 0)
        {
            ready[Rng.Range(0, 1_000_000) % ready.Length].DropItem();
        }
    }
}
