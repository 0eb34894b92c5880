/*
 * Builds each toy from a part of the "Dungeon/Toys" drawing and chains sounds, grips, bodies and
 * behaviour onto it. What variants share sits in private helpers: Treasure for the coin and gems,
 * Cleaner for the mop and brush, and Book for the two size spells, which in turn goes through the
 * public SpellBook. The strings used as indexes must match names in the drawing, since the
 * factories look up parts of the toy by them. Floors and holders refer to these methods as
 * recipes, by method group or nameof.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The key and the treasure, the books of spells, the ball and chain, and dirt with what cleans it.</summary>
[ToyBox]
internal static class DungeonToys
{
    public static ArtSheet Sheet => Oakhollow.Sheet("Dungeon/Toys");

    /// <summary>
    /// The hint counts as learnt once the key's snapper sits in a Spyna, which is the vault's lock.
    /// Resting in the rock's nest doesn't count, since that is a plain SnapperHolder.
    /// </summary>
    public static Toy VaultKey() =>
        new Toy(Sheet["VaultKey"])
            .Sounds(PickSounds.Metal, DropSounds.Metal)
            .OnPalm()
            .FitsTray()
            .Hints("VaultKey", goal: DungeonWing.Props["Vault/Lock"])
            .With(key => key.LearntWhen(key.Get<Snapper>(), snapper => snapper.GetSnapperHolder() is Spyna));

    public static Toy GoldCoin() => Treasure("GoldCoin", PickSounds.Treasure, DropSounds.Treasure, TrashType.Metal);

    public static Toy Ruby() => Treasure("Ruby", PickSounds.Diamond, DropSounds.Diamond, TrashType.Glass);

    public static Toy Emerald() => Treasure("Emerald", PickSounds.Diamond, DropSounds.Diamond, TrashType.Glass);

    public static Toy GrowingBook() =>
        Book("GrowingBook", 1, CastleSounds.MagicGrow, ParticleType.ResizeToBig, Hues.Lime);

    public static Toy ShrinkingBook() =>
        Book("ShrinkingBook", -1, CastleSounds.MagicShrink, ParticleType.ResizeToSmall, Hues.Pink);

    public static Toy LegWeight()
    {
        // The chain swings from 0 past its goal to -112 at 0.7 of the clip, about 0.32 seconds in,
        // then settles at -102. The clip is made before Worn because the mount's factory captures
        // it.
        var toy = new Toy(Sheet["LegWeight"])
            .Sounds(PickSounds.Chain, DropSounds.Chain)
            .Body(PhysicsBodyType.Mount, "Clasp");
        var dangle = toy.TwoWay(new MotionClip("Dangle", 0.45f).Turn("Chain", 0, (0.7, -112), -102));
        toy.Touchable("Ball")
            .Touchable("Clasp")
            .Body(PhysicsBodyType.Mount, "Ball")
            .FitsTray()
            .Worn(
                () =>
                    new LegWeight
                    {
                        m_Animation = dangle,
                        m_MountTransformOff = toy["Hinge"],
                        m_ScaleTransforms = [toy["Cuff"]],
                        m_Sound = CastleSounds.Floor1.ChainSnap,
                        m_Emotion = ExpressionType.Wow,
                    },
                CharacterLegTrigger.Mark
            )
            .LiesDown(0);
        // The toy stands on its ball, which hangs from the finger and lies beside the cuff.
        var ball = toy["Ball"].Get<Drawable>()!.Bounds.XY;
        // Both values come from the drawn bounds of the ball, so a redrawn ball moves the resting
        // point with it. The Ball part must have a Drawable, or building the toy throws.
        toy.Bottom.m_Center = new Vec2(ball.Center.X, ball.Bottom);
        toy.Bottom.m_Width = ball.Width;
        return toy;
    }

    public static Toy Mop() =>
        Cleaner(new Toy(Sheet["Mop"]).Body(PhysicsBodyType.DynamicInteraction, "Head")).InHand().LiesDown();

    public static Toy ScrubbingBrush() =>
        Cleaner(new Toy(Sheet["ScrubbingBrush"]).Body(PhysicsBodyType.DynamicInteraction)).OnPalm();

    /// <summary>Cleaning tools rub on the first body, and sponges on the second.</summary>
    public static Toy Stain() =>
        new Toy(Sheet["Stain"])
            .Untouchable()
            .Body(PhysicsBodyType.DynamicInteraction)
            .Body(PhysicsBodyType.BubblesTarget)
            .With(stain => stain.Add(() => new Dirt { m_Sprite = stain["Splat"].Get<SpriteView>()! }))
            .With(stain => stain.Part("Splat").Jolts(PickSounds.Tesla));

    private static Toy Treasure(string name, SoundType pick, SoundType drop, TrashType trash) =>
        new Toy(Sheet[name]).Sounds(pick, drop).OnPalm().FitsTray().Recycles(trash);

    /// <summary>
    /// The caller gives the tool its rubbing body first, the mop on its Head and the brush with no
    /// part named, and picks the grip afterwards. That leaves this helper with what both tools do
    /// alike.
    /// </summary>
    private static Toy Cleaner(Toy tool)
    {
        tool.Add<DirtCleaner>();
        tool.Add(() => new LoopSoundWhileDragging { m_Sound = CastleSounds.Floor1.SpongeLoop });
        return tool.Sounds(PickSounds.Wood, DropSounds.Wood).FitsTray();
    }

    /// <summary>
    /// Both books use the same mount type, so the sign of step is what tells their mounts apart: 1
    /// for growing and -1 for shrinking.
    /// </summary>
    private static Toy Book(string name, int step, SoundType spell, ParticleType effect, Rgba glow) =>
        SpellBook(
            Sheet[name],
            spell,
            effect,
            glow,
            () => new KnygaMount { m_MountType = BodyMountType.MagicBookSize, m_EffectDirection = step }
        );

    /// <summary>A book of any spell, from a drawing that has the growing book's parts.</summary>
    public static Toy SpellBook<TMount>(ArtPart art, SoundType spell, ParticleType effect, Rgba glow, Func<TMount> make)
        where TMount : BookMountBase
    {
        var toy = new Toy(art).Sounds(PickSounds.Book, DropSounds.Book).FitsTray();
        Liveliness.SetMoving(toy["Sign"], toy.Art["Sign"]);
        toy.Worn(
            () =>
            {
                // The caller's factory only needs to set what is particular to its spell. The
                // sound, effect, particle streams and charm are assigned after it returns, so
                // values it gave to those fields are overwritten.
                var book = make();
                book.m_Sound = spell;
                book.m_Effect = effect;
                book.m_GlowClosedP = toy.Root.Then("GlowClosed").Sparkles().Stream(2.5).Coloured(glow);
                book.m_GlowOpenP = toy
                    .Root.Then("GlowOpen")
                    .Sparkles()
                    .At(0, 0.3)
                    .Upwards((0.5, 1), 120)
                    .Stream(5)
                    .Coloured(glow);
                book.m_DustP = toy
                    .Root.Then("Dust")
                    .Emits(Bits.Dot)
                    .Stream(3)
                    .Within(0.4)
                    .Falling(0.5)
                    .Living(1.2)
                    .Sized(0.07)
                    .Coloured(Hues.Lemon);
                book.m_OpenObjects = [toy["Charm"]];
                return book;
            },
            CharacterTriggerBody.Mark
        );
        // This looks up the mount that Worn has added, so it has to stay below that call.
        toy.Get<TMount>().m_Emotion = ExpressionType.Neutral_NoSound;
        return toy;
    }
}
