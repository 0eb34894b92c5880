using Marrowvale.Learning.Sdk;
using Marrowvale.Services;

namespace Marrowvale.Learning.Tests.Sdk;

/// <summary>How a request of the facade ended.</summary>
public sealed record Outcome(bool Succeeded, string Text, int Status);

/// <summary>
/// A world with the publisher's client set up as the shell does it, with or without the real services.
/// </summary>
public sealed class SdkWorld : TestWorld
{
    private readonly ServicesClock _clock = new();
    private readonly bool _withServices;
    private LocalServices? _services;

    public SdkWorld(bool withServices = false)
    {
        _withServices = withServices;
        StartClient();
    }

    public delegate void Request(Action<string> success, Action<string, int> failure);

    public BrindleDLLManager Sdk => BrindleDLLManager.GetInstance;

    public LocalServices Services => _services!;

    public System.Collections.Concurrent.ConcurrentQueue<string> ServicesLog { get; } = new();

    public string LogText => string.Join('\n', Logged);

    public WebCall LastCall => Web.Calls[^1];

    /// <summary>Sends a request and waits for its end, which must be exactly one callback.</summary>
    public Outcome Ask(Request request)
    {
        List<Outcome> heard = [];
        request(text => heard.Add(new(true, text, 200)), (text, status) => heard.Add(new(false, text, status)));
        RunUntil(() => heard.Count > 0, withinSeconds: 1);
        Step(2);
        return Assert.Single(heard);
    }

    public string Succeed(Request request)
    {
        var outcome = Ask(request);
        Assert.True(outcome.Succeeded, $"{LastCall.Url}: {outcome.Status} {outcome.Text}");
        return outcome.Text;
    }

    /// <summary>Runs a routine of the client, and gives it the few frames that its requests take.</summary>
    public void Play(IEnumerator routine)
    {
        Sdk.StartRoutine(routine);
        Step(5);
    }

    /// <summary>Moves only the services' clock, as when the game has been closed for a while.</summary>
    public void AgeServices(TimeSpan time) => _clock.Now += time;

    public void RestartAll()
    {
        Restart();
        _services?.Dispose();
        StartClient();
    }

    public override void Dispose()
    {
        _services?.Dispose();
        base.Dispose();
    }

    private void StartClient()
    {
        if (_withServices)
        {
            _services = LocalServices.Start(
                DataFolder,
                new()
                {
                    Clock = _clock,
                    Seed = 1,
                    Log = ServicesLog.Enqueue,
                }
            );
            Launch.ServicesRoot = _services.Root;
        }

        SdkComponents.CreateAll(new Node("Learning").Add<Host>());
        SetupInterface.GetInstance.Setup(false, false, "Tumbo", "studio", "", "verbose");
        Constants.CurrentGameID = "Tumbo";
        Constants.CurrentSDKVersion = "6.0";
        Constants.ConvertedLang = "en";
        Sdk.SetRunningPlatform("android");
        Sdk.SetSesssionID("s1");
        Sdk.SetDummyDeviceID("d1");
        Step();
    }

    private sealed class Host : Component;

    private sealed class ServicesClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2027, 5, 12, 10, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
