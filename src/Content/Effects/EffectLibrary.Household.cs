/*
 * Builds the looks of household effects: eating, music, steam, seasoning and the opening of packs
 * and gifts. The table maps each type to a recipe that EffectLibrary runs on a new root node,
 * while Nibbles and Sprinkle hold the settings that two emitters or two entries share.
 */
using static Marrowvale.Content.Effects.Hues;

namespace Marrowvale.Content.Effects;

internal static partial class EffectLibrary
{
    private static Dictionary<ParticleType, Action<Node>> Household =>
        new()
        {
            [ParticleType.Eating] = fx =>
            {
                // These orange crumbs are on the root, so a colour set by code changes them and
                // leaves the pale ones as they are.
                Nibbles(fx, Orange);
                // Red fruit alone would look like a nosebleed.
                Nibbles(fx.Then("Pale"), Cream);
            },
            // Instruments turn this effect upside down, so the notes rise by their own lift.
            [ParticleType.Notes] = fx => fx.Music().Stream(2).Towards(-10, (0.5, 0.9), 50).Falling(-1.4),
            [ParticleType.SteamParticle] = fx => fx.Steam(),
            [ParticleType.SteamForce] = fx =>
                fx.Steam().Stream(45, 0.35).Within(0.05).Upwards((3, 5), 28).Slowing().Living((0.6, 0.9)),
            [ParticleType.MTN_SaltSprinkle] = fx => Sprinkle(fx, Rgba.White),
            [ParticleType.MTN_PepperSprinkle] = fx => Sprinkle(fx, Soot),
            [ParticleType.PackOpen] = fx =>
            {
                fx.Poof(Cream, 0.8);
                fx.Then("Confetti").Confetti(26, Party);
            },
            [ParticleType.FRS_XMasGiftUnpack] = fx =>
            {
                fx.Confetti(26, Red, Green, Gold);
                fx.Then("Paper").Debris(7, [Bits.Scrap], Red, Green).Sized((0.35, 0.55));
                // Setting Sprites swaps the pictures that Stars chose and keeps its motion. The
                // assignment has to end the chain, as it gives back the array and not the emitter.
                fx.Then("Snow").Stars(12, 1.4, Ice, Cream).Sprites = [Bits.Snowflake, Bits.Star];
            },
        };

    private static void Nibbles(Node fx, Rgba colour) =>
        fx.Debris(2, [Bits.Crumb], colour)
            .Stream(8)
            .Within(0.12, 0.03)
            .Towards(-90, (0.3, 0.9), 150)
            .Falling(5)
            .Living((0.35, 0.55))
            .Sized((0.07, 0.13));

    /// <summary>
    /// A grain that goes straight down covers v·t + 2.5·t²: from 0.64 units (0.6 for 0.4 s) to 1.86
    /// (1.6 for 0.6 s).
    /// </summary>
    private static void Sprinkle(Node fx, Rgba colour) =>
        fx.Emits(Bits.Crumb)
            .Stream(70, 0.4)
            .Within(0.1, 0)
            .Towards(-90, (0.6, 1.6), 45)
            .Falling(5)
            .Living((0.4, 0.6))
            .Sized((0.07, 0.11))
            .Solid()
            .Coloured(colour);
}
