/*
 * Plays through the clothes kit, where parts fitted on a stand become a boxed set that can be
 * unwrapped and worn. Dressed opens the station and fits boots, coat and tights, and most tests go
 * on from there. Closing the station with a parcel in the box slot starts the packing, which takes
 * a while; without one the clothes stay on the stand. The tests interrupt this with saves and
 * floor changes and then count parcels, ghosts and stars to show that nothing is lost or doubled.
 */
using Marrowvale.Game.Kits;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

public sealed class ClothesKitTests
{
    private const string Parcel = "HeartParcel";

    [Fact]
    public void A_finished_set_is_boxed_unwrapped_and_worn()
    {
        using var play = Dressed();
        play.FitPart("BobbleHatPart", "HatSlot");
        play.FitPart("HeartParcelPart", "BoxSlot");
        play.PickColour(6);
        // The back button is tapped directly because the test wants to look in while the packing
        // runs: after 1.8 seconds there is no parcel yet, and the station goes away by itself
        // later.
        play.Tap(play.OpenStation!.GetBelow<CompositorBackButton>()!.Node);
        play.Run(1.8f);
        Assert.Equal(0, play.Count(Parcel));
        play.RunUntil(() => play.OpenStation == null, 5);
        play.Run(3);
        play.LeaveAndComeBack();

        var box = play.Find(Parcel);
        Assert.Equal(6, box.Get<ConstructableGiftVisualization>()!.m_Index);
        var set = box.GetBelow<ConstructableBoxEnity>()!.m_Data.Clothes;
        // No mittens were fitted, so the hands carry -1, while the coat is stored as body 2.
        Assert.Equal(
            ("BobbleHat", 2, -1),
            (set.HatName, set.ConstructableClothes.BodyId, set.ConstructableClothes.HandsId)
        );

        // Drawing the pull 5 units up opens the box. The set then lies there as one group, which
        // is used up when the boy puts it on.
        play.Grab(box["Pull"]);
        play.MoveTo(box.Position.XY + Vec2.Up * 5);
        play.Run(1);
        play.Lift();
        play.Run(2);
        play.Drag(ClothesGroup.TemplateName, onto: "Boy");
        play.Run(1);
        Assert.True(play.Find("BobbleHat").IsInside("Boy"));
        Assert.Equal(0, play.Count(ClothesGroup.TemplateName));
    }

    [Fact]
    public void An_unfinished_set_stays_and_a_lifted_top_leaves_the_rest_on_a_ghost()
    {
        using var play = Dressed();
        play.CloseKit();
        play.LeaveAndComeBack();
        Assert.False(play.CanTouch("ButtonCoat"));
        play.Tap("FittingStand");
        Assert.Equal(3, Stand(play).GetStars());

        play.OpenKit("ClothesButton");
        // The offset picks a point on the coat itself. Lifting the coat away must cost one star, 3
        // to 2, and leave the boots on a ghost that takes the body's place.
        var top = play.Find("ButtonCoat").Position.XY + new Vec2(-0.15f, 0.95f);
        play.Press(top);
        play.MoveTo(top + new Vec2(-2, 1));
        play.Lift();
        play.Run(2);

        Assert.Equal(2, Stand(play).GetStars());
        Assert.True(play.Find("FurBoots").IsInside("ClothesBodyGhost"));
    }

    /// <summary>
    /// Saves once before the packing starts and once 1.5 seconds into it, when the parcel is not
    /// out yet. Either way the next visit must find one parcel, an empty stand and a single ghost.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_save_makes_one_box_of_a_complete_set(bool whilePacking)
    {
        using var play = Dressed();
        play.FitPart("HeartParcelPart", "BoxSlot");
        if (whilePacking)
        {
            play.OpenStation!.StopCompositor();
            play.Run(1.5f);
        }

        play.LeaveAndComeBack();

        Assert.Equal((1, 0), (play.Count(Parcel), Stand(play).GetStars()));
        Assert.Equal(1, play.Count("ClothesBodyGhost"));
    }

    [Fact]
    public void A_floor_change_ends_the_packing_and_the_stand_can_be_dressed_again()
    {
        using var play = Dressed();
        play.FitPart("HeartParcelPart", "BoxSlot");
        play.OpenStation!.StopCompositor();
        play.Run(1.5f);
        play.JumpToFloor(0);
        play.JumpToFloor(1);
        // Five seconds give a packing that survived the floor change time to finish, which would
        // show as a second parcel.
        play.Run(5);
        Assert.Equal(1, play.Count(Parcel));

        play.OpenKit("ClothesButton");
        play.FitPart("WinkingFace", "FaceSlot");
        play.FitPart("WarmMittens", "HandsSlot");
        play.FitPart("FurBoots", "ShoesSlot");
        // Three parts are on the stand but it gives one star, so stars are not a plain count of
        // what was fitted.
        Assert.Equal(1, Stand(play).GetStars());
        Assert.True(play.Find("WarmMittens").IsInside("FittingStand"));

        var boots = play.Find("FurBoots");
        play.Press(boots.Middle + new Vec2(0.16f, 0.1f));
        Assert.Same(boots, play.HeldBy());
    }

    [Fact]
    public void A_ship_parked_before_the_stand_cannot_take_the_view_from_the_station()
    {
        using var play = Shipyard.Arrive();
        var ship = play.Whale;
        play.Press(ship.Position.XY + new Vec2(1, -0.6f));
        play.MoveTo(play.Find("ClothesCameraPoint").Position.XY + new Vec2(1, 0.4f));
        play.Lift();
        play.Run(3);
        play.OpenKit("ClothesButton");
        // The same tap is made twice. With the station open the floor must stay 1; after closing
        // it leads to floor 0, which proves that the tap does hit the ship's button.
        play.Tap(ship["Buttons/Block1"]);
        play.Run(1);

        Assert.Equal(1, play.Floor);
        play.CloseKit();
        play.Tap(ship["Buttons/Block1"]);
        play.Step();
        Assert.Equal(0, play.Floor);
    }

    private static ClothesComposition Stand(Playtest play) => play.Find("FittingStand").Get<ClothesComposition>()!;

    private static Playtest Dressed()
    {
        var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);
        play.OpenKit("ClothesButton");
        play.FitPart("FurBoots", "ShoesSlot");
        // The slot is looked up under the mannequin because the dragon house on this floor has a
        // BodySlot too.
        play.FitPart("ButtonCoat", play.Find("TailorsMannequin")["BodySlot"]);
        play.FitPart("StripedTights", "LegsSlot");
        return play;
    }
}
