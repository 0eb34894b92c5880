/*
 * Limits how often the game asks for a rating, using counters, a day and two flags kept in the
 * stored settings. OnCreate counts the session; DoRate checks CanShowRate, records the asking and
 * then runs the rate action, directly or behind KidLock as the remote configuration says. The
 * action logs an attempt and, on the Android path, calls the AndroidReviewRoutine on the same
 * node, whose status OnFrame brings back to idle.
 */
using System.Globalization;
using Tumbocraft.Services.Bindings;

namespace Marrowvale.Game.WorldMap;

/// <summary>Decides whether the game may ask for a rating, and remembers how often it has.</summary>
public class RateAndReviewManager : AdvancedBehaviour_Old
{
    private const string SessionCountKey = "Rate_SessionCount";
    private const string ShowedDayKey = "Rate_ShowedDay";
    private const string ShowCountKey = "Rate_ShowCount";
    private const string RatedKey = "Rate_Rated";
    private const string NeverShowKey = "Rate_NeverShow";
    /// <summary>
    /// Used for writing and reading alike, with the invariant culture, so a change of the device's
    /// language does not make the stored day unreadable.
    /// </summary>
    private const string DayFormat = "yyyy-MM-dd";
    private const int MostShows = 4;

    public static RateAndReviewManager Instance = null!;

    /// <summary>The seconds that the first session is left in peace.</summary>
    public float m_TimeWhenShowRate = 600;

    private ActionDelegate m_RateAction = null!;

    private static SettingsStore Settings => StoredSettings.Game;

    /// <summary>
    /// Lives in the settings, not in memory: each assignment is saved at once, so the count carries
    /// over to the next start.
    /// </summary>
    private static int m_SessionCount
    {
        get => Settings.GetInt(SessionCountKey);
        set => Store(SessionCountKey, value);
    }

    private static int m_ShowCount
    {
        get => Settings.GetInt(ShowCountKey);
        set => Store(ShowCountKey, value);
    }

    private static DateTime m_ShowedDay
    {
        get
        {
            var text = Settings.GetText(ShowedDayKey);
            var known = DateTime.TryParseExact(text, DayFormat, CultureInfo.InvariantCulture, default, out var stored);
            // Missing or unreadable text counts as the earliest possible date instead of failing.
            var day = known ? stored : DateTime.MinValue;
            EngineLog.Info("Get value " + day.ToString(CultureInfo.InvariantCulture));
            return day;
        }
        set
        {
            Settings.SetText(ShowedDayKey, value.ToString(DayFormat, CultureInfo.InvariantCulture));
            Settings.Save();
        }
    }

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        // Reads, adds one and saves, so each creation of this component counts as a session.
        m_SessionCount++;
        m_RateAction = AndroidRate;
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>
    /// Replaces the default of 600 seconds with the remote value, so CanShowRate uses the default
    /// until this has been called.
    /// </summary>
    public void Initialize() => m_TimeWhenShowRate = RemoteConfig.instance.GetIntUnreliable("ReviewTime");

    public int GetSessionCount() => m_SessionCount;

    public void SetRated() => Settings.SetInt(RatedKey, 1);

    public void SetNeverShow() => Settings.SetInt(NeverShowKey, 1);

    /// <summary>
    /// Every condition must hold. In the first Android session the time counts too: with a limit of
    /// 600, second 599 is refused and second 600 passes, while from the second session on it is not
    /// looked at. Show counts 0 to 3 pass and 4 is refused.
    /// </summary>
    public bool CanShowRate() =>
        m_ShowedDay.Day != Clock.Now.Day
        && Settings.GetInt(NeverShowKey) != 1
        && Settings.GetInt(RatedKey) != 1
        && !(Device.IsAndroid && m_SessionCount <= 1 && Clock.RealTime < m_TimeWhenShowRate)
        && m_ShowCount < MostShows;

    public void DoRate()
    {
        if (!CanShowRate())
        {
            return;
        }

        // Day and count are stored before the gate opens, so an asking uses up one of the four
        // even if the gate is closed unanswered.
        m_ShowedDay = Clock.Now;
        m_ShowCount++;
        if (RemoteConfig.instance.GetBoolUnreliable("ReviewKidlock"))
        {
            // The two delegate types differ, so the action is handed over through its Invoke
            // method.
            KidLock.Guard(m_RateAction.Invoke);
        }
        else
        {
            m_RateAction();
        }
    }

    /// <summary>
    /// Reuses a routine already on the node, so repeated attempts do not pile up components.
    /// </summary>
    public void AndroidRate() => Attempt(Node.GetOrAdd<AndroidReviewRoutine>());

    public void IOSRate() => Attempt(null);

    /// <summary>
    /// A null review skips the routine and still logs the event, which is how IOSRate uses it.
    /// </summary>
    private static void Attempt(AndroidReviewRoutine? review)
    {
        Log.Info($"Rate Attempt {m_SessionCount}");
        review?.TryReview();
        Analytics.instance.LogEvent("Rate_Attempt", Analytics.Parameter.Create("SessionCount", m_SessionCount));
    }

    private static void Store(string key, int value)
    {
        Settings.SetInt(key, value);
        Settings.Save();
    }
}

/// <summary>How far a request for a store review has come.</summary>
public enum ReviewStatus
{
    Idle = 0,
    Requesting = 1,
    Failed = 2,
    Showed = 3,
    Finished = 4,
}

/// <summary>The frame of the store's in-app review, with a time limit. It asks no store for anything.</summary>
public class AndroidReviewRoutine : Component
{
    private const float LongestRequest = 3;

    public float m_ReviewRequestTime;
    public ReviewStatus m_ReviewStatus;

    public void TryReview()
    {
        StopAllRoutines();
        EngineLog.Info("Try review");
    }

    public override void OnFrame()
    {
        // The limit is exclusive: a request made at 10 is still waiting at 13 and fails just after
        // it.
        if (m_ReviewStatus == ReviewStatus.Requesting && Clock.Time - m_ReviewRequestTime > LongestRequest)
        {
            EngineLog.Info("too long request");
            m_ReviewStatus = ReviewStatus.Failed;
        }

        // Comes after the time check, so a request that runs out of time is idle again within the
        // same frame. Showed is left as it is.
        if (m_ReviewStatus is ReviewStatus.Finished or ReviewStatus.Failed)
        {
            m_ReviewStatus = ReviewStatus.Idle;
        }
    }
}

/// <summary>The parts of a panel that asks for a rating.</summary>
public class RateAndReview : Component
{
    public string m_RateAndroidURL = StudioLinks.StorePage;
    /// <summary>
    /// May be null, unlike the parts below, so it needs a check before use.
    /// </summary>
    public TweenTextColor? m_Fader;
    public Node m_Panel = null!;
    public UiButton m_YesButton = null!;
    public UiButton m_NoButton = null!;
    public UiButton m_NeverButton = null!;
    public UiLabel m_DynamicText = null!;
}
