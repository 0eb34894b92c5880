/*
 * Slides a long row past a narrower window, driven by arrow buttons that call StartScroll when a
 * touch enters them and StopScroll when it leaves. The arrows only record their wish in m_Scrolls;
 * OnFrame eases a speed towards the sum of those wishes and hands each step to Displace, which
 * clamps m_Position, moves the row and starts the bounce at an end. Init has to run before any
 * displacement, because it measures both widths and the row's zero point. A save holds m_Position
 * alone: ApplyState stores it, and PostLoad then moves the row there.
 */
namespace Marrowvale.Game.Scene;

/// <summary>A cupboard whose long row scrolls past its window while an arrow is held, and bounces at either end.</summary>
public class Closet : InteractableObject
{
    private const float EaseInPerSecond = 2;
    private const float EaseOutPerSecond = 3;
    private const float BounceDistance = 0.5f;
    private const float BounceSeconds = 0.2f;

    public Node m_LeftBottom = null!;
    public Node m_RightTop = null!;

    /// <summary>The ends of the row.</summary>
    public Node m_Left = null!;
    public Node m_Right = null!;

    /// <summary>Units in each frame, at full speed.</summary>
    public float m_ScrollSpeed;
    public Node m_ScrollTransform = null!;
    public CameraClipContainer m_ClipContainer = null!;
    public int m_ClosetHidersCount = 10000;
    public Node m_HidersTransform = null!;

    private readonly HashSet<int> m_Hiders = [];
    /// <summary>
    /// Directions of the held arrows, keyed by the caller's hash so that each arrow can withdraw
    /// its own.
    /// </summary>
    private readonly Dictionary<int, float> m_Scrolls = [];
    private float m_WindowWidth;
    private float m_Width;
    private Vec3 m_ScrollTransformPosition;
    private Vec3 m_ScrollTransformLocalPosition;
    private bool m_ScrollAnimate;
    private float m_ScrollDirection;
    private float m_CurscrollDirection;
    private AudioElement? m_Audio;
    private bool m_ButtonScrollingEnabled = true;

    /// <summary>0 shows the row's start; from there it runs down to <see cref="FarEnd"/>.</summary>
    public float m_Position { get; private set; }

    /// <summary>
    /// Negative for a row longer than its window: a window of 4 and a row of 10 give -6, so
    /// m_Position runs from 0 down to -6.
    /// </summary>
    private float FarEnd => m_WindowWidth - m_Width;

    public override void Init()
    {
        m_WindowWidth = m_RightTop.Position.X - m_LeftBottom.Position.X;
        m_Width = m_Right.Position.X - m_Left.Position.X;
        // Lining the row up with the window's left edge makes this the place of m_Position 0.
        // Displace adds to the world position, the bounce to the local one.
        m_ScrollTransform.Position = m_ScrollTransformPosition = m_ScrollTransform.Position.WithX(
            m_LeftBottom.Position.X
        );
        m_ScrollTransformLocalPosition = m_ScrollTransform.LocalPosition;
        m_Audio = Node.PrepareLoop(CastleSounds.ClosetScroll);
    }

    public override void OnFrame()
    {
        if (!m_ScrollAnimate)
        {
            return;
        }
        if (m_Scrolls.Count > 0 && m_ButtonScrollingEnabled)
        {
            m_CurscrollDirection = Maths.MoveTowards(
                m_CurscrollDirection,
                m_ScrollDirection,
                EaseInPerSecond * Clock.Delta
            );
        }
        else
        {
            // At a direction of 1, full speed takes half a second to reach and a third of a second
            // to lose. Once the speed is all but gone the flag drops, and frames do nothing until
            // the next StartScroll.
            m_CurscrollDirection = Maths.MoveTowards(m_CurscrollDirection, 0, EaseOutPerSecond * Clock.Delta);
            m_ScrollAnimate = MathF.Abs(m_CurscrollDirection) >= 0.001f;
        }
        RefreshBodies();
        Displace(m_ScrollSpeed * m_CurscrollDirection);
    }

    public void StartScroll(float direction, int hash)
    {
        m_Scrolls[hash] = direction;
        m_ScrollAnimate = true;
        CalcScrollDirection();
        m_Audio?.Pause(false);
    }

