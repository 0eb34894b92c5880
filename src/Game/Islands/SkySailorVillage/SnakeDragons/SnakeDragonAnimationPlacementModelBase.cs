namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A state of the snake dragon that ends with its clip or, if it has one, with its timer.</summary>
public class SnakeDragonAnimationPlacementModelBase : PlacementModelBase
{
    protected const float QuickFade = 0.5f;
    protected const float SlowFade = 1;

    /// <summary>The seconds that are left of the clip.</summary>
    protected float m_Time;

    /// <summary>The seconds that are left of the timer; there is none unless this is positive.</summary>
    protected float m_LongTime = float.MinValue;

    protected SnakeDragonDynamicBehaviour Dragon => (SnakeDragonDynamicBehaviour)m_Parent;
    protected SnakeDragonNeckCenter Neck => m_Parent.Get<SnakeDragonNeckCenter>()!;
    protected SnakeDragonLogic Logic => m_Parent.Get<SnakeDragonLogic>()!;

    /// <summary>The state also ends when the island is unloaded, and then there is nothing to put right.</summary>
    private bool IsIslandGone => m_Parent.IsDoomed;

    public override void FixedUpdate()
    {
        if (m_LongTime > 0 && (m_LongTime -= Clock.PhysicsDelta) <= 0)
        {
            LongNewAction();
        }
    }

    public override void Update()
    {
        if ((m_Time -= Clock.Delta) < 0)
        {
            AnimationFinished();
            m_Time = float.MaxValue;
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        if (IsIslandGone)
        {
            return;
        }

        Lock(false);
        SetProcessing(false);
        Array.ForEach(Dragon.GetParentizeTransform().ChildrenSnapshot(), Dragon.LetFall);
        Neck.CloseJaw();
        Leave();
    }

    public virtual void AnimationFinished()
    {
        m_Time = float.MaxValue;
        if (m_LongTime <= 0)
        {
            Logic.StartNewAction(false);
        }
    }

    public virtual void AnimationKeyFrame(string key) { }

    public virtual void LongNewAction() => Logic.StartNewAction(false);

    public void StartAnimation(string clip, float fade)
    {
        Dragon.GetAnimation().Play(clip, fade);
        m_Time = Dragon.GetAnimation().GetLength(clip) - fade;
        SetProcessing(true);
        Neck.SetAnimationAsTarget(true);
    }

    public void SetLongTime(float t) => m_LongTime = t;

    /// <summary>Keeps fingers and other states away from the dragon.</summary>
    public void Lock(bool on)
    {
        var session = this.HashKey();
        _ = on ? m_Parent.LockBySession(session) : m_Parent.UnLockBySession(session);
        GetTransform().EnableBodies(!on, session);
    }

    /// <summary>Undoes what this action alone set going, however early it is cut short.</summary>
    protected virtual void Leave() { }
}

/// <summary>A finger leads the snake dragon's head about, and it breathes fire all the while.</summary>
public class SnakeDragonDragPlacementModel : StandardStaticdraggingPlacementModel
{
    private const float AboveFinger = 1.2f;

    private Node? m_PrevParent;

    private SnakeDragonDynamicBehaviour Dragon => (SnakeDragonDynamicBehaviour)m_Parent;

    public override void Construct()
    {
        m_PrevParent = GetTransform().Parent;
        Run<SnakeDragonNeckCenter>(neck =>
        {
            neck.SetAnimationAsTarget(false);
            neck.OpenJaw();
            neck.SetFire(true);
        });
        base.Construct();
        Dragon.GetAnimation().Clear();
    }

    public override void Destruct()
    {
        base.Destruct();
        if (m_Parent.IsDoomed)
        {
            return;
        }

        Run<SnakeDragonNeckCenter>(neck =>
        {
            neck.CloseJaw();
            neck.SetFire(false);
        });
        GetTransform().SetParent(m_PrevParent);
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        var centre = Dragon.GetCenterPosition().XY;
        var point = Dragon.GetDraggingTransform();
        point.Position = centre + (mousePosition.XY - centre).LimitedTo(Dragon.GetMaxDistance());
        point.LocalPosition = point.LocalPosition.XY + Vec2.Up * AboveFinger;
    }

    public override void Displace(Vec2 displace) { }
}

/// <summary>The snake dragon thumps the ground with its tail.</summary>
public class SnakeDragonEarthQuakePlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "EarthQuake1";

    public override void Construct() => StartAnimation(Clip, QuickFade);
}

