/*
 * Defines the toys that earn magic stickers, four to a family: weapons, little dragons and
 * flowers. Each public method names a prize, and the weapons also choose their idle motion. The
 * family's builder passes both through Earning, which sets up what they share, and then adds its
 * own sounds and way of being held.
 */
namespace Marrowvale.Content.Features;

/// <summary>The weapons, little dragons and flowers that earn stickers.</summary>
[ToyBox]
internal static class MagicToys
{
    public static Toy FlameSword() =>
        Weapon(Prize.FlameSword, Idle(0.9f).Squash("Body", 1, 1.06, 0.97, 1).Sway("Body", 2));

    public static Toy FrostAxe() => Weapon(Prize.FrostAxe, Idle(2.4f).Scale("Body", 1, 1.05, 1));

    public static Toy ThunderHammer() => Weapon(Prize.ThunderHammer, Idle(1.6f).Sway("Body", 3));

    public static Toy MoonStaff() => Weapon(Prize.MoonStaff, Idle(2).Sway("Body", 25).Bob("Body", 0.04));

    public static Toy EmberDragon() => MiniDragon(Prize.EmberDragon);

    public static Toy PuddleDragon() => MiniDragon(Prize.PuddleDragon);

    public static Toy CloverDragon() => MiniDragon(Prize.CloverDragon);

    public static Toy BerryDragon() => MiniDragon(Prize.BerryDragon);

    public static Toy SunBloom() => Flower(Prize.SunBloom);

    public static Toy HeartBloom() => Flower(Prize.HeartBloom);

    public static Toy StarBloom() => Flower(Prize.StarBloom);

    public static Toy FireBloom() => Flower(Prize.FireBloom);

    private static MotionClip Idle(float seconds) => new MotionClip("Idle", seconds).Looping();

    /// <summary>
    /// The prize's enum name is also the name of its drawing in the "MagicToys" sheet, so renaming
    /// one without the other breaks the lookup.
    /// </summary>
    private static Toy Earning(Prize prize, MotionClip idle) =>
        new Toy(FeatureContent.Sheet("MagicToys")[$"{prize}"])
            .Earns(prize)
            .Moves(idle)
            .Snaps()
            .FitsTray()
            .Recycles(TrashType.Plastic);

    /// <summary>
    /// The order of the last steps counts: LearntWhen looks up the hint that Hints adds, and the
    /// mount comes from InHand. The hint ends for good once the mount has a trigger. The four
    /// weapons share one key, though each has its own picture in the bubble.
    /// </summary>
    private static Toy Weapon(Prize prize, MotionClip idle) =>
        Earning(prize, idle)
            .Sounds(PickSounds.Metal, DropSounds.Metal)
            .InHand(() =>
                new ArmsUpMount
                {
                    m_Emotion = ExpressionType.Warcry,
                    m_Sound = CastleSounds.MagicDust,
                    m_Effect = ParticleType.MagicDust,
                }
            )
            .LiesDown()
            .Hints("MagicWeaponDynamic", goal: FeatureContent.Sheet("Lessons")["Child"])
            .With(weapon => weapon.LearntWhen(weapon.Get<Mount>(), mount => mount.GetTrigger() != null));

    /// <summary>
    /// The wing's keys make two flaps of 14 and then stay at 0 until the loop restarts, so the
    /// dragon rests between flutters. The drawing needs parts named Body, Head, Tail and Wing.
    /// </summary>
    private static Toy MiniDragon(Prize prize) =>
        Earning(
                prize,
                Idle(2.2f)
                    .Squash("Body", 1, 1.03, 1)
                    .Sway("Head", 4)
                    .Sway("Tail", 9)
                    .Turn("Wing", 0, 14, 0, 14, 0, 0, 0)
            )
            .Sounds(PickSounds.Toy, DropSounds.Toy)
            .OnPalm();

    private static Toy Flower(Prize prize) =>
        Earning(prize, Idle(3).Sway("Body", 5)).Sounds(PickSounds.Clay, DropSounds.Clay).OnPalm();
}
