/*
 * Moves one figure along a track by the distance it has covered. Init must run before the first
 * frame, as OnFrame asks the source for speed, position, view and vertical scale; OnFrame then
 * hands the results to the virtual Pass methods, which a subclass can redirect to another node.
 * The group counts the runner from Init until MoveEnd, and starts no new troop while one is left.
 */
namespace Marrowvale.Game.Props;

/// <summary>A little figure that pops up at the start of its track, runs along it, and shrinks away at the end.</summary>
public class TrackRunner : AdvancedBehaviour_Old
{
    private const float PaceFactor = 3;
    private const float UnitsPerPace = 0.5f;
    private const float DegreesPerSecond = 120;
    private const float RampLength = 0.25f;

    protected TrackRunners m_Runners = null!;

    private TrackRunnersSourceBase m_Source = null!;
    private float m_Position;
    private float m_Length;
    private float m_Angle;
    private float m_Delay;
    private float m_Speed;
    private bool m_Directing;
    private SoundType m_Sound;
    private bool m_Moving;
    private bool m_SecondFrame;

    /// <summary>
    /// Grows from 0 to 1 over the first 0.25 units and shrinks over the last 0.25: on a track of
    /// length 4, positions 0.1 and 3.9 both give 0.4. A waiting runner stands at 0 and so has no
    /// size.
    /// </summary>
    private float Size =>
        Maths.Clamp01((m_Position > m_Length - RampLength ? m_Length - m_Position : m_Position) / RampLength);

    public virtual void Init(
        TrackRunners group,
        TrackRunnersSourceBase source,
        float delay,
        float speed,
        bool directing,
        SoundType sound
    )
    {
        m_Runners = group;
        m_Source = source;
        m_Length = source.GetLength();
        m_Delay = delay;
        m_Speed = speed;
        m_Directing = directing;
        m_Sound = sound;
        group.Register(this);
    }

    public override void OnFrame()
    {
        Advance(m_Speed * PaceFactor * m_Source.GetSpeed());
        if (m_Position >= m_Length)
        {
            MoveEnd();
            return;
        }

        if (!m_Moving)
        {
            MoveStart();
            m_Moving = true;
        }

        var place = m_Source.GetPositionAndOrentation(m_Position, out var direction, out var view, out var scaleY);
        if (m_Directing)
        {
            TurnTo(direction.Normalized);
        }

        PassPosition(place);
        PassScale(new(Size, scaleY * Size, 1));
        PassOrentation(view);
        m_SecondFrame = true;
    }

    public virtual void MoveStart() { }

    public virtual void MoveEnd()
    {
        m_Runners.Unregister(this);
        Squeak();
        SceneObjectHelper.SafeDestroyObject(Node);
    }

    public virtual void PassRotation(Vec3 angles) => Node.LocalAngles = angles;

    public virtual void PassScale(Vec3 scale) => Node.LocalScale = scale;

    public virtual void PassPosition(Vec3 position) => Node.Position = position;

    public virtual void PassOrentation(int view) => RunChilds<TrackRunnerView>(views => views.SetView(view));

    private void Advance(float pace)
    {
        if (m_Delay <= 0)
        {
            // With both speeds at 1 the pace is 3, which makes 1.5 units a second. The delay
            // branch does not move the runner, so it sets off the frame after its delay runs out.
            m_Position += pace * UnitsPerPace * Clock.Delta;
        }
        else if ((m_Delay -= Clock.Delta) <= 0)
        {
            Squeak();
        }

        if (m_Directing)
        {
            RunChilds<ClipPlayer>(player => player.DefaultPlayback?.Speed = pace);
        }
    }

    private void TurnTo(Vec2 direction)
    {
        var heading = MathF.Atan2(direction.Y, direction.X) * Maths.Rad2Deg;
        // The first turn snaps to the track; later ones are limited, so a bend of 90 degrees takes
        // 0.75 seconds.
        m_Angle = m_SecondFrame ? Maths.MoveTowardsAngle(m_Angle, heading, DegreesPerSecond * Clock.Delta) : heading;
        PassRotation(new(0, 0, m_Angle));
    }

    private void Squeak() => (Node.Parent ?? Node).PlaySound(m_Sound, 0, new AudioPitch(Rng.Range(1.8f, 2.3f)));
}

/// <summary>Shows one of a runner's pictures, such as running or leaping.</summary>
public class TrackRunnerView : AdvancedBehaviour_Old
{
    public Node[] m_Views = [];

    public void SetView(int index)
    {
        // An index beyond the array hides every picture.
        foreach (var (i, view) in m_Views.Index())
        {
            view.SetActive(i == index);
        }
    }
}

/// <summary>Makes each runner a size of its own.</summary>
public class RandomRunnerScale : AdvancedBehaviour_Old
{
    /// <summary>The least and the greatest scale.</summary>
    public Vec2 m_SizeRange = Vec2.One;

    /// <summary>
    /// Belongs on a node below the runner's, since TrackRunner writes its own node's scale in each
    /// frame of the run and would overwrite this.
    /// </summary>
    public override void OnFirstFrame() => Node.LocalScale = Vec3.One * Rng.Range(m_SizeRange.X, m_SizeRange.Y);
}
