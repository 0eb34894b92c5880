namespace Tumbocraft.Services.Utils;

/// <summary>How far a request has come. One that waits for another try is back at the start.</summary>
public enum ServerRequestState
{
    Initial = 0,
    Completed = 1,
    Error = 2,
}

/// <summary>How often and how soon a failed request is tried again.</summary>
public static class ServerRequestConstant
{
    public const int DefaultTries = 4;
    public const int defaultRetryWait = 3;
}

/// <summary>One exchange with a server, and the tries it has left.</summary>
public class ServerRequest
{
    public WebCall? Www;
    public byte[]? Data;
    public ServerRequestState State;

    /// <summary>The tries that may follow a failed one.</summary>
    public int Tries = ServerRequestConstant.DefaultTries;

    /// <summary>In seconds.</summary>
    public int RetryWait = ServerRequestConstant.defaultRetryWait;

    /// <summary>Whether to take the body of an exchange that reports an error.</summary>
    public virtual bool HandleError() => false;

    public virtual void SetData(byte[]? bytes) =>
        Data = bytes is { Length: > 0 } ? bytes : throw new InvalidDataException("Empty data received");

    public byte[]? GetData() => Data;

    /// <summary>Makes sense of the body, and throws if it cannot.</summary>
    public virtual void Completed() { }

    /// <summary>Starts the exchange; false if there was no need for one.</summary>
    public virtual bool Run() => true;

    public virtual void Reset()
    {
        Data = null;
        State = ServerRequestState.Initial;
    }
}
