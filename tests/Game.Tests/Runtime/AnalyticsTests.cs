/*
 * Puts a recording binding in place of the analytics service and checks what the game reports,
 * what it stores and how remote values fail. The constructor installs the binding once the world
 * exists; events without parameters are kept with null, others with their first parameter only.
 * Configure supplies the remote settings as JSON text, and tests that need them call it before
 * adding the managers.
 */
using Tumbocraft.Services.Bindings;
using static Tumbocraft.Services.Bindings.Analytics;

namespace Marrowvale.Game.Tests.Runtime;

public sealed class AnalyticsTests : IDisposable
{
    private const string ZonesOn = """{"Key":"AnalyticsZones","Type":0,"BoolValue":true}""";

    private readonly TestWorld _world = new();
    private readonly List<(string Name, IParameter? Parameter)> _sent = [];

    public AnalyticsTests() =>
        Analytics.instance = new AnalyticsBinding(
            name => _sent.Add((name, null)),
            (name, with) => _sent.Add((name, with[0]))
        );

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Long_names_are_cut_and_an_unbound_service_complains()
    {
        Analytics.instance.LogEvent(new string('a', 40));
        Analytics.instance.LogEvent(new string('b', 41));
        // This instance has no sender, so the event is lost with an error. The other error comes
        // from the name of 41 letters, which is cut to 40; exactly 40 passes without one.
        AnalyticsBinding.instance.LogEvent("Lost");
        Assert.Equal([new string('a', 40), new string('b', 40)], _sent.Select(sent => sent.Name));
        Assert.Equal(2, _world.Logged.Count(entry => entry.Severity == LogSeverity.Error));
    }

    [Fact]
    public void Touches_go_out_in_one_batch_with_the_hundred_and_first()
    {
        var manager = new Node().Add<AnalyticsManagerQOX>();
        for (var i = 0; i < 100; i++)
        {
            manager.objLogEvent("Žuvis ėda", false);
        }

        Assert.All(_sent, sent => Assert.Equal("ObjectTouch", sent.Name));
        manager.objLogEvent("King", true);
        manager.DispatchObjects();
        // The hundred touches and King send one ObjectTouch each, at indexes 0 to 100, so the
        // batch starts at 101. It holds one total for each name, with accents and spaces removed
        // and a prefix for object or character. The explicit dispatch must not leave a second
        // copy.
        Assert.Equal(
            [
                ("Object_touch", Parameter.Create("Ot_Zuviseda", 100)),
                ("Character_touch", Parameter.Create("Ct_King", 1)),
            ],
            _sent[101..]
        );
    }

    [Fact]
    public void With_services_off_nothing_is_stored()
    {
        new Node().Add<App>();
        new Node().Add(() => new AnalyticsManagerQOX { m_MustStart = true });
        _world.Run(0.1f);
        // Neither running nor losing the focus may write these keys while the services are off.
        GameLoop.ReportFocus(false);
        Assert.False(StoredSettings.Game.Has("UserId") || StoredSettings.Game.Has("PlayTime"));
    }

    [Fact]
    public void Each_zone_is_reported_once_as_the_view_enters_it()
    {
        Configure(ZonesOn);
        var managers = new Node().Add<App>().Node;
        managers.Add<World>();
        managers.Add<AnalyticsManagerQOX>();
        new Node("Kitchen") { Position = new(20, 0) }
            .Add<BoxCollider>()
            .Node.Add<GamePlayZone>();
        var camera = new Node { Position = new(0, 0, -10) }.Add<Camera>();
        var zones = new Node().Add(() =>
            new AnalyticsScreenZonesManager { m_Camera = camera, m_LayerMask = Layers.All }
        );

        _world.Run(1);
        camera.Node.Position = new(20, 0, -10);
        _world.Run(1);
        // Destroying the manager with the kitchen in view adds a last None. The full second spent
        // at each place adds no repeats.
        zones.DestroyNow();
        Assert.Equal(["None", "Kitchen", "None"], _sent.Select(sent => ((ParameterStr)sent.Parameter!).parameterValue));
    }

    /// <summary>
    /// Only the first row gives its number. The others ask for an int of another type, repeat a
    /// key, have an unknown type on a different key, or lack the key; each gives 0 and exactly one
    /// logged exception.
    /// </summary>
    [Theory]
    [InlineData("""{"Key":"N","Type":1,"IntValue":3}""", 3)]
    [InlineData("""{"Key":"N","Type":0,"IntValue":3}""", 0)]
    [InlineData("""{"Key":"N","Type":1,"IntValue":3},{"Key":"N","Type":1}""", 0)]
    [InlineData("""{"Key":"N","Type":1,"IntValue":3},{"Key":"M","Type":7}""", 0)]
    [InlineData(ZonesOn, 0)]
    public void A_remote_value_that_cannot_be_given_is_logged_and_zero(string entries, int expected)
    {
        Configure(entries);
        var failures = _world.ExpectExceptions(() =>
            Assert.Equal(expected, RemoteConfig.instance.GetIntUnreliable("N"))
        );
        Assert.Equal(expected == 0 ? 1 : 0, failures.Count);
    }

    private static void Configure(string entries) =>
        Catalog.AddText("RemoteConfigData", () => $$"""{"m_Data":[{{entries}}]}""");
}
