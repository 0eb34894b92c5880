using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Playthroughs.Islands.Castle;

public class ThroneRoomTests
{
    private const string Lid = "TreasureChest";

    [Fact]
    public void What_is_behind_the_curtain_can_be_reached_only_while_it_is_open()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 1);
        Assert.True(play.Find("King").IsInside("Throne") && play.Find("Queen").IsInside("Throne"));
        Assert.False(play.CanTouch("Nook/Teddy"));

        play.Tap("Curtain");
        play.SaveNow();
        play.Run(0.5f);
        Assert.Contains(CastleSounds.CurtainsOpen, play.Sounds.Played);
        Assert.True(play.CanTouch("Nook/Teddy"));

        play.LeaveAndComeBack();
        var teddy = play.Find("Nook/Teddy");
        play.Drag(teddy, onto: (13, 7.5));
        Assert.False(teddy.IsInside("Nook"));

        play.Tap("Curtain");
        play.Run(0.1f);
        Assert.InRange(play.Find("Curtain/Cloth").LocalScale.X, 0.25f, 0.95f);
        play.Drag(teddy, onto: "Nook/Spot3");
        Assert.False(teddy.IsInside("Nook"));
        Assert.False(play.CanTouch("Nook/Cookie"));

        var pane = play.Find("WindowCurtain").Position + new Vec3(1.5f, -0.6f);
        var window = play.Find("WindowCurtain").Get<CurtainToggle>()!;
        play.Tap("WindowCurtain");
        Assert.False(window.IsOn());
        play.Tap(pane);
        Assert.True(window.IsOn());
        play.Tap(pane);
        Assert.True(window.IsOn());
    }

    [Fact]
    public void A_chest_shows_its_treasure_whenever_it_is_left_open()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 1);
        AssertRuby(shown: false);
        play.Tap(Lid);
        AssertRuby(shown: true);
        play.Tap(Lid);
        AssertRuby(shown: false);

        play.Tap(Lid);
        play.JumpToFloor(0);
        play.JumpToFloor(1);
        AssertRuby(shown: true);

        play.Find("TreasureChest").Get<ChestState>()!.Close();
        play.Find("TreasureChest").Get<ChestState>()!.ActionDown(Vec3.Zero, 0);
        AssertRuby(shown: true);

        play.Tap(Lid);
        play.LeaveAndComeBack();
        AssertRuby(shown: false);
        play.Tap(Lid);
        AssertRuby(shown: true);
        foreach (var treasure in (string[])["RoyalSapphire", "RoyalSceptre", "KingsCrown"])
        {
            play.Drag(treasure, onto: "TreasureChest/Spot1");
            Assert.True(play.Find(treasure).IsInside("TreasureChest"));
        }

        play.Drag("RoyalRuby", onto: "JewelCasket/Spot1");
        play.PutInTray("JewelCasket");
        play.Run(0.5f);
        Assert.False(play.Find("JewelCasket").Get<ChestState>()!.IsOpen());
        Assert.True(play.Find("RoyalRuby").IsInside("JewelCasket"));

        void AssertRuby(bool shown)
        {
            play.Run(1.1f);
            Assert.Equal(shown ? 1 : 0, play.Find("RoyalRuby").WorldScale.X, 0.01f);
            Assert.Equal(shown, play.CanTouch("RoyalRuby"));
        }
    }
}