    public void StopScroll(float direction, int hash)
    {
        m_Scrolls.Remove(hash);
        CalcScrollDirection();
        m_Audio?.Pause(true);
    }

    public void Displace(float displace)
    {
        var wanted = m_Position + displace;
        // Exactly one arrow must be held for a bounce, so a row that coasts after release, or
        // PostLoad's Displace(0), just stops at the end.
        if (m_Scrolls.Count == 1 && (m_ScrollDirection > 0 ? wanted > 0 : m_ScrollDirection < 0 && wanted < FarEnd))
        {
            EdgeEffect(left: m_ScrollDirection > 0);
        }
        // The outer Min wins for a row shorter than its window: FarEnd is then above 0, and the
        // row stays at 0.
        m_Position = MathF.Min(MathF.Max(wanted, FarEnd), 0);
        m_ScrollTransform.Position = m_ScrollTransformPosition + Vec3.Right * m_Position;
        m_ClipContainer.Refresh();
    }

    public void AddHider(int h, bool a)
    {
        // Being a set, it counts an id once however often it is added, and one removal takes it
        // out.
        _ = a ? m_Hiders.Add(h) : m_Hiders.Remove(h);
        m_HidersTransform.LocalScale = m_Hiders.Count < m_ClosetHidersCount ? Vec3.One : Vec3.Zero;
        m_ClipContainer.Refresh();
    }

    public void ButtonScrollingEnabled(bool b) => m_ButtonScrollingEnabled = b;

    public override StateMicroSaveData? GetState() => new FloatMicroSaveData { ValueF = m_Position };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is FloatMicroSaveData saved)
        {
            m_Position = saved.ValueF;
        }
    }

    public override void PostLoad()
    {
        // Makes the move that ApplyState left out, and clamps a saved value to the widths Init
        // measured.
        Displace(0);
        RefreshBodies();
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Hiders.Clear();
    }

    /// <summary>
    /// Opposite arrows of 1 and -1 cancel to 0, as does having none held.
    /// </summary>
    private void CalcScrollDirection() => m_ScrollDirection = m_Scrolls.Values.Sum();

    private void RefreshBodies() => RunChilds<PhysicsBody>(body => body.Refresh());

    private void EdgeEffect(bool left)
    {
        // Dropping the held arrows and the animation flag keeps OnFrame from moving the row while
        // the tween does. A finger still on the arrow has to leave and enter again to scroll.
        m_Scrolls.Clear();
        m_ScrollAnimate = false;
        m_CurscrollDirection = 0;
        m_Audio?.Pause(true);

        var rest = m_ScrollTransformLocalPosition + Vec3.Right * (left ? 0 : MathF.Min(FarEnd, 0));
        // Overshoots by BounceDistance beyond the end, then returns to rest; the bodies are
        // refreshed once the row is back.
        Slide(rest + Vec3.Right * (left ? BounceDistance : -BounceDistance), () => Slide(rest, RefreshBodies));
        Node.PlaySound(CastleSounds.DrawerClose);

        void Slide(Vec3 to, NoArgumentDelegate then) =>
            TweenAdaptive.Begin(m_ScrollTransform).LocalPosition(to, BounceSeconds).FinishMethod(then).Go();
    }
}

/// <summary>An arrow that scrolls a closet for as long as a finger rests on it.</summary>
public class ClosetButton : PushUpInsideDoubleImageButton
{
    public Closet m_Closet = null!;
    public float m_Direction;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        // The button's own hash is the key in both calls, so StopScroll removes this arrow's entry
        // and no other. If a bounce has already cleared it, the removal does nothing.
        m_Closet.StartScroll(m_Direction, GetHashCode());
        Node.PlaySound(CastleSounds.Floor3.PianoOpen);
        Node.PlaySound(PickSounds.Plastic);
    }

    public override void TouchExits(Vec3 mousePosition)
    {
        base.TouchExits(mousePosition);
        m_Closet.StopScroll(m_Direction, GetHashCode());
        Node.PlaySound(CastleSounds.Floor3.PianoClose);
    }
}
