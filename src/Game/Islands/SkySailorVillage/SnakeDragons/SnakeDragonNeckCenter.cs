namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Decides where the snake dragon's head is, between its clip and the dragging point, and works its jaw.</summary>
public class SnakeDragonNeckCenter : AdvancedBehaviour_Old
{
    private const float DragSpeed = 100;
    private const float BlendPerSecond = 1;
    private const int StepsBetweenRefreshes = 5;

    public Node m_AnimationTarget = null!;
    public Node m_DragTarget = null!;
    public SnakeDragonNeckPosition m_NeckPosition = null!;
    public ParticleEmitter m_Fire = null!;
    public Node m_MouthTransform = null!;

    private readonly List<PhysicsBody> _bodies = [];
    private Vec3 m_Position;

    /// <summary>The head's place, from 0, at the dragging point, to 1, where the clip wants it.</summary>
    private float m_AnimationFactor;
    private float m_AnimationFactorTarget;
    private AudioElement? m_FireAudio;

    public override void OnFirstFrame()
    {
        m_FireAudio = Node.PrepareLoop(MountainSounds.Floor2.DragonFire, new AudioPitch(1.6f), new Volume(0.5f));
        SetFire(false);
        m_Position = m_DragTarget.Position;
    }

    public override void OnLateFrame()
    {
        m_Position = Vec3.MoveTowards(m_Position, m_DragTarget.Position, DragSpeed * Clock.Delta);
        m_AnimationFactor = Maths.MoveTowards(m_AnimationFactor, m_AnimationFactorTarget, BlendPerSecond * Clock.Delta);
        m_NeckPosition.SetPositionOnUpdate(GetFinalNeckPosition());
        if (AdvancedTime.Instance.GetFixedFrame() % StepsBetweenRefreshes == 0)
        {
            _bodies.Clear();
            Node.CollectBelow(_bodies);
            _bodies.ForEach(body => body.Refresh());
        }
    }

    /// <summary>A drag or an approach starts from where the head is.</summary>
    public void SetAnimationAsTarget(bool follow)
    {
        m_AnimationFactorTarget = follow ? 1 : 0;
        if (!follow)
        {
            m_DragTarget.Position = m_NeckPosition.Node.Position;
            m_DragTarget.LocalPosition = m_DragTarget.LocalPosition.WithZ(0);
        }
    }

    public void SetFire(bool on)
    {
        Misc.EnableEmission(m_Fire, on);
        m_FireAudio?.Pause(!on);
    }

    /// <param name="audio">Has no effect.</param>
    public void OpenJaw(bool audio = false) => MoveJaw(face => face.Open());

    /// <inheritdoc cref="OpenJaw"/>
    public void CloseJaw(bool audio = false) => MoveJaw(face => face.Close());

    public Vec3 GetFinalNeckPosition() => Vec3.Lerp(m_Position, m_AnimationTarget.Position, m_AnimationFactor);

    private void MoveJaw(Foundation.ComponentRunnerDelegate<SnakeDragonEmotions>.Run move)
    {
        StaticRunChilds<ParticlesLifetime>(m_MouthTransform, crumbs => crumbs.Node.Destroy());
        Run(move);
    }
}

/// <summary>Places the snake dragon's head, and bends the bones of its neck towards it.</summary>
public class SnakeDragonNeckPosition : AdvancedBehaviour_Old
{
    public const string PosX = "PosX";
    public const string PosY = "PosY";
    private const float Ceiling = 4.1f;
    private const float SlackLength = 6;
    private const float StretchPerUnit = 0.25f;
    private const float TurnPerSecond = 3;

    /// <summary>Half the box in which the head moves, around the head point's parent.</summary>
    public Vec2 m_Range;
    public StateAnimator m_Animator = null!;

    /// <summary>The head is level while the rotator hangs straight below this.</summary>
    public Node m_HeadBackTransform = null!;
    public Node m_RotatorTransform = null!;

    /// <summary>The drawn head.</summary>
    public Node m_PassTransform = null!;

    /// <summary>The bones as the animator poses them.</summary>
    public Node[] m_SourceTransforms = [];

    /// <summary>The bones as they are drawn.</summary>
    public Node[] m_DestinationTransforms = [];
    public Node m_ThisTransform = null!;

    /// <summary>The root of the neck.</summary>
    public Node m_Center = null!;
    public float m_LayerWeight = 1;

    private bool FacesRight => m_ThisTransform.LocalPosition.X / m_Range.X > 0;

    public void SetPositionOnUpdate(Vec3 p)
    {
        p.Y = MathF.Min(p.Y, Ceiling);
        PoseBones(Maths.Clamp01((Vec2.Distance(m_Center.Position.XY, p.XY) - SlackLength) * StretchPerUnit));
        m_ThisTransform.Position = p;
        m_Animator.SetFloat(PosX, m_ThisTransform.LocalPosition.X / m_Range.X);
        m_Animator.SetFloat(PosY, m_ThisTransform.LocalPosition.Y / m_Range.Y);
        m_LayerWeight = Maths.Clamp01(m_LayerWeight + (FacesRight ? -1 : 1) * TurnPerSecond * Clock.Delta);
        m_Animator.SetLayerWeight(1, m_LayerWeight);
    }

