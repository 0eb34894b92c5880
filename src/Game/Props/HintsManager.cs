using System.Text.Json;

namespace Marrowvale.Game.Props;

/// <summary>Shows pointing hands now and then, until the child has learnt what they teach.</summary>
public class HintsManager : TrackingManagerBase
{
    public const string SettingKey = "HintsManagerJson";
    private const float Forever = 1 << 30;

    public static HintsManager Instance = null!;

    /// <summary>A hint shows on one request in so many; at least 1.</summary>
    public int m_Interval = 3;

    /// <summary>How often it shows in all.</summary>
    public int m_MaxCount = 2;

    private HintsManagerData m_Data = new();

    public override void OnCreate()
    {
        m_Data = ReadData();
        InstanceStart(ref Instance);
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <param name="root">Where the pointer sits.</param>
    /// <param name="axis">What it is mirrored about at the edge of the screen.</param>
    /// <param name="key">An empty one is neither counted nor limited.</param>
    /// <returns>Null when it is not this hint's turn.</returns>
    public HintEntity? StartHint(Node root, Node? axis, string templateName, string? key, float delay, float scale)
    {
        if (!string.IsNullOrEmpty(key) && !MustShowKey(key))
        {
            return null;
        }

        var hint = new HintEntity(axis, templateName, key, scale);
        hint.Construct(root, Node, delay, Forever);
        StartEntity(hint);
        return hint;
    }

    /// <summary>A refusal is counted here; a showing only once it has been seen, by <see cref="Add"/>.</summary>
    public bool MustShowKey(string key)
    {
        var index = m_Data.Keys.IndexOf(key);
        if (index < 0)
        {
            Append(key);
            return true;
        }

        var request = m_Data.Counts[index] + 1;
        if (request % m_Interval == 1 && request / m_Interval < m_MaxCount)
        {
            return true;
        }

        SetCount(index, request);
        return false;
    }

    public void Add(string? key)
    {
        for (var i = 0; i < m_Data.Keys.Count; i++)
        {
            if (m_Data.Keys[i] == key)
            {
                SetCount(i, m_Data.Counts[i] + 1);
            }
        }
    }

    /// <summary>The lesson is learnt: its hint never shows again.</summary>
    public void FinalizeKey(string key) =>
        SetCount(m_Data.Keys.IndexOf(key) is >= 0 and var index ? index : Append(key), 2 * m_Interval * m_MaxCount);

    public void ClearDatabase()
    {
        m_Data = new();
        SaveData();
    }

    public void SaveData()
    {
        StoredSettings.Game.SetText(SettingKey, RecordJson.Write(m_Data));
        StoredSettings.Game.Save();
    }

    private static HintsManagerData ReadData()
    {
        try
        {
            var stored = RecordJson.Read<HintsManagerData>(StoredSettings.Game.GetText(SettingKey));

            // Lists that do not pair up say nothing about any key.
            return stored is { Keys: { } keys, Counts: { } counts } && keys.Count == counts.Count ? stored : new();
        }
        catch (JsonException)
        {
            return new();
        }
    }

    private int Append(string key)
    {
        m_Data.Keys.Add(key);
        m_Data.Counts.Add(0);
        return m_Data.Keys.Count - 1;
    }

    private void SetCount(int index, int count)
    {
        m_Data.Counts[index] = count;
        SaveData();
    }
}

/// <summary>The stored record of how often each hint was asked for: two lists side by side.</summary>
public class HintsManagerData
{
    public List<string> Keys = [];
    public List<int> Counts = [];
}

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

    private Vec3 Mirrored(Vec3 point) =>
        m_Right && m_DynamicObject != null ? point with { X = 2 * m_DynamicObject.Position.X - point.X } : point;

    private bool LeavesScreen(Vec3 position)
    {
        if (CameraControll.Instance == null)
        {
            return false;
        }

        var farEnd = Mirrored(position) + Vec3.Right * (m_Right ? ReachRight : ReachLeft);
        var x = CameraControll.Instance.WorldToViewportPoint(farEnd).X;
        return m_Right ? x > 1 : x < 0;
    }
}
