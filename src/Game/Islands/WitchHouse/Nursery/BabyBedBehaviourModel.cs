namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The cradle: level while it is carried, and rocking once it is put down.</summary>
public class BabyBedBehaviourModel : StandardDynamicBehaviourModel
{
    private const float StraightenSeconds = 0.2f;

    /// <summary>On the node that rocks.</summary>
    public ClipPlayer m_Animation = null!;

    public BabyBedBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(BabyBedDraggingPlacementModel));
        Add(PlacementStates.PostDrag, typeof(BabyBedRockingPlacementModel));
    }

    public void Drag()
    {
        m_Animation.Stop();
        TweenAdaptive.Begin(m_Animation.Node).LocalRotation(Vec3.Zero, StraightenSeconds).Go();
    }

    public void Rock()
    {
        TweenAdaptive.Begin(m_Animation.Node).Stop();
        m_Animation.Stop();
        m_Animation.Play();
    }
}

/// <summary>The cradle in the hand, where it stops rocking.</summary>
public class BabyBedDraggingPlacementModel : InputObjForGUIDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        Run<BabyBedBehaviourModel>(bed => bed.Drag());
    }
}

/// <summary>The cradle's fall, whose bump sets it rocking.</summary>
public class BabyBedRockingPlacementModel : StandardGravityPlacementModel
{
    public override void AllTweensFinished()
    {
        base.AllTweensFinished();
        Run<BabyBedBehaviourModel>(bed => bed.Rock());
    }
}

/// <summary>The mobile over the cradle: a sideways swipe spins it, and it never quite stops.</summary>
public class BabyBedToys : InteractableObject
{
    private const float DegreesPerUnit = 60;
    private const float TopSpeed = 20;
    private const float SilentBelow = 0.25f;
    private const float VolumePerDegree = 0.05f;
    private const float FramesPerSecond = 60;
    private const float KeptRightwards = 0.975f;
    private const float KeptLeftwards = 0.95f;

    public Node m_Rotator = null!;
    public SoundType m_Sound;

    /// <summary>The spin in degrees a frame; positive is counter-clockwise.</summary>
    public float m_Dif;
    public float m_IdleSpeed = 0.2f;
    private Vec3 m_Position;
    private bool m_Leftwards;
    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Dif = m_IdleSpeed;
        m_Audio = Node.PrepareLoop(m_Sound);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Position = mousePosition;
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        m_Dif = Maths.Clamp((mousePosition.X - m_Position.X) * DegreesPerUnit, -TopSpeed, TopSpeed);
        m_Position = mousePosition;
        m_Leftwards = m_Dif < 0 || (m_Dif == 0 && m_Leftwards);
        Turn();
    }

    public override void OnFrame()
    {
        if (m_Pressed)
        {
            return;
        }

        var frames = Maths.Clamp01(Clock.Delta * FramesPerSecond);
        if (m_Dif > m_IdleSpeed)
        {
            m_Dif = MathF.Max(m_Dif * frames * KeptRightwards, m_IdleSpeed);
        }
        else if (m_Dif < -m_IdleSpeed)
        {
            m_Dif = MathF.Min(m_Dif * frames * KeptLeftwards, -m_IdleSpeed);
        }
        else
        {
            // A finger that rested on the mobile has stopped it.
            m_Dif = m_Leftwards ? -m_IdleSpeed : m_IdleSpeed;
        }
        Turn();
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Audio?.Pause(true);
    }

    /// <summary>Called when the mobile has turned by another frame's worth.</summary>
    public virtual void UpdateMade(float speed)
    {
        var pace = MathF.Abs(speed);
        m_Audio?.Pause(pace < SilentBelow);
        if (pace >= SilentBelow)
        {
            m_Audio?.SetParameter(new Volume(pace * VolumePerDegree));
        }
    }

    private void Turn()
    {
        m_Rotator.LocalAngles = m_Rotator.LocalAngles.WithZ(m_Rotator.LocalAngles.Z + m_Dif);
        UpdateMade(m_Dif);
    }
}
