/*
 * Builds the looks of magic: changes of clothes, size and shape, potions, glows, rewards and
 * stickers. The table maps each type to a recipe, which EffectLibrary runs on a new root node when
 * the template is built. The first emitter of a recipe sits on the root, where code can reach it
 * to colour or size it, and Then adds layers in front. FairyDust, Resize, Aura and Potion each
 * serve a pair of entries that differ in colour, direction or charm.
 */
using static Marrowvale.Content.Effects.Hues;

namespace Marrowvale.Content.Effects;

internal static partial class EffectLibrary
{
    private static Dictionary<ParticleType, Action<Node>> Magic =>
        new()
        {
            [ParticleType.ClothesWear] = fx =>
            {
                fx.Poof(Cream, 1.15);
                fx.Then("Stars").Stars(14, 1.4, Gold, Pink, Teal);
            },
            [ParticleType.MagicDust] = fx => FairyDust(fx, Gold, Lemon, Cream),
            [ParticleType.MagicDustRed] = fx => FairyDust(fx, Red, Pink, Orange),
            [ParticleType.KalveCreation] = fx =>
            {
                // The rays are a single picture, so Spinning turns the whole fan during its 0.6 s.
                fx.Flash(Bits.Rays, 3.4, Lemon, 0.6).Spinning(60);
                fx.Then("Sparks").Sparks().Once(18).Outwards((4, 7)).Falling(5);
                fx.Then("Stars").Stars(10, 1.1, Gold, Orange, Cream);
            },
            [ParticleType.MagicEggHatch] = fx =>
            {
                fx.Flash(Bits.Rays, 3, Lemon, 0.7).Spinning(60);
                fx.Then("Shell").Debris(9, [Bits.Shell, Bits.Chip], Cream).Sized((0.25, 0.45));
                fx.Then("Stars").Stars(12, 1.2, Party);
            },
            [ParticleType.ResizeToSmall] = fx => Resize(fx, Violet, grows: false),
            [ParticleType.ResizeToBig] = fx => Resize(fx, Green, grows: true),
            [ParticleType.CharGlowGrow] = fx => Aura(fx, Gold, heading: 90, fromHeight: 0.2),
            [ParticleType.CharGlowShrink] = fx => Aura(fx, Violet, heading: -90, fromHeight: 2.4),
            [ParticleType.BatAppearing] = fx =>
            {
                fx.Poof(Dust, 0.9);
                // The bats are on a child, which draws them in front of the poof they come out of.
                fx.Then("Bats")
                    .Emits(Bits.Bat)
                    .Burst(6)
                    .Upwards((2, 3.4), 170)
                    .Slowing(1.2)
                    .Living((0.9, 1.3))
                    .Sized((0.45, 0.65))
                    .Swaying(0.1)
                    .Tilted(25)
                    .Coloured(Soot);
            },
            [ParticleType.GausybesRagasBurst] = fx =>
            {
                fx.Confetti(18, Party);
                fx.Then("Riches").Debris(12, [Bits.Coin, Bits.Star], Gold).Upwards((3.5, 6), 70).Sized((0.26, 0.4));
            },
            [ParticleType.MNT_ArrowChange] = fx =>
            {
                fx.Stars(12, 0.7, Teal, Violet, Cream).Within(0.6, 0.5);
                fx.Then("Ring").Flash(Bits.Ring, 1.7, Teal);
            },
            [ParticleType.FRS_MagicLiquid] = fx => Potion(fx, Bits.Star, Pink, Violet, Gold),
            [ParticleType.FRS_MagicLiquidRevert] = fx => Potion(fx, Bits.Swirl, Teal, Ice, Lime),
            [ParticleType.FRS_MagicConvertionIntro] = fx =>
            {
                // The negative speed draws the charms inwards from the ring. In 0.8 to 1.1 s at 1
                // to 1.6 units a second they cover 0.8 to 1.76 units, so with a ring of 1.4 they
                // end around the centre.
                fx.Emits(Bits.Star, Bits.Sparkle, Bits.Swirl)
                    .Stream(26)
                    .OnRing(1.4, 1.15)
                    .Outwards((-1.6, -1))
                    .Curling(70)
                    .Living((0.8, 1.1))
                    .Sized((0.24, 0.44))
                    .Spinning()
                    .Carried()
                    .Coloured(Violet, Pink, Gold);
                // Two glows a second that live 1.2 s overlap, so the light pulses without going
                // out.
                fx.Then("Glow")
                    .Emits(Bits.Glow)
                    .Stream(2)
                    .Living(1.2)
                    .Sized(3.4)
                    .Swelling()
                    .Carried()
                    .Coloured(Violet.WithAlpha(0.3f));
            },
            [ParticleType.FRS_MagicConvertionOutro] = fx =>
            {
                // Coloured replaces the cream given to Poof; its size of 1.7 still sets the
                // spread, speed and size of the puffs.
                fx.Poof(Cream, 1.7).Burst(6).Coloured(Cream, Rgba.Hex("#e6d9ff"), Rgba.Hex("#ffdcec"));
                fx.Then("Ring").Flash(Bits.Ring, 4.4, Violet, 0.55);
                fx.Then("Stars").Stars(24, 2.1, Violet, Pink, Gold);
            },
            [ParticleType.PRT_GoldShivering] = fx => fx.Sparkles().Stream(6).Within(0.25).Sized((0.3, 0.55)),
            [ParticleType.VIK_BookStone] = fx =>
            {
                fx.Poof(Dust, 1.1);
                fx.Then("Pebbles").Debris(8, [Bits.Rock], Stone);
                fx.Then("Stars").Stars(8, 1.3, Ice, Cream);
            },
            [ParticleType.VIK_BookGold] = fx =>
            {
                fx.Flash(Bits.Rays, 3.4, Gold, 0.7).Spinning(60);
                fx.Then("Coins").Debris(10, [Bits.Coin], Gold).Sized((0.26, 0.38)).Fluttering();
                fx.Then("Stars").Stars(12, 1.3, Gold, Lemon);
            },
            [ParticleType.VIK_SantaShipSnap] = fx =>
            {
                fx.Poof(Rgba.White, 0.9);
                fx.Then("Snow")
                    .Emits(Bits.Snowflake)
                    .Burst(14)
                    .Outwards((2, 5))
                    .Slowing()
                    .Falling(1.5)
                    .Living((1.1, 1.6))
                    .Sized((0.28, 0.5))
                    .Spinning(90)
                    .Coloured(Ice);
            },
            [ParticleType.VIK_ConstructorYellowDiamondAppear] = fx =>
            {
                fx.Flash(Bits.Rays, 2.2, Lemon, 0.6).Spinning(60);
                // The gems fly just as the stars would, since Sprites changes the pictures alone.
                // It must come last, because an assignment does not return the emitter.
                fx.Then("Gems").Stars(12, 0.8, Gold, Lemon).Sprites = [Bits.Gem, Bits.Sparkle];
            },
            // The sticker book shows these at two to three times their size.
            [ParticleType.StickerFound] = fx =>
            {
                // The stars are made smaller than the 0.22 to 0.46 of Stars to allow for that: at
                // three times the size, 0.14 to 0.28 shows as 0.42 to 0.84.
                fx.Stars(24, 1.9, Party).Sized((0.14, 0.28)).Carried();
                fx.Then("Ring").Flash(Bits.Ring, 3.4, Gold, 0.5).Carried();
                // Falling(2) halves the fall of plain Confetti and the pieces are about half as
                // large, for the same enlarged display.
                fx.Then("Confetti").Confetti(16, Party).Upwards((2, 4.5), 150).Falling(2).Sized((0.1, 0.17)).Carried();
            },
            [ParticleType.StickerSnapped] = fx =>
            {
                fx.Stars(12, 0.5, Gold, Cream).OnRing(0.6).Carried();
                fx.Then("Ring").Flash(Bits.Ring, 2, Cream).Carried();
            },
        };

