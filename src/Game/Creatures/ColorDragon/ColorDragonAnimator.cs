namespace Marrowvale.Game.Creatures;

/// <summary>Passes a main animation on to each part of a colour dragon, and shifts and tilts the body to suit it.</summary>
public class ColorDragonAnimator : CharacterAnimator
{
    private const float BottomBlendPerSecond = 3;
    private const float WingBlendPerSecond = 2;
    private const float Tilt = 10;
    private const float TiltPerSecond = 40;
    private const float WingGain = 1.5f;

    public Node m_Body = null!;

    private ColorDragonWingAnimator? m_WingAnimator;
    private ColorDragonHeadSmallAnimator? m_NeckAnimator;
    private ColorDragonTailAnimator? m_TailAnimator;
    private Node? m_Bottom1;
    private Node? m_Bottom2;
    private Vec2 m_InitialBottomDif;
    private float m_BottomSence;
    private float m_BottomSenceTarget;
    private Node? m_Wing1;
    private Node? m_Wing2;
    private Vec2 m_InitialWingDif;
    private float m_WingSence;
    private float m_WingSenceTarget;
    private float m_Rotation;
    private float m_RotationTarget;
    private FlipObjectDragger? m_Dragger;

    public override void Init() => m_Dragger = Get<FlipObjectDragger>();

    public override void OnActivate() => SetMainAnimation(m_LastAnimationName);

    public void PostCharacterCreate()
    {
        (m_Bottom1, m_Bottom2) = (FindInObject(Node, "BottomPosition1"), FindInObject(Node, "BottomPosition2"));
        (m_Wing1, m_Wing2) = (FindInObject(Node, "WingPosition1"), FindInObject(Node, "WingPosition2"));
        (m_InitialBottomDif, m_InitialWingDif) = (Between(m_Bottom1, m_Bottom2), Between(m_Wing1, m_Wing2));
        m_WingAnimator = GetAllBelow<ColorDragonWingAnimator>().LastOrDefault();
        m_NeckAnimator = GetAllBelow<ColorDragonHeadSmallAnimator>().LastOrDefault();
        m_TailAnimator = GetAllBelow<ColorDragonTailAnimator>().LastOrDefault();

        // A loaded dragon is given its state before it has any parts to show it.
        SetMainAnimation(m_LastAnimationName);
    }

    public override void SetMainAnimation(string animation)
    {
        if (string.IsNullOrEmpty(animation))
        {
            return;
        }

        m_LastAnimationName = animation;
        RunChildsObjectScope<ColorDragonSmallAnimator>(part => part.Play(animation));
        var flies = animation == CharacterAnimations.Fly;
        (m_BottomSenceTarget, m_WingSenceTarget) = flies ? (0, 1) : (1, 0);
        if (flies)
        {
            SetFlySpeed(0);
        }

        m_RotationTarget = animation switch
        {
            DragonClips.Lay => Tilt,
            CharacterAnimations.Fly or DragonClips.Sit => -Tilt,
            _ => 0,
        };
    }

    /// <summary>Wings, neck and tail swing in one rhythm; 0 is hovering.</summary>
    public void SetFlySpeed(float s)
    {
        if (m_WingAnimator?.SetFlySpeed(WingGain * s + 1) is { } beat)
        {
            m_NeckAnimator?.SetFlyLength(beat);
            m_TailAnimator?.SetFlyLength(beat);
        }
    }

    public override void OnLateFrame()
    {
        m_BottomSence = Maths.MoveTowards(m_BottomSence, m_BottomSenceTarget, BottomBlendPerSecond * Clock.Delta);
        m_WingSence = Maths.MoveTowards(m_WingSence, m_WingSenceTarget, WingBlendPerSecond * Clock.Delta);
        var onLegs = (m_InitialBottomDif - Between(m_Bottom1, m_Bottom2)) * m_BottomSence;
        var onWings = (m_InitialWingDif - Between(m_Wing1, m_Wing2)) * m_WingSence;
        m_Body.LocalPosition = new(onLegs.X, onLegs.Y + onWings.Y, 0);
        m_Rotation = Maths.MoveTowards(m_Rotation, m_RotationTarget, TiltPerSecond * Clock.Delta);
        m_Body.LocalAngles = new(0, 0, m_Dragger?.GetFlip() == true ? -m_Rotation : m_Rotation);
    }

    /// <summary>Measured at the dragon's own size, so that it does not sink on its legs when it is shrunk.</summary>
    private Vec2 Between(Node? from, Node? to) =>
        from == null || to == null ? Vec2.Zero : m_Body.Parent!.VectorToLocal(to.Position - from.Position).XY;
}

/// <summary>Beats a dragon's wings, which set the rhythm of its flight.</summary>
public class ColorDragonWingAnimator : ColorDragonSmallAnimator
{
    public override void Play(string name) => base.Play(SittingAs(CharacterAnimations.Idle, name));

    /// <returns>The seconds of one beat.</returns>
    public float SetFlySpeed(float speed)
    {
        FlyClip?.Speed = speed;
        return GetFlyAnimationLength() / speed;
    }

    public float GetFlyAnimationLength() => Player.LengthOf(CharacterAnimations.Fly);
}

/// <summary>Moves a dragon's neck and head.</summary>
public class ColorDragonHeadSmallAnimator : ColorDragonSmallAnimator
{
    public void SetFlyLength(float seconds) => FitFlyClip(seconds);
}

/// <summary>Swings a dragon's tail, a little out of step with its wings.</summary>
public class ColorDragonTailAnimator : ColorDragonSmallAnimator
{
    private const float Phase = 0.15f;

    public override void Play(string name)
    {
        name = SittingAs(CharacterAnimations.Idle, name);
        if (name != m_Animation)
        {
            base.Play(name);
            FlyClip?.NormalizedTime = Phase;
        }
    }

    public void SetFlyLength(float seconds) => FitFlyClip(seconds);
}
