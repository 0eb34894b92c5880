/*
 * Turns the finger's movement between calls into a smoothed two-axis drag power and hands it to
 * the character's animator. ActionDown clears the samples and the power, ActionStay adds one
 * sample per axis and moves the power towards their averages, and ActionUp sends a fixed falling
 * power. The remembered finger position links one ActionStay to the next, and Displace shifts it
 * when the view moves.
 */
namespace Marrowvale.Game.Characters;

/// <summary>Turns the finger's speed into the swing of a character's body.</summary>
public class CharacterDragger : ObjectDragger
{
    private const float PowerPerUnit = 4;
    private const float MostPower = 1.5f;
    private const int Samples = 5;
    private const float CalmPower = 0.2f;
    private const float SwingPerSecond = 4;
    private const float SettlePerSecond = 5;

    private static readonly Vec2 FallingPower = new(0, -0.3f);

    public bool m_SelfRelease;

    private readonly List<float> m_HorizontalValues = [];
    private readonly List<float> m_VertivalValues = [];
    private Vec2 m_LastPosition;
    private Vec2 m_AnimationDragPower;

    public override void Init()
    {
        base.Init();
        ForgetSpeeds();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        StopAllRoutines();
        ForgetSpeeds();
        m_AnimationDragPower = Vec2.Zero;
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        var finger = mousePosition.XY;
        // A remembered position of exactly zero counts as none, so the first sample gives no pull
        // instead of a jump from the origin. Otherwise a move of 0.1 gives a pull of 0.4, and from
        // 0.375 on AddDragSpeed caps it at 1.5.
        var pull = m_LastPosition == Vec2.Zero ? Vec2.Zero : (finger - m_LastPosition) * PowerPerUnit;
        m_LastPosition = finger;
        var sideways = GetAll<FlipObjectDragger>().Any(dragger => dragger.m_Flip) ? pull.X : -pull.X;
        AddDragSpeed(sideways, m_HorizontalValues);
        AddDragSpeed(pull.Y, m_VertivalValues);

        // Below a pull of 0.2, which is a finger move under 0.05, the sideways power follows its
        // average at 5 per second instead of 4.
        var rate = MathF.Abs(sideways) < CalmPower ? SettlePerSecond : SwingPerSecond;
        m_AnimationDragPower = new Vec2(
            Maths.MoveTowards(m_AnimationDragPower.X, GetAvarageDragPower(m_HorizontalValues), rate * Clock.Delta),
            Maths.MoveTowards(
                m_AnimationDragPower.Y,
                GetAvarageDragPower(m_VertivalValues),
                SwingPerSecond * Clock.Delta
            )
        );
        Run<CharacterAnimatorBase>(animator => animator.SetDragPower(m_AnimationDragPower));
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Run<CharacterAnimatorBase>(animator => animator.SetDragPower(FallingPower));
    }

    /// <summary>
    /// Shifting the remembered position by the same amount keeps the shift out of the next pull.
    /// </summary>
    public void Displace(Vec2 d) => m_LastPosition += d;

    public static void AddDragSpeed(float value, List<float> list)
    {
        if (list.Count >= Samples)
        {
            list.RemoveAt(0);
        }

        list.Add(Maths.Clamp(value, -MostPower, MostPower));
    }

    public static float GetAvarageDragPower(List<float> list) => list.Count == 0 ? 0 : list.Average();

    /// <summary>
    /// Overwrites the samples but keeps their count: after five zeros, a first new sample of 1.5
    /// raises the average only to 0.3.
    /// </summary>
    public static void FillDragSpeed(float value, List<float> list)
    {
        for (var i = 0; i < list.Count; i++)
        {
            list[i] = value;
        }
    }

    private void ForgetSpeeds()
    {
        FillDragSpeed(0, m_HorizontalValues);
        FillDragSpeed(0, m_VertivalValues);
    }
}

/// <summary>The base of the parts that make a creature react to the way it is dragged.</summary>
public class ObjectDragger : InteractableObject
{
    public virtual float GetSelectionWidth() => Get<CharacterBase>()?.Parameters?.m_WidthInGUI ?? 0;

    public virtual Vec3 GetSelectionPositionDecenter() => Get<CharacterBase>()?.GetSelectionCenter() ?? Vec3.Zero;
}

/// <summary>A dragger for a creature that has no parameter asset to tell its width.</summary>
public class NoParametersObjectDragger : ObjectDragger
{
    public float m_Width;

    public override float GetSelectionWidth() => m_Width;
}