    public void Rebuild()
    {
        var angle = Vectors.Angle((m_RotatorTransform.LocalPosition - m_HeadBackTransform.LocalPosition).XY);
        m_PassTransform.LocalAngles = new(0, 0, 180 - angle);
        m_PassTransform.LocalScale = new(FacesRight ? -1 : 1, 1, 1);
        m_PassTransform.Position = m_ThisTransform.Position;
    }

    /// <summary>The further the neck is stretched, the more its middle bones line up.</summary>
    private void PoseBones(float stretch)
    {
        for (var k = 0; k < m_SourceTransforms.Length; k++)
        {
            m_DestinationTransforms[k].Position = m_SourceTransforms[k].Position;
        }

        var last = m_SourceTransforms.Length - 3;
        for (var k = 2; k <= last; k++)
        {
            var straight = Vec3.Lerp(
                m_SourceTransforms[1].LocalPosition,
                m_SourceTransforms[last].LocalPosition,
                (k - 1f) / (last - 1)
            );
            m_DestinationTransforms[k].LocalPosition = Vec3.Lerp(
                m_SourceTransforms[k].LocalPosition,
                straight,
                stretch
            );
        }
    }
}

/// <summary>The snake dragon's face, which shows nothing else while its jaw is open.</summary>
public class SnakeDragonEmotions : CharacterEmotions
{
    public const string OpenClip = "OpenA";
    public const string CloseClip = "CloseA";
    private const float JawSeconds = 0.4f;

    public bool m_Enabled = true;

    /// <summary>Lets an expression through within its cooldown.</summary>
    public bool m_ForcedPlay;

    public override bool IsBusy() => !m_Enabled;

    public override bool CanPlay(ExpressionType type, bool silent) => m_ForcedPlay || base.CanPlay(type, silent);

    public void EnableEmotions(bool on)
    {
        m_Enabled = on;
        if (!on)
        {
            // The end of an earlier expression would shut the jaw.
            StopAllRoutines();
            Run<CharacterSound>(voice => voice.StopAllSounds());
            Play(ExpressionType.Default);
        }
    }

    public void Open()
    {
        EnableEmotions(false);
        GetAnimation().OrNull()?.CrossFade(OpenClip, JawSeconds);
    }

    public void Close()
    {
        EnableEmotions(true);
        GetAnimation().OrNull()?.CrossFade(CloseClip, JawSeconds);
    }

    public void SetForcedPlay(bool forced) => m_ForcedPlay = forced;

    public void PlayForced(ExpressionType type)
    {
        SetForcedPlay(true);
        PlayExpression(type);
        SetForcedPlay(false);
    }
}

/// <summary>Draws the snake dragon's neck through its bones; the first and the last only shape the ends.</summary>
public class SnakeDragonLine : AdvancedBehaviour_Old
{
    public float m_Tension;
    public float m_Bias;
    public int m_HermitePointsCount;
    public Node[] m_Transforms = [];
    public float m_Zet;
    public LineView m_LineRenderer = null!;
    public SnakeDragonNeckPosition? m_Head;

    private Vec3[] m_Result = [];
    private Vec3[] m_Input = [];

    public override void OnLateFrame() => Rebuild();

    public void Rebuild()
    {
        ReadControlPoints(from: 0);
        Array.Resize(ref m_Result, m_HermitePointsCount * (m_Input.Length - 3) + 1);
        var z = m_Input[0].Z + m_Zet;
        for (var i = 0; i < m_Result.Length - 1; i++)
        {
            var (segment, step) = Math.DivRem(i, m_HermitePointsCount);
            m_Result[i] = PointAt(segment, (float)step / m_HermitePointsCount).WithZ(z);
        }

        m_Result[^1] = m_Input[^2].WithZ(z);
        m_LineRenderer.UsesWorldSpace = true;
        m_LineRenderer.SetPoints(m_Result);
        m_Head.OrNull()?.Rebuild();
    }

    /// <summary>Halfway along the last stretch of the neck.</summary>
    public Vec3 GetPreEndPosition()
    {
        var segment = m_Transforms.Length - 4;
        ReadControlPoints(from: segment);
        return PointAt(segment, 0.5f);
    }

    private Vec3 PointAt(int segment, float mu) => Hermite.Hermite2D(m_Input, segment, mu, m_Tension, m_Bias);

    private void ReadControlPoints(int from)
    {
        Array.Resize(ref m_Input, m_Transforms.Length);
        for (var i = from; i < m_Input.Length; i++)
        {
            m_Input[i] = m_Transforms[i].Position;
        }
    }
}
