/*
 * Logs touches and viewed zones as analytics events, and keeps a user id and the play time in the
 * stored settings. The manager is built up by inheritance: the lowest class owns the stored
 * values, and its focus and quit hooks call the virtual DispatchAll, which the top class extends
 * to send the touch batch as well. Touches gather in the container until a batch is full or
 * DispatchAll runs. The zone watcher is a component of its own that looks at the view every few
 * physics steps and reports changes through the manager's Instance.
 */
using Tumbocraft.Services.Bindings;

namespace Marrowvale.Game.Runtime;

/// <summary>The game's analytics manager, which also counts touches and sends them in batches.</summary>
public class AnalyticsManagerQOX : AnalyticsManagerTimeZones
{
    private const int LargestBatch = 100;

    public static AnalyticsManagerQOX Instance = null!;

    private readonly AnalyticsManagerContainer m_Objects = new();

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void DispatchAll()
    {
        base.DispatchAll();
        DispatchObjects();
    }

    /// <summary>
    /// Each touch goes out twice: at once under its raw name, and later as part of a count under
    /// the fixed name.
    /// </summary>
    public void objLogEvent(string name, bool isCharacter)
    {
        Analytics.instance.LogEvent("ObjectTouch", Analytics.Parameter.Create("ObjectName", name));
        m_Objects.Add(FixName(name), isCharacter);
        // The count is of touches, not names, so the 101st touch sends the batch.
        if (m_Objects.GetCount() > LargestBatch)
        {
            DispatchObjects();
        }
    }

    public void DispatchObjects()
    {
        foreach (var (name, touches) in m_Objects.GetDictionary())
        {
            // Three touches on an object named "Red Ball" become Object_touch with Ot_RedBall = 3.
            var (eventName, prefix) = touches.Character ? ("Character_touch", "Ct_") : ("Object_touch", "Ot_");
            Analytics.instance.LogEvent(eventName, Analytics.Parameter.Create(prefix + name, touches.Count));
        }

        m_Objects.Clear();
    }
}

/// <summary>Keeps an anonymous user id and the total play time on the device.</summary>
public class AnalyticsManagerUserInitialization : AdvancedBehaviour_Old
{
    private const string UserIdKey = "UserId";
    private const string PlayTimeKey = "PlayTime";
    private const string IdCharacters = "qwertyuiopasdfghjklzxcvbnm123456789";
    private const int IdLength = 30;
    /// <summary>
    /// Paired with Plain by position, so both strings need the same length and order.
    /// </summary>
    private const string Accented = "ąčęėįšųūžĄČĘĖĮŠŲŪŽ";
    private const string Plain = "aceeisuuzACEEISUUZ";
    private const int LongestName = 99;

    /// <summary>Whether the user id is made sure of at the first physics step.</summary>
    public bool m_MustStart;

    private float m_Time;

    // Until the stored time has been read, storing the count would wipe it.
    private bool _collecting;

    public static string GenerateRandomString(int count) =>
        string.Concat(Enumerable.Range(0, count).Select(_ => IdCharacters[Rng.Range(0, IdCharacters.Length)]));

    /// <summary>A name that is safe as the name of a parameter.</summary>
    public static string FixName(string name) =>
        string.Concat(
            name.Where(letter => letter != ' ')
                .Select(letter => Accented.IndexOf(letter) is >= 0 and var i ? Plain[i] : letter)
                .Take(LongestName)
        );

    public override void OnFirstFrame()
    {
        _collecting = App.Instance.Services;
        if (_collecting)
        {
            m_Time = StoredSettings.Game.GetFloat(PlayTimeKey);
        }
    }

    public override void OnPhysicsStep()
    {
        if (!_collecting)
        {
            return;
        }

        m_Time += Clock.PhysicsDelta;
        if (m_MustStart)
        {
            StartCollection();
            m_MustStart = false;
        }
    }

    /// <summary>
    /// Runs on gaining focus as well as on losing it.
    /// </summary>
    public override void OnFocus(bool focused) => DispatchIfCollecting();

    public override void OnQuit() => DispatchIfCollecting();

    public virtual void StartCollection()
    {
        if (StoredSettings.Game.GetText(UserIdKey) == "")
        {
            StoredSettings.Game.SetText(UserIdKey, "User_" + GenerateRandomString(IdLength));
            StoredSettings.Game.Save();
        }
    }

    public virtual void DispatchAll() => SavePlayTime();

