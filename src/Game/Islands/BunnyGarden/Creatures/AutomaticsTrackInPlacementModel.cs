namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>An animal hops along a track, point by point, to its innermost place.</summary>
public class AutomaticsTrackInPlacementModel : StandardDynamicPlacementModel
{
    /// <summary>The point being approached.</summary>
    protected int m_Index;
    protected float m_TrackSpeed = 1;

    public override void Construct() => Parentize(0);

    public override void InstantFinalization()
    {
        TrackHops.PutOn(GetTransform(), GetTrack()[^1]);
        Finalizing()?.InstantFinalization();
    }

    public virtual void Parentize(int index)
    {
        m_Index = index + 1;
        TrackHops.Start(GetTransform(), GetTrack()[index], GetTrack()[m_Index], m_TrackSpeed, ParentizeEnd);
    }

    /// <summary>Switches to the state that follows the last hop.</summary>
    public virtual PlacementModelBase? Finalizing() => null;

    public virtual Node[] GetTrack() => [];

    private void ParentizeEnd()
    {
        if (m_Index < GetTrack().Length - 1)
        {
            Parentize(m_Index);
            return;
        }
        Finalizing();
    }
}

/// <summary>The geometry of a hop from one point of a track to the next.</summary>
public static class TrackHops
{
    public static float Length(Node from, Node to) => Vec2.Distance(from.Position.XY, to.Position.XY);

    /// <summary>In degrees, clockwise from straight up.</summary>
    public static float Heading(Node from, Node to) => Vectors.Angle(to.Position.XY - from.Position.XY);

    /// <summary>Sits an animal exactly on a point, upright and at its own size.</summary>
    public static void PutOn(Node animal, Node point)
    {
        animal.SetParent(point);
        SceneObjectHelper.Identity(animal);
        AdvancedBehaviour_Old.StaticRunChilds<PhysicsBody>(animal, body => body.Refresh());
    }

    /// <summary>Sits an animal on a point and slides it to the next, under which it hangs from now on.</summary>
    public static TweenAdaptive Start(Node animal, Node from, Node to, float speed, NoArgumentDelegate arrived)
    {
        PutOn(animal, from);
        animal.SetParent(to);
        animal.LocalScale = Vec3.One;
        return TweenAdaptive
            .Begin(animal)
            .Stop()
            .LocalPosition(Vec3.Zero, Length(from, to) / speed)
            .FinishMethod(arrived)
            .Go();
    }

    /// <summary>Adds a turn to the hop that has just begun, starting from the way the animal leant before it.</summary>
    public static TweenAdaptive Turn(Node animal, Vec3 before, float degrees, float seconds)
    {
        animal.LocalAngles = before;
        return TweenAdaptive.Begin(animal).LocalRotation(new(0, 0, degrees), seconds);
    }
}

/// <summary>An animal settles on the point that it hangs under, and now and then thinks of leaving.</summary>
public class AutomaticsTrackIdlePlacementModel : StandardDynamicPlacementModel
{
    private const float Never = float.MaxValue;
    private const float SettleSeconds = 0.4f;

    /// <summary>Seconds until <see cref="IdleEnd"/>, which is called at every step until it sets this again.</summary>
    protected float m_Time;

    public override void Construct()
    {
        m_Time = GetIdleTime();
        if (m_Time != Never)
        {
            SetProcessing(true);
        }
        FreshTween()
            .LocalPosition(Vec3.Zero, SettleSeconds)
            .LocalScale(Vec3.One, SettleSeconds)
            .LocalRotation(Vec3.Zero, SettleSeconds)
            .FinishMethod(RefreshOwnBodies)
            .Go();
    }

    public override void FixedUpdate()
    {
        m_Time -= Clock.PhysicsDelta;
        if (m_Time < 0)
        {
            IdleEnd();
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    public virtual float GetIdleTime() => Never;

    public virtual void IdleEnd() { }
}

/// <summary>Tells an animal's decision that it has just come out of its home.</summary>
public class AutomaticsTrackOutMarkParams : PlacementModelBaseParams;

/// <summary>An animal hops back along a track, from its innermost place to the point in front of the home.</summary>
public class AutomaticsTrackOutPlacementModel : StandardDynamicPlacementModel
{
    /// <summary>The point being approached.</summary>
    protected int m_Index;
    protected float m_TrackSpeed = 1;

    public override void Construct() => Parentize(GetTrack().Length - 1);

    public override void InstantFinalization() => Finalizing()?.InstantFinalization();

    public virtual void Parentize(int index)
    {
        m_Index = index - 1;
        TrackHops
            .Start(GetTransform(), GetTrack()[index], GetTrack()[m_Index], m_TrackSpeed, ParentizeEnd)
            .OnLateFrame();
    }

    /// <summary>Switches to the state that follows the last hop.</summary>
    public virtual PlacementModelBase? Finalizing() => null;

    public virtual Node[] GetTrack() => [];

    private void ParentizeEnd()
    {
        if (m_Index >= 1)
        {
            Parentize(m_Index);
            return;
        }
        Finalizing();
    }
}
