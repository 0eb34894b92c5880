/*
 * Spawns a hint template, grows it from almost nothing and places it at each position it is given.
 * SetPosition flips the hand to the other side of the axis node when its far end would leave the
 * screen. LateUpdate reports whether the hint lives on, and records its key once it has been
 * watched long enough. Stop only starts the shrinking; the end of that tween sets m_Destruct,
 * which makes the next LateUpdate return false.
 */
namespace Marrowvale.Game.Props;

/// <summary>One pointing hand, which follows its target and changes sides to stay on the screen.</summary>
public class HintEntity(Node? axis, string templateName, string? key, float scale) : TrackingManagerEntityBase
{
    public const string Folder = "Hints/";
    private const float ScaleSeconds = 0.3f;
    private const float SecondsToNotice = 0.4f;
    private const float LongestLesson = 4;
    private const float ReachRight = 1.95f;
    private const float ReachLeft = -1.6f;

    private static readonly Vec3 Unseen = Vec3.One * 0.001f;

    private readonly Node? m_DynamicObject = axis;
    private readonly string m_TemplateName = templateName;
    private readonly string? m_Key = key;
    private readonly float m_Scale = scale;
    private Node? m_Object;
    private float m_AnimationLength = 2;
    private bool m_KeyRegistered;
    private bool m_Destruct;
    private bool m_Right;

    public Node? m_AnimationTransform { get; private set; }

    public float GetLength() => m_AnimationLength;

    public Node? GetObject() => m_Object;

    public override void CreateObject()
    {
        m_Object = Catalog.Load<Template>(Folder + m_TemplateName)!.Spawn(m_Parent);
        m_Object.LocalScale = Unseen;
        ScaleTo(Vec3.One * m_Scale).Go();
        // Only the last player found counts. If it has no default clip, the length stays 2 and
        // m_AnimationTransform stays null.
        if (m_Object.GetAllBelow<ClipPlayer>() is [.., { DefaultClip: { } clip } player])
        {
            m_AnimationLength = clip.Length;
            m_AnimationTransform = player.Node;
        }
    }

    public override void SetPosition(Vec3 position)
    {
        if (m_Object == null)
        {
            return;
        }

        // The side is switched before the position is mirrored below, so the hand lands on its new
        // side in the same call. A negative X scale turns the image over.
        if (LeavesScreen(position))
        {
            m_Right = !m_Right;
            ScaleTo(new(m_Right ? -m_Scale : m_Scale, m_Scale, m_Scale)).Go();
        }

        m_Object.Position = Mirrored(position);
    }

    public override bool LateUpdate()
    {
        var alive = base.LateUpdate();
        var watched = Clock.Time - m_Time - m_Delay - SecondsToNotice;
        // A clip of 2 seconds registers the key 2.4 seconds after the delay; one of 6 is capped at
        // 4 and registers after 4.4. The flag limits this to once per hint.
        if (!m_KeyRegistered && watched > MathF.Min(m_AnimationLength, LongestLesson))
        {
            m_KeyRegistered = true;
            HintsManager.Instance.Add(m_Key);
        }

        return alive && m_Object != null && !m_Destruct;
    }

    /// <summary>It shrinks away, and then ends.</summary>
    public void Stop()
    {
        if (m_Object != null)
        {
            ScaleTo(Unseen).FinishMethod(() => m_Destruct = true).Go();
        }
    }

    public override void Destroy()
    {
        SceneObjectHelper.SafeDestroyObject(m_Object);
        m_Object = null;
    }

    private TweenAdaptive ScaleTo(Vec3 size) =>
        TweenAdaptive.Begin(m_Object!).LocalScale(size, ScaleSeconds, fastFlips: true);

    /// <summary>
    /// Reflects X across the axis node: with the axis at 5, a point at 7 goes to 3. Without an axis
    /// the point stays put.
    /// </summary>
    private Vec3 Mirrored(Vec3 point) =>
        m_Right && m_DynamicObject != null ? point with { X = 2 * m_DynamicObject.Position.X - point.X } : point;

    private bool LeavesScreen(Vec3 position)
    {
        if (CameraControll.Instance == null)
        {
            return false;
        }

        // Tests only the edge the hand currently reaches towards: past 1 on the right, below 0 on
        // the left.
        var farEnd = Mirrored(position) + Vec3.Right * (m_Right ? ReachRight : ReachLeft);
        var x = CameraControll.Instance.WorldToViewportPoint(farEnd).X;
        return m_Right ? x > 1 : x < 0;
    }
}