/// <summary>The snake dragon lights the fires of its island.</summary>
public class SnakeDragonFirePlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "Fire";

    public override void Construct() => StartAnimation(Clip, QuickFade);

    public override void AnimationKeyFrame(string key)
    {
        if (key == SnakeDragonKeys.Fire)
        {
            Neck.OpenJaw();
            Neck.SetFire(true);
        }
        else if (key == SnakeDragonKeys.NoFire)
        {
            Neck.SetFire(false);
            Neck.CloseJaw();
        }
    }

    protected override void Leave() => Neck.SetFire(false);
}

/// <summary>The snake dragon looks about between two actions, and holds still while it is fed.</summary>
public class SnakeDragonIdlePlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "Idle1";

    private bool m_Pause;

    public override void Construct()
    {
        StartAnimation(Clip, SlowFade);
        SetLongTime(Rng.Range(3f, 6f));
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        var pause = Dragon.GetEater().IsBusy() || Dragon.GetDrinker().IsBusy();
        if (pause != m_Pause && !m_Destructed)
        {
            m_Pause = pause;
            Dragon.GetAnimation().SetSpeed(pause ? 0 : 1);
        }
    }
}

/// <summary>A short rest, after which the snake dragon wants to do something.</summary>
public class SnakeDragonIdlePlacementModelFast : SnakeDragonIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        SetLongTime(Rng.Range(1f, 2f));
    }

    public override void LongNewAction() => Logic.StartNewAction(true);
}

/// <summary>The snake dragon's head is let go.</summary>
public class SnakeDragonPostDragPlacementModel : PlacementModelBase
{
    public override void Construct() => m_Parent.CreatePlacementModel(SnakeDragonActions.FastIdle);
}

/// <summary>The snake dragon butts its cage.</summary>
public class SnakeDragonPrisonQuakePlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "PrisonQuake";

    public override void Construct() => StartAnimation(Clip, QuickFade);
}

/// <summary>The snake dragon takes a mouthful of sea and showers its prisoners.</summary>
public class SnakeDragonPrisonWaterPlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "PrisonWater";

    public override void Construct() => StartAnimation(Clip, SlowFade);

    protected override void Leave() => Logic.DestroyWater();
}

/// <summary>The snake dragon howls, in one of three ways.</summary>
public class SnakeDragonScreem2PlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "Screem2";
    public const int Variants = 3;

    public static string ClipOf(int variant) => FormattableString.Invariant($"{Clip}{variant}");

    public override void Construct() => StartAnimation(ClipOf(Rng.Range(0, 10_000) % Variants), SlowFade);

    public override void AnimationKeyFrame(string key)
    {
        if (key == SnakeDragonKeys.Screem)
        {
            Run<SnakeDragonEmotions>(face => face.PlayForced(ExpressionType.Wow));
        }
    }
}

/// <summary>The snake dragon roars with laughter.</summary>
public class SnakeDragonScreemPlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "Screem1";

    public override void Construct() => StartAnimation(Clip, SlowFade);

    public override void AnimationKeyFrame(string key)
    {
        if (key == SnakeDragonKeys.Screem)
        {
            Run<SnakeDragonEmotions>(face => face.PlayForced(ExpressionType.Laugh));
        }
    }
}

/// <summary>The snake dragon lays its head down and snores.</summary>
public class SnakeDragonSleepPlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "Sleep";

    public override void Construct()
    {
        StartAnimation(Clip, QuickFade);
        SetAsleep(true);
        SetLongTime(Rng.Range(9f, 15f));
    }

    public override void AnimationKeyFrame(string key)
    {
        if (key == SnakeDragonKeys.Sleep1)
        {
            GetTransform().PlaySound(VikingSounds.SnoreIn1);
            Run<SnakeDragonEmotions>(face => face.Open());
        }
        else if (key == SnakeDragonKeys.Sleep2)
        {
            GetTransform().PlaySound(VikingSounds.SnoreOut1);
            Run<SnakeDragonEmotions>(face => face.Close());
        }
    }

    protected override void Leave() => SetAsleep(false);

    private void SetAsleep(bool asleep)
    {
        var state = asleep ? CharacterEyesState.Closed : CharacterEyesState.Auto;
        m_Parent.GetParentObject()?.Run<CharacterEyes>(eyes => eyes.SetAnimationState(state));
        RunChilds<CharacterZzz>(zzz => zzz.Enable(asleep, silent: false));
    }
}

/// <summary>A way out of an action that cannot go on: its thing falls, and the snake dragon does something else.</summary>
public class SnakeDragonStuckPlacementModel : PlacementModelBase
{
    public override void Construct()
    {
        var thing = ((SnakeDragonTakeAndPlacePlacementModelParams)m_Parameters!).Object;
        thing.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
        Run<SnakeDragonLogic>(logic => logic.StartNewAction(false));
    }
}
