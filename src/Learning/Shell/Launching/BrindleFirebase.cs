/*
 * Collects the parts of an installation link into dynamicLinkData, a set of event parameters held
 * in memory. OnDynamicLink starts a routine that reads fullurl and nameValue, so both have to be
 * filled before its first one-second wait ends. The routine adds the link's named values and four
 * pieces of its text, then has SendDynamicLinkData stamp the set with the session.
 */
using System.Collections.Specialized;
using System.Web;

namespace Marrowvale.Learning.Shell;

/// <summary>Gathers what the link that led to an installation said. None of it leaves the device.</summary>
public sealed class BrindleFirebase : Component
{
    public static BrindleFirebase instance = null!;

    public bool firebaseInitialized;
    public string fullurl = "";

    [Transient]
    public NameValueCollection nameValue = [];
    public EventParameters dynamicLinkData = [];

    /// <summary>
    /// A value without a name has a null key, which OfType drops. Repeated names arrive as one
    /// entry joined by a comma: "a=1&amp;a=2" gives "1,2".
    /// </summary>
    public static Dictionary<string, string?> ToDictionary(NameValueCollection values) =>
        values.AllKeys.OfType<string>().ToDictionary(name => name, name => values[name]);

    public static string DecodedURL(string url) => HttpUtility.UrlDecode(url);

    public static NameValueCollection GetNameValue(string query) => HttpUtility.ParseQueryString(query);

    public override void OnCreate() => instance = instance.OrNull() ?? this;

    public void InitializeFirebase() => firebaseInitialized = true;

    public void OnDynamicLink(object? sender, EventArgs arguments) => StartRoutine(SaveDynamicLinkData());

    /// <summary>
    /// Adds an identifier to the gathered data and sends nothing. An empty set stays empty; an
    /// empty userID selects the session's identifier instead.
    /// </summary>
    public void SendDynamicLinkData(string userID)
    {
        if (dynamicLinkData.Count == 0)
        {
            EngineLog.Info("Brindle Dynamic data is null");
        }
        else if (userID == "")
        {
            dynamicLinkData[BrindleEventParameters.session_id] = Controller.sessionId;
        }
        else
        {
            dynamicLinkData[BrindleEventParameters.user_id] = userID;
        }
    }

    public void SetCrashlyticsUserID(string userID) { }

    public void SendExceptiontoFireBase(Exception exception) { }

    // The last character of an odd length falls away.
    private static string[] Halves(string text)
    {
        var half = text.Length / 2;
        return [text[..half], text.Substring(half, half)];
    }

    private IEnumerator SaveDynamicLinkData()
    {
        yield return Wait.Seconds(1);
        // Halving twice yields four pieces for a text of any length, so the indexes 0 to 3 below
        // exist. Nine characters "abcdefghi" become "ab", "cd", "ef" and "gh".
        var quarters = Halves(fullurl).SelectMany(Halves).ToArray();
        var values = ToDictionary(nameValue);

        yield return Wait.Seconds(1);
        foreach (var (name, value) in values)
        {
            // A name containing "http" is itself the address, so the name is stored and its value
            // dropped; with several such names the last one stays.
            var isAddress = name.Contains("http");
            dynamicLinkData[isAddress ? "source_url" : name] = isAddress ? name : value;
        }

        dynamicLinkData["first_quarter_url"] = quarters[0];
        dynamicLinkData["second_quarter_url"] = quarters[1];
        dynamicLinkData["third_quarter_url"] = quarters[2];
        dynamicLinkData["fourth_quarter_url"] = quarters[3];
        SendDynamicLinkData("");
    }
}
