namespace Marrowvale.Playthroughs.Things.Holding;

/// <summary>Which hand takes what is let go.</summary>
public class HandTests
{
    [Theory]
    [InlineData(0.4, 0.9)]
    [InlineData(0.5, 0.5)]
    public void What_is_given_to_somebody_before_a_dragon_is_theirs(double x, double y)
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 1);
        play.LookAt(44);
        play.Drag("Granny", onto: (44, 8.5));
        play.Drag("ColorDragon%Rovidav_57", onto: (44, 9));
        play.Drag("StarBlock", onto: play.Find("Granny").Position.XY + new Vec2((float)x, (float)y));
        Assert.True(play.Find("StarBlock").IsInside("Granny"));
    }
}
