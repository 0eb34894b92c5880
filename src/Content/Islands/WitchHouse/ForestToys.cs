/*
 * Makes the toys of the witch's forest. Each method takes the drawing that bears its own name from
 * one shared sheet and chains sounds and abilities onto a new toy, so a call yields a fresh toy
 * and keeps no state here. Renaming a drawing on the sheet means changing the name in its method
 * too.
 */
using Marrowvale.Content.Bathing;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The witch's pets and belongings.</summary>
[ToyBox]
internal static class ForestToys
{
    private static ArtSheet Sheet => Art.Sheet("Islands/WitchHouse/Toys");

    /// <summary>
    /// The idle clip squashes the body from 1 to 1.03 and back to 1, so the loop closes without a
    /// jump.
    /// </summary>
    public static Toy WitchsCat() =>
        new Toy(Sheet["WitchsCat"])
            .Sounds(PickSounds.Toy, DropSounds.Clothes)
            .Moves(new MotionClip("Idle", 2.4f).Looping().Sway("Tail", 12).Squash("Body", 1, 1.03, 1))
            .Snaps()
            .With(it => it.Add(() => new CallOnTouch { Clip = CallOnTouch.Cat }))
            .Voiced<Toy, CharacterNoGuiBase>(Voice.Critter)
            .With(it => FarmAnimals.AddFace<CharacterEmotions>(it, "CatEater"))
            .With(it => it.Add<ObjectDragger>());

    public static Toy ForestFrog() =>
        new Toy(Sheet["ForestFrog"]).Sounds(PickSounds.Gel, DropSounds.Gel).OnPalm().Fed("SmallBirdEater");

    public static Toy SeeingBall() =>
        new Toy(Sheet["SeeingBall"])
            .Sounds(PickSounds.Glass, DropSounds.Glass)
            .BurstsOnTouch(ParticleType.MagicDust, ForestSounds.Floor2.GlassMagic)
            .OnPalm();

    public static Toy MoonBook() =>
        new Toy(Sheet["MoonBook"]).Sounds(PickSounds.Book, DropSounds.Book).OnPalm().FitsTray();

    public static Toy Toadstool() =>
        new Toy(Sheet["Toadstool"])
            .Sounds(PickSounds.Toy, DropSounds.Toy)
            .OnPalm()
            .FitsTray()
            .Smears(PutosSpriteType.Flys);
}
