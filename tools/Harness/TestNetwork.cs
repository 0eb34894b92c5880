namespace Marrowvale.Harness;

/// <summary>A world's network: it records every call, answers scripted ones itself and lets others reach loopback only.</summary>
public sealed class TestNetwork : IWebTransport
{
    private readonly Lock _gate = new();
    private readonly List<(string UrlPart, Func<WebCall, WebAnswer> Answer)> _scripts = [];
    private readonly List<Task> _underWay = [];

    public List<WebCall> Calls { get; } = [];

    /// <summary>While true, time stands still for real servers: every answer comes in the frame after its call.</summary>
    public bool HoldsFrames { get; set; } = true;

    /// <summary>Answers the calls whose address holds <paramref name="urlPart" />. The latest script wins.</summary>
    public void Answer(string urlPart, Func<WebCall, WebAnswer> answer) => _scripts.Insert(0, (urlPart, answer));

    /// <inheritdoc cref="Answer(string, Func{WebCall, WebAnswer})" />
    public void Answer(string urlPart, string text, int status = 200) =>
        Answer(urlPart, _ => new WebAnswer(status, text));

    Task<WebAnswer> IWebTransport.SendAsync(WebCall call, Uri address)
    {
        lock (_gate)
        {
            Calls.Add(call);
            var script = _scripts.Find(script => call.Url.Contains(script.UrlPart)).Answer;
            if (script != null || !address.IsLoopback)
            {
                return Task.FromResult(script?.Invoke(call) ?? WebAnswer.Failed("Tests stay on this machine."));
            }
            var answer = new HttpTransport().SendAsync(call, address);
            _underWay.Add(answer);
            return answer;
        }
    }

    internal void BeforeFrame()
    {
        lock (_gate)
        {
            if (HoldsFrames && _underWay.Count > 0)
            {
                Task.WaitAll(_underWay);
                _underWay.Clear();
            }
        }
    }
}
