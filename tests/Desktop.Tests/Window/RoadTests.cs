namespace Marrowvale.Desktop.Tests.Window;

/// <summary>A family's first day and the morning after, in the real window.</summary>
public sealed class RoadTests(VirtualDisplay display) : IClassFixture<VirtualDisplay>
{
    [Fact]
    public void A_new_family_signs_up_plays_learns_and_sails_and_finds_it_all_again()
    {
        using var road = new Road(display);
        var today = road.FirstDay();
        var tomorrow = road.MorningAfter();

        Assert.Equal(today.Castle, tomorrow.Castle);
        foreach (var day in (Road.Day[])[today, tomorrow])
        {
            Assert.Equal(("True True", 0), (day.Solutions, day.ExitCode));
            Assert.Contains("Ship", day.Cargo);
            Assert.DoesNotContain(" Exception: ", day.Log);
        }
    }
}