    public void SavePlayTime()
    {
        // Writes the total and not an increment, as m_Time started from the stored value: 100
        // seconds stored and 20 played give 120.
        StoredSettings.Game.SetFloat(PlayTimeKey, m_Time);
        StoredSettings.Game.Save();
    }

    private void DispatchIfCollecting()
    {
        if (_collecting)
        {
            DispatchAll();
        }
    }
}

/// <summary>Reports which part of an island is looked at. Time by zone is not collected.</summary>
public class AnalyticsManagerTimeZones : AnalyticsManagerUserInitialization
{
    protected readonly Dictionary<string, float> m_ZoneTimes = [];

    public void SetScreen(string zone) =>
        Analytics.instance.LogEvent("screen_view", Analytics.Parameter.Create("GamePlay", zone));

    public void AddScreen(string zone, float seconds) { }

    public void DispatchGamePlayZones() { }
}

/// <summary>Touches by name since the last batch was sent.</summary>
public class AnalyticsManagerContainer
{
    private readonly OrderedDictionary<string, AnalyticsManagerContainerData> m_Dic = [];
    private int m_Count;

    /// <summary>Counts one touch, and gives the name's count.</summary>
    public int Add(string name, bool isCharacter)
    {
        m_Count++;
        // A new name starts from the default count of 0 and so gets 1. The latest touch decides
        // whether the name counts as a character.
        m_Dic[name] = new(m_Dic.GetValueOrDefault(name).Count + 1, isCharacter);
        return m_Dic[name].Count;
    }

    public int GetCount() => m_Count;

    /// <summary>
    /// A live view, not a copy: read it before Clear, as DispatchObjects does.
    /// </summary>
    public IReadOnlyDictionary<string, AnalyticsManagerContainerData> GetDictionary() => m_Dic;

    public void Clear()
    {
        m_Dic.Clear();
        m_Count = 0;
    }

    /// <summary>The touches of one name.</summary>
    public readonly record struct AnalyticsManagerContainerData(int Count, bool Character);
}

/// <summary>Notices when the middle of the view moves into another zone of the island.</summary>
public class AnalyticsScreenZonesManager : AdvancedBehaviour_Old
{
    public const string ANALYTICS_ZONES = "AnalyticsZones";

    private const string NoZone = "None";
    private const int StepsBetweenLooks = 10;

    public static AnalyticsScreenZonesManager Instance = null!;

    public Camera? m_Camera;
    public int m_LayerMask;

    private int m_Iterations;
    private string m_LastZone = "";

    public AnalyticsScreenZonesManager() => InstanceStart(ref Instance);

    public float m_LastTime { get; private set; }

    private static bool IsWanted => RemoteConfig.instance.GetBoolUnreliable(ANALYTICS_ZONES);

    public override void OnFirstFrame() => m_LastTime = Clock.RealTime;

    public override void OnPhysicsStep()
    {
        if (!GameLoop.IsFocused || !IsWanted)
        {
            return;
        }

        // The counter comes first in the condition, so it moves on even when there is no usable
        // camera or world; looks fall on steps 1, 11, 21 and so on, and a missed one waits ten
        // steps.
        if (
            m_Iterations++ % StepsBetweenLooks == 0
            && m_Camera.OrNull() is { Enabled: true } camera
            && World.Instance != null
        )
        {
            // Only the origin comes from the camera; the ray itself runs straight along Forward,
            // however the camera is turned.
            var ray = new Ray(camera.RayThrough(Screen.Center).Origin, Vec3.Forward);
            var zone = ColliderQuery.Pick(ray, m_LayerMask)?.Get<GamePlayZone>()?.Name ?? NoZone;
            AnalyticsManagerQOX.Instance.OrNull()?.AddScreen(zone, StepsBetweenLooks * Clock.PhysicsDelta);
            Report(zone);
        }
    }

    public override void OnTearDown()
    {
        if (IsWanted)
        {
            // Marks the end of the last zone, while the island is being left.
            Report(NoZone);
        }

        InstanceStop(ref Instance);
    }

    private void Report(string zone)
    {
        // Only a change is sent: looks at A, A, B give two events.
        if (zone != m_LastZone)
        {
            AnalyticsManagerQOX.Instance.OrNull()?.SetScreen(zone);
            m_LastZone = zone;
        }
    }
}

/// <summary>Marks a collider as a part of an island, named after its node.</summary>
public class GamePlayZone : Component;