    /// <summary>
    /// Both layers get the colours, yet code that recolours the root changes the stars and not the
    /// glitter. Falling(0.9) makes the glitter sink, where plain Sparkles drift up.
    /// </summary>
    private static void FairyDust(Node fx, params Rgba[] colours)
    {
        fx.Stars(14, 0.9, colours);
        fx.Then("Glitter").Sparkles().Stream(30, 0.5).Within(0.8).Falling(0.9).Coloured(colours);
    }

    /// <summary>
    /// Start ring and direction must change together. An arrow travels 2.4 × 0.6 = 1.44 units:
    /// growing goes from 0.5 out to 1.94, shrinking from 1.8 in to 0.36. Shrinking from the small
    /// ring would carry the arrows through the centre and out again.
    /// </summary>
    private static void Resize(Node fx, Rgba colour, bool grows)
    {
        // The second wave starts at 0.25 s while the first still lives, so the two overlap until
        // 0.6 s.
        fx.Emits(Bits.Arrow)
            .Burst(8)
            .Burst(8, at: 0.25)
            .OnRing(grows ? 0.5 : 1.8)
            .Outwards(grows ? 2.4 : -2.4)
            .Living(0.6)
            .Sized(0.45)
            .Streaking()
            .Coloured(colour);
        fx.Then("Glitter").Sparkles().Stream(24, 0.6).Within(1.1);
    }

    /// <summary>
    /// Heading 90 is up and -90 is down, and fromHeight has to suit it. Sparkles live 0.8 to 1.2 s,
    /// so at 1.6 to 2.4 units a second they travel 1.28 to 2.88: upwards from 0.2 to between 1.48
    /// and 3.08, or downwards from 2.4 to between 1.12 and -0.48.
    /// </summary>
    private static void Aura(Node fx, Rgba colour, float heading, double fromHeight)
    {
        // About three glows are alive at once and add up, which is why the alpha of each is as low
        // as 0.35.
        fx.Emits(Bits.Glow)
            .Stream(3)
            .At(0, 1.2)
            .Living(1)
            .Sized(3.2)
            .Swelling()
            .Carried()
            .Coloured(colour.WithAlpha(0.35f));
        fx.Then("Glitter")
            .Sparkles()
            .Stream(22)
            .At(0, fromHeight)
            .Within(0.9, 0.2)
            .Towards(heading, (1.6, 2.4))
            .Carried()
            .Coloured(colour, Cream);
    }

    /// <summary>
    /// The stream has no end of its own, so the effect goes on until something stops it. The charm
    /// is mixed with sparkles and bubbles and is what tells the two potions apart.
    /// </summary>
    private static void Potion(Node fx, Sprite charm, params Rgba[] colours) =>
        fx.Emits(charm, Bits.Sparkle, Bits.Bubble)
            .Stream(9)
            .Within(0.25, 0.3)
            .Upwards((0.7, 1.2), 50)
            .Living((0.7, 1))
            .Sized((0.24, 0.38))
            .Swaying(0.05)
            .Spinning(90)
            .Coloured(colours);
}
