/*
 * Plays the horse with riders, clothes, a straw bed, a brush and a potion, dragging it by the neck
 * and its rider by the body. Mount and Gallop do the moves that several tests share, and Gait
 * reads the animation state that shows whether it idles, dances or rests. Leaving and coming back
 * in the middle of a test checks that rider, direction and clothes are restored.
 */
using Marrowvale.Content.Horses;
using Marrowvale.Content.Magic;
using Marrowvale.Game.Islands.WitchHouse;
using Marrowvale.Playthroughs.Things.Cast;

namespace Marrowvale.Playthroughs.Things.Care;

public class HorseTests
{
    [Fact]
    public void The_horse_dances_under_a_rider_and_turns_with_them()
    {
        using var play = Minder.With(Ponies.Horse, People.Knight);
        Mount(play, "Knight");
        Assert.Equal("Dancing", Gait(play));
        Gallop(play, by: 6);
        play.LeaveAndComeBack();
        play.Run(1);
        // A ride to the right mirrors the model, which shows as a negative X scale and must still
        // be there after the reload.
        Assert.True(play.Find("Horse")[CharacterScelet.ModelPath].LocalScale.X < 0);
        Assert.Equal(("Dancing", Poses.Ride), (Gait(play), Stagehand.PoseOf(play.Find("Knight"))));

        play.Drag("Knight", onto: (4, Minder.Ground + 1));
        play.Run(1);
        Assert.Equal("Idle", Gait(play));
        // The rider was mirrored along with the horse, and must not stay so after getting off.
        Assert.True(play.Find("Knight").WorldScale.X > 0);
    }

    [Fact]
    public void Clothes_wrap_onto_the_bones_of_a_turned_horse_and_come_off_whole()
    {
        using var play = Minder.With(Ponies.Horse, Caparisons.RoyalHorseClothes);
        // The horse is turned first, so that the clothes have to fit onto mirrored bones.
        Gallop(play, by: 8);
        play.Drag("RoyalHorseClothes", onto: "Horse/Wardrobe/Reach");
        // The first round checks the clothes as just put on, the second as restored from the save.
        for (var visit = 0; visit < 2; visit++)
        {
            play.Run(0.5f);
            var headgear = play.Find("Horse")[HorseScelet.HeadPath + "/Head"];
            // A small offset and a scale of one mean that the piece sits on its bone and has not
            // taken on the horse's mirroring.
            Assert.True(headgear.IsActive && headgear.LocalPosition.Length < 0.1f && headgear.LocalScale == Vec3.One);
            play.LeaveAndComeBack();
        }

        // Pressing just above the wardrobe's origin takes hold of the worn clothes and pulls them
        // off as one set.
        play.Press(play.Find("Horse/Wardrobe").Position.XY + new Vec2(0, 0.4f));
        play.MoveTo((5, Minder.Ground));
        play.Drop();
        play.Run(0.5f);
        var set = play.Find("RoyalHorseClothes");
        // Find gives null for a missing path, so this shows that no headgear stayed behind on the
        // bone.
        Assert.Null(play.Find("Horse").Find(HorseScelet.HeadPath + "/Head"));
        Assert.True(!set["Head"].IsActive && set["Body"].WorldScale == Vec3.One && play.CanTouch(set));
    }

    [Fact]
    public void Clothes_stay_a_bundle_in_a_basket()
    {
        using var play = Minder.With(Household.Basket, Caparisons.KnightHorseClothes);
        play.Drag("KnightHorseClothes", onto: play.Find("Basket/Spot").Position.XY + Vec2.Up);
        play.LeaveAndComeBack();
        Assert.True(play.Find("KnightHorseClothes").IsInside("Basket"));
        Assert.False(play.Find("KnightHorseClothes/Head").IsActive);
    }

    [Fact]
    public void The_straw_turns_the_horse_lays_it_down_and_unseats_the_rider()
    {
        using var play = Minder.With(
            floor => floor.StrawBed(floor.Mark(13, -3.3f), HorseSnapDirection.Right),
            Ponies.Horse,
            People.Girl
        );
        Mount(play, "Girl");
        play.Press("Horse/Neck");
        // The horse is let go at the bed while the girl is still on it; lying down has to put her
        // on the ground.
        play.MoveTo("StrawBed/Spot");
        play.Drop();
        play.LeaveAndComeBack();
        play.Run(1);
        Assert.Equal(Gaits.Rest, Gait(play));
        Assert.True(play.Find("Horse").Get<FlipObjectDragger>()!.GetFlip());
        Assert.Equal(PlacementStates.IdleGround, play.Find("Girl").State);
    }

    [Fact]
    public void The_horse_sheds_under_the_brush_and_no_potion_changes_it()
    {
        using var play = Minder.With(Ponies.Horse, Household.Brush, Potions.FrogPotion);
        play.Grab("Brush");
        // Hair counts as shed once the emitter has live particles, not merely when it is switched
        // on.
        play.Rub("Horse", until: () => play.Find("Horse/Hair").Get<ParticleEmitter>()!.Live.Length > 0);
        play.MoveTo((14, Minder.Ground));
        play.Drop();
        play.GiveToDrink("Horse", "FrogPotion");
        play.Run(3);
        // A drink that worked would have left a resolver on the horse.
        Assert.False(play.Find("Horse").Has<MagicDrinkResolver>());
    }

    private static string Gait(Playtest play) =>
        play.Find("Horse")[CharacterScelet.ModelPath].Get<StateAnimator>()!.Current().Name;

    /// <summary>
    /// Waits for the rider to settle and checks the seat at once, so a failed mount is not mistaken
    /// for a fault in what follows.
    /// </summary>
    private static void Mount(Playtest play, string rider)
    {
        play.Drag(rider, onto: "Horse/Saddle");
        play.Run(1);
        Assert.True(play.Find(rider).IsInside("Horse"));
    }

    /// <summary>
    /// Drags the horse by its neck. The distance is added to where the neck is after the press, and
    /// a positive one leads right.
    /// </summary>
    private static void Gallop(Playtest play, float by)
    {
        play.Press("Horse/Neck");
        play.MoveTo(play.Find("Horse/Neck").Position.XY + Vec2.Right * by);
        play.Drop();
    }
}
