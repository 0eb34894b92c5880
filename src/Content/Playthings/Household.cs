/*
 * Builds baskets, dishes and tools from the Household sheet. Each factory starts from Plain, which
 * sets the sounds and makes the toy snap and fit a tray, then chains what the thing does, such as
 * gathering, holding food or striking. All but the hamper end with how they are held.
 */
using System.Runtime.CompilerServices;
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Playthings;

/// <summary>Baskets, dishes and tools.</summary>
[ToyBox]
internal static class Household
{
    /// <summary>The marker by which a thing hangs on a peg.</summary>
    public const string Loop = "Loop";

    public static Toy Basket() =>
        Plain(PickSounds.Hay, DropSounds.Hay).Gathers(shown: 4, width: 1.05f, widest: 1.4f).InBothArms();

    public static Toy Hamper() => Plain(PickSounds.Hay, DropSounds.Hay).Gathers(shown: 5, width: 1.6f, widest: 1.4f);

    public static Toy Bowl() => Plain(PickSounds.Clay, DropSounds.Clay).HoldsTagged(FoodParameters.Tag).OnPalm();

    public static Toy Plate() => Plain(PickSounds.Clay, DropSounds.Clay).Exchanges(FoodParameters.Tag).OnPalm();

    public static Toy Brush() =>
        Plain(PickSounds.Wood, DropSounds.Wood)
            .With(it => it.AddRubbing<HorseBrush>(CastleSounds.Floor1.HorseComb))
            .OnPalm();

    public static Toy Pick() =>
        Plain(PickSounds.Tool, DropSounds.Metal)
            .With(it => it.AddStriking<MineTool, MineHitTarget>(new(-1.1f, 1.4f)))
            .InHand(lean: 20);

    /// <summary>
    /// The compiler fills in the name of the calling factory, so Basket gets the picture "Basket".
    /// A helper placed between them would have to pass the name on.
    /// </summary>
    private static Toy Plain(SoundType pick, SoundType drop, [CallerMemberName] string name = "") =>
        new Toy(Art.Sheet("Playthings/Household")[name]).Sounds(pick, drop).Snaps().FitsTray();
}
