namespace Marrowvale.Content.Effects;

/// <summary>
/// Ready-made emitters, each added to a node. Those for props are endless and have one start colour, which code may
/// replace; chain on to change anything, such as <c>node.Steam().Off()</c>.
/// </summary>
internal static class Emitters
{
    extension(Node node)
    {
        public ParticleEmitter Flames() =>
            node.Emits(Bits.Flame)
                .Stream(16)
                .Within(0.25, 0.3)
                .Upwards((0.7, 1.3), 20)
                .Living((0.5, 0.8))
                .Sized((0.45, 0.75))
                .Tilted(12)
                .Turning(Hues.Lemon, Hues.Orange, Hues.Red);

        public ParticleEmitter Steam() =>
            node.Emits(Bits.Puff, Bits.Billow)
                .Stream(6)
                .Within(0.2, 0.3)
                .Upwards((0.6, 1), 20)
                .Living((1.3, 1.9))
                .Sized((0.5, 0.8))
                .Swelling()
                .Swaying(0.06)
                .Tilted(30)
                .Coloured(Rgba.White.WithAlpha(0.8f));

        public ParticleEmitter Bubbles() =>
            node.Emits(Bits.Bubble)
                .Stream(7)
                .Within(0.35, 0.5)
                .Upwards((0.4, 1), 50)
                .Living((1.2, 2))
                .Sized((0.16, 0.4))
                .Swaying(0.08)
                .Coloured(Hues.Ice);

        public ParticleEmitter Sparkles() =>
            node.Emits(Bits.Sparkle)
                .Stream(9)
                .Within(0.5)
                .Upwards((0.1, 0.4))
                .Living((0.8, 1.2))
                .Sized((0.2, 0.4))
                .Twinkling()
                .Coloured(Hues.Gold);

        public ParticleEmitter Sparks() =>
            node.Emits(Bits.Spark)
                .Stream(30)
                .Upwards((2.5, 5), 120)
                .Falling()
                .Living((0.3, 0.6))
                .Sized((0.25, 0.45))
                .Streaking()
                .Turning(Hues.Lemon, Hues.Gold, Hues.Orange);

        /// <summary>A smooth jet from a tap or a spout that falls about one and a half units.</summary>
        public ParticleEmitter Pour() =>
            node.Emits(Bits.Dot)
                .Stream(60)
                .Towards(-90, 1.4f)
                .Falling(7)
                .Living(0.48)
                .Sized(0.2f)
                .Solid()
                .Coloured(Hues.Water);

        /// <summary>Single drops that fall as far as a jet.</summary>
        public ParticleEmitter Drops() =>
            node.Emits(Bits.Drop)
                .Stream(45)
                .Within(0.05, 0)
                .Towards(-90, (1.2, 1.6), 6)
                .Falling(7)
                .Living(0.48)
                .Sized((0.22, 0.32))
                .Streaking()
                .Solid()
                .Coloured(Hues.Water);

        public ParticleEmitter Music() =>
            node.Emits(Bits.Note, Bits.Notes)
                .Stream(3.5)
                .Within(0.25)
                .Upwards((0.8, 1.2), 70)
                .Living((1.5, 1.9))
                .Sized((0.4, 0.55))
                .Swaying(0.1)
                .Tilted(18)
                .Coloured(Hues.Party);

        /// <summary>One splash of drops that rise and fall back.</summary>
        public ParticleEmitter Splash(Rgba colour, int drops = 18) =>
            node.Emits(Bits.Drop)
                .Burst(drops)
                .Within(0.3, 0)
                .Upwards((2.6, 4.8), 70)
                .Falling(11)
                .Living((0.55, 0.8))
                .Sized((0.2, 0.36))
                .Streaking()
                .Coloured(colour);

        /// <summary>One ring of cloud that swells and thins out.</summary>
        public ParticleEmitter Poof(Rgba colour, double size = 1) =>
            node.Emits(Bits.Puff, Bits.Billow)
                .Burst(10)
                .Within(0.25 * size)
                .Outwards((1.6 * size, 2.8 * size))
                .Slowing(4)
                .Falling(-0.8)
                .Living((0.55, 0.85))
                .Sized((0.65 * size, size))
                .Swelling()
                .Tilted(40)
                .Coloured(colour);

        /// <summary>One burst of stars that fly apart and hang in the air.</summary>
        public ParticleEmitter Stars(int count, double reach, params Rgba[] colours) =>
            node.Emits(Bits.Star, Bits.Sparkle)
                .Burst(count)
                .Within(0.15)
                .Outwards((1.8 * reach, 4 * reach))
                .Slowing(3.5)
                .Falling(0.8)
                .Living((0.7, 1.15))
                .Sized((0.22, 0.46))
                .Spinning()
                .Coloured(colours);

        /// <summary>One shower of broken pieces.</summary>
        public ParticleEmitter Debris(int count, Sprite[] pieces, params Rgba[] colours) =>
            node.Emits(pieces)
                .Burst(count)
                .Within(0.2)
                .Upwards((2.2, 4.8), 130)
                .Falling(12)
                .Living((0.6, 0.9))
                .Sized((0.16, 0.38))
                .Spinning(400)
                .Solid()
                .Coloured(colours);

        /// <summary>One throw of paper that drifts down.</summary>
        public ParticleEmitter Confetti(int count, params Rgba[] colours) =>
            node.Emits(Bits.Confetti, Bits.Confetti, Bits.Streamer)
                .Burst(count)
                .Within(0.3)
                .Upwards((3, 8), 120)
                .Slowing()
                .Falling(4)
                .Living((1.2, 1.8))
                .Sized((0.18, 0.32))
                .Fluttering()
                .Swaying(0.08)
                .Solid()
                .Coloured(colours);

        /// <summary>One picture that swells from the centre and is gone: a ring, a ripple, a glow.</summary>
        public ParticleEmitter Flash(Sprite picture, double size, Rgba colour, double seconds = 0.45) =>
            node.Emits(picture).Burst(1).Living(seconds).Sized(size).Swelling().Coloured(colour);

        /// <summary>A child for a further emitter of the same effect, drawn in front of those before it.</summary>
        public Node Then(string name) =>
            new(name, node) { Layer = node.Layer, LocalPosition = Vec3.Back * (0.001f * (node.Children.Count + 1)) };
    }
}
