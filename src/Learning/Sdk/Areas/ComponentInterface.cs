namespace Marrowvale.Learning.Sdk;

/// <summary>A component of the publisher's client, of which there is one of each kind for the whole run.</summary>
public abstract class ComponentInterface<T> : Component
    where T : ComponentInterface<T>, new()
{
    private static T? _instance;

    /// <summary>The one component of this kind; null until the learning shell has created it.</summary>
    public static T GetInstance => _instance == null ? null! : _instance;

    public static void CreateInstance(Component caller)
    {
        if (_instance == null)
        {
            _instance = caller.Node.Add<T>();
        }
    }

    /// <summary>Whether the platform sees a network. No server is asked.</summary>
    public static bool CheckConnection() => Network.IsReachable;
}
