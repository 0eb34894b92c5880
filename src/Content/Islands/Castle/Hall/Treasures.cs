/*
 * Builds the royal gems and their casket from the chest drawings. The gems share one helper and
 * differ only in name, while the casket is a chest that can itself be carried and snapped into
 * place.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The crown jewels, and the casket that they travel in.</summary>
[ToyBox]
internal static class Treasures
{
    public static Toy RoyalRuby() => Gem("RoyalRuby");

    public static Toy RoyalEmerald() => Gem("RoyalEmerald");

    public static Toy RoyalSapphire() => Gem("RoyalSapphire");

    public static Toy JewelCasket()
    {
        var casket = new Toy(ChestWords.Sheet["JewelCasket"]).Sounds(PickSounds.Treasure, DropSounds.Treasure);
        // The returned lid isn't needed here; only the holder is adjusted, to take things up to
        // 0.9 wide.
        casket.AddChest<ChestState, SnapperHolderAnySnapper>(out var inside);
        inside.m_AcceptableWidth = 0.9f;
        casket.Add<ChestSelectificator>();
        return casket.Snaps().FitsTray().InBothArms();
    }

    private static Toy Gem(string name) =>
        new Toy(ChestWords.Sheet[name]).Sounds(PickSounds.Diamond, DropSounds.Diamond).FitsTray().OnPalm();
}
