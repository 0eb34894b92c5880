namespace Marrowvale.Harness;

/// <summary>A world's network: it records every call, answers scripted ones itself and lets others reach loopback only.</summary>
public sealed class TestNetwork : IWebTransport
{
    private readonly Lock _gate = new();
    private readonly List<(string UrlPart, Func<WebCall, WebAnswer> Answer)> _scripts = [];
    private readonly List<Task> _underWay = [];
    private readonly List<(double Until, WebAnswer Result, TaskCompletionSource<WebAnswer> Answer)> _late = [];

    /// <summary>For a script to answer with: nothing comes until the call's time-out has passed in game time.</summary>
    public static WebAnswer Silence { get; } = WebAnswer.Failed("The server did not answer in time.");

    public List<WebCall> Calls { get; } = [];

    /// <summary>While true, time stands still for real servers: every answer comes in the frame after its call.</summary>
    public bool HoldsFrames { get; set; } = true;

    /// <summary>How many seconds of game time a scripted answer takes.</summary>
    public float ScriptDelay { get; set; }

    /// <summary>Answers the calls whose address holds <paramref name="urlPart" />. The latest script wins.</summary>
    public void Answer(string urlPart, Func<WebCall, WebAnswer> answer) => _scripts.Insert(0, (urlPart, answer));

    /// <inheritdoc cref="Answer(string, Func{WebCall, WebAnswer})" />
    public void Answer(string urlPart, string text, int status = 200) =>
        Answer(urlPart, _ => new WebAnswer(status, text));

    /// <summary>Lets such calls go out again.</summary>
    public void Forget(string urlPart) => _scripts.RemoveAll(script => script.UrlPart == urlPart);

    Task<WebAnswer> IWebTransport.SendAsync(WebCall call, Uri address)
    {
        lock (_gate)
        {
            Calls.Add(call);
            var script = _scripts.Find(script => call.Url.Contains(script.UrlPart)).Answer;
            if (script != null || !address.IsLoopback)
            {
                var scripted = script?.Invoke(call) ?? WebAnswer.Failed("Tests stay on this machine.");
                return After(ReferenceEquals(scripted, Silence) ? call.Timeout.TotalSeconds : ScriptDelay, scripted);
            }
            var answer = new HttpTransport().SendAsync(call, address);
            _underWay.Add(answer);
            return answer;
        }
    }

    private Task<WebAnswer> After(double seconds, WebAnswer answer)
    {
        if (seconds == 0)
        {
            return Task.FromResult(answer);
        }
        _late.Add((Clock.ExactRealTime + seconds, answer, new()));
        return _late[^1].Answer.Task;
    }

    internal void BeforeFrame()
    {
        lock (_gate)
        {
            _late.RemoveAll(call => call.Until <= Clock.ExactRealTime && call.Answer.TrySetResult(call.Result));
            if (HoldsFrames && _underWay.Count > 0)
            {
                Task.WaitAll(_underWay);
                _underWay.Clear();
            }
        }
    }
}
