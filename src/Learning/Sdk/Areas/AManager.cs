using Brindle.Core.JsonTools;

namespace Marrowvale.Learning.Sdk;

/// <summary>The one object that builds the requests of an area of the publisher's services.</summary>
public abstract class AManager<T>
    where T : AManager<T>, new()
{
    private static T? _instance;

    protected readonly JsonHelper helper = new();

    public static T Instance => LazyInitializer.EnsureInitialized(ref _instance, () => new T());

    /// <summary>
    /// Starts a legacy request: to the address when one is given, else to the action under the legacy base.
    /// </summary>
    public WebCall ExecuteRequest(string action, JsonTable requestbody, string? url, bool post) =>
        Backend.Query(string.IsNullOrEmpty(url) ? $"{Backend.BrindleBackendAddress}/{action}" : url, requestbody, post);

    /// <summary>Finds nothing: records live on the services, not on the device.</summary>
    public ADbObject? Get(string id) => null;

    /// <summary>Keeps nothing: records live on the services, not on the device.</summary>
    public void Save(ADbObject item, bool updateexisting) { }

    protected static string Versioned(string path) => SetupManager.Instance.GetBaseUrl + path;

    protected static string Escape(string? value) => Endpoint.Escape(value);

    protected WebCall LegacyGet(string action) => ExecuteRequest(action, [], url: null, post: false);

    protected WebCall LegacyPost(string action, JsonTable body) => ExecuteRequest(action, body, url: null, post: true);
}
