/*
 * Plays the castle dungeon through the Playtest driver: the vault with its hidden key, its slow
 * doors and the lift. A test starts a play on floor 0, moves things by finger, lets game time pass
 * and then asks what can be touched or heard. Tests that need an open vault get it from
 * BeforeOpenVault, and Padlock reads the door state. Time matters here, because the doors close
 * some while after the key is taken off the lock, and several tests act within that gap.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Playthroughs.Islands.Castle.Dungeon;

public class VaultTests
{
    private const string Lock = "Vault/Lock/Reach";
    private const string Hoard = "Vault/Hoard";

    private static readonly Vec2 Aside = new(10, -4.8f);
    private static readonly Vec2 Doorway = new(14.65f, -1.6f);

    [Fact]
    public void Three_knocks_free_one_key_which_opens_the_vault_again_and_again()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        play.Tap("Vault/DoorLeft");
        Assert.Contains(play.Sounds.Played, sound => sound is PickSounds.Chain or DropSounds.Chain);
        Assert.False(play.CanTouch("Vault/Tiara"));

        play.Tap("KeyRock");
        play.Tap("KeyRock");
        // Coming back between the second and third knock shows that the tally of knocks outlives a
        // reload: no key after two, one after the third.
        play.LeaveAndComeBack();
        Assert.Equal(0, play.Count("VaultKey"));
        play.Tap("KeyRock");
        play.LeaveAndComeBack();
        play.Drag(play.Find("VaultKey").Middle, onto: Aside);
        Assert.False(play.Find("VaultKey").IsInside("KeyRock"));
        // A fourth knock, with the key already out, must not produce a second one.
        play.Tap("KeyRock");
        Assert.Equal(1, play.Count("VaultKey"));

        play.Drag("VaultKey", onto: Lock);
        play.Run(1.5f);
        Assert.True(play.Sounds.IsAudible(CastleSounds.GateLoop));
        // Saves while the gate is still moving, so a half-opened vault has to be storable.
        play.SaveNow();
        play.Run(4);
        Assert.False(play.Sounds.IsAudible(CastleSounds.GateLoop));
        play.Drag(Hoard, onto: (14.6, -2.2));
        play.LeaveAndComeBack();
        Assert.True(play.CanTouch("Vault/Tiara"));
        Assert.True(play.CanTouch("GoldCoin"));

        play.Drag("VaultKey", onto: Aside);
        // Taking the key off does not shut the doors at once. This line holds only because no time
        // is run between the drag and the check.
        Assert.False(Padlock(play).IsDoorClosed());
        play.RunUntil(Padlock(play).IsDoorClosed);
        play.LeaveAndComeBack();
        Assert.False(play.CanTouch("GoldCoin"));

        // Leaving the floor cuts the key's turn short.
        play.Drag("VaultKey", onto: Lock);
        play.JumpToFloor(1);
        play.JumpToFloor(0);
        play.Run(5);
        Assert.True(play.CanTouch("GoldCoin"));
        play.Drag("Vault/Tiara", onto: Aside);
        Assert.Equal(Vec3.One, play.Find("Tiara").LocalScale);
    }

    [Theory]
    [InlineData("Vault/Threshold", false)]
    [InlineData("Vault/Pedestal/Spot", true)]
    [InlineData("Girl/LeftArm3 1/HandTrigger", false)]
    [InlineData("Kibiras/Spot", true)]
    public void The_key_and_the_bucket_that_fetches_it_from_the_well_are_never_shut_in(string place, bool leaves)
    {
        using var play = BeforeOpenVault();
        play.Drag("Vault/Tiara", onto: Aside);
        play.Drag("Kibiras", onto: Doorway + Vec2.Left * 0.6f);
        // The girl stands in the doorway as the counter-case: she does end up shut in, which
        // proves that the doors enclose what stands there and that CanTouch can fail.
        play.Put("Girl", Doorway);

        play.Drag("VaultKey", onto: place);
        Assert.False(Padlock(play).IsDoorClosed());
        // Only the rows marked true reload here, between taking the key and the closing, so the
        // pending closing must survive the reload too.
        if (leaves)
        {
            play.LeaveAndComeBack();
        }
        play.RunUntil(Padlock(play).IsDoorClosed);
        play.Run(1);
        Assert.True(play.CanTouch("VaultKey"));
        Assert.True(play.CanTouch("Kibiras"));
        Assert.False(play.CanTouch("Girl"));
    }

    [Fact]
    public void A_finger_that_rests_on_the_key_while_the_doors_shut_does_not_leave_it_behind_them()
    {
        using var play = BeforeOpenVault();
        play.Drag("VaultKey", onto: Doorway);
        // The finger stays down through the whole closing, so the key can be moved clear only
        // during or after it. The 1.5 seconds after the lift leave time for that.
        play.Press("VaultKey");
        play.RunUntil(Padlock(play).IsDoorClosed);
        play.Lift();
        play.Run(1.5f);
        Assert.True(play.CanTouch("VaultKey"));
    }

    [Fact]
    public void What_comes_out_of_a_chest_that_is_shut_in_can_be_taken_at_once()
    {
        using var play = BeforeOpenVault();
        var casket = play.Put("JewelCasket", Doorway);
        play.Drag("Kibiras", onto: casket);
        // Key and bucket both go into the casket in the doorway, so they are shut in indirectly,
        // through their container.
        play.Drag("VaultKey", onto: casket);
        play.Tap(casket);
        Assert.False(Padlock(play).IsDoorClosed());
        play.RunUntil(Padlock(play).IsDoorClosed);
        play.Run(1);
        Assert.True(play.CanTouch("VaultKey"));
        Assert.True(play.CanTouch("Kibiras"));
    }

    [Fact]
    public void The_lift_takes_its_load_to_the_next_floor()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        play.Drag("LegWeight", onto: (5.6, -1.5));
        play.RideToFloor(1);
        play.Run(2);
        Assert.Contains(CastleSounds.ElevatorStop, play.Sounds.Played);
        // Subtracting the floor spacing turns the world height into one measured from the upper
        // floor, where the weight must stand at about -2.4.
        Assert.InRange(play.Find("LegWeight").Foot.Y - Floor.Spacing, -2.5f, -2.3f);
        play.LeaveAndComeBack();
        Assert.True(play.Find("LegWeight").IsInside("Lift"));
        Assert.True(play.CanTouch("LegWeight"));
    }

    private static Playtest BeforeOpenVault()
    {
        var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        // The key is created directly instead of being knocked out of the rock, which keeps these
        // tests independent of the knocking.
        play.Drag(play.Put("VaultKey", Aside), onto: Lock);
        // Six seconds outlast the opening: the first test finds the gate silent after 1.5 + 4 =
        // 5.5. The caller owns the returned play and must dispose of it.
        play.Run(6);
        return play;
    }

    /// <summary>
    /// Looks the vault up on each call, so it also works after a reload has replaced the nodes.
    /// </summary>
    private static Spyna Padlock(Playtest play) => play.Find("Vault").GetBelow<Spyna>()!;
}
