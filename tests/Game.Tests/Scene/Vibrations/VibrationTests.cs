/*
 * Checks when vibration components turn the device's vibration pattern on and off. The constructor
 * sets up an App with vibration allowed, on an inactive node, and a VibrateManager. Tests add
 * entities to one node, let time run and look at the static Vibration.Pattern, where an empty
 * pattern means rest.
 */
namespace Marrowvale.Game.Tests.Scene.Vibrations;

public sealed class VibrationTests : IDisposable
{
    private readonly TestWorld world = new();
    private readonly Node dragon = new("Dragon");

    public VibrationTests()
    {
        var node = new Node("App");
        node.SetActive(false);
        App.Instance = node.Add(() => new App { Vibration = true });
        new Node("Managers").Add<VibrateManager>();
    }

    private static bool IsVibrating => Vibration.Pattern.Count > 0;

    public void Dispose() => world.Dispose();

    [Fact]
    public void The_device_vibrates_until_the_last_entity_is_off_and_never_against_the_switch()
    {
        var first = dragon.Add<VibrateEntity>();
        var second = dragon.Add<VibrateEntity>();
        first.Enabled = false;
        // The second entity alone keeps the pattern going after the first is disabled.
        Assert.Equal([1, 900, 1, 900], Vibration.Pattern);
        second.DestroyNow();
        Assert.False(IsVibrating);

        App.Instance.Vibration = false;
        first.Enabled = true;
        Assert.False(IsVibrating);
    }

    [Fact]
    public void A_looping_entity_rests_as_long_as_it_vibrates()
    {
        dragon.Add<LoopVibrateEntity>();
        // Phases last 2 s and each pass takes 0.1 + 1.85 + 0.07 = 2.02 s, so the two checks fall
        // just after a change and just before the next: at 0.1 and 1.95, then at 2.12 and 3.97.
        foreach (bool expected in new[] { true, false, true })
        {
            world.Run(0.1f);
            Assert.Equal(expected, IsVibrating);
            world.Run(1.85f);
            Assert.Equal(expected, IsVibrating);
            world.Run(0.07f);
        }
    }

    [Fact]
    public void A_timed_entity_removes_itself()
    {
        // The bounds fit 50 frames a second: 25 frames last 0.5 s, between the checks at 0.48 and
        // 0.56.
        dragon.Add<TimedVibrateEntity>().SetFrameCount(25);
        world.Run(0.48f);
        Assert.True(IsVibrating);
        world.Run(0.08f);
        Assert.False(IsVibrating);
        Assert.Null(dragon.Get<TimedVibrateEntity>());
    }
}
