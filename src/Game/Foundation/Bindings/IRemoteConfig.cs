namespace Tumbocraft.Services.Bindings;

/// <summary>Settings by key that a server might change. A value that cannot be given is its type's default.</summary>
public interface IRemoteConfig
{
    string GetStringUnreliable(string key);

    bool GetBoolUnreliable(string key);

    int GetIntUnreliable(string key);
}
