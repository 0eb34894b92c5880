namespace Marrowvale.Game.Runtime;

/// <summary>Keeps an anonymous user id and the total play time on the device.</summary>
public class AnalyticsManagerUserInitialization : AdvancedBehaviour_Old
{
    private const string UserIdKey = "UserId";
    private const string PlayTimeKey = "PlayTime";
    private const string IdCharacters = "qwertyuiopasdfghjklzxcvbnm123456789";
    private const int IdLength = 30;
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
