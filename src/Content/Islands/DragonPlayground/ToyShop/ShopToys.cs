/*
 * Makes the shop's own toys: two blasters, a drawing hand, a rocket and a plush dragon. Plastic is
 * the common start of all but the plush dragon and gives them their picture, their sounds and a
 * place on a tray. The blasters and the hand then get effects and a component that drives these.
 * The parts an effect needs are made before the component that takes them.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The toys that are to be had only in the shop.</summary>
[ToyBox]
internal static class ShopToys
{
    /// <summary>
    /// Holds the builder under a name, so that the magic hand can be given a source for its trails
    /// and not one finished trail.
    /// </summary>
    private static readonly Template Trail = new("MagicTrail", BuildTrail);

    public static ArtSheet Sheet => PlaygroundIsland.Sheet("ToyShop/Toys");

    public static Toy ButterflyBlaster()
    {
        var gun = Plastic(nameof(ButterflyBlaster)).SoundsOnTouch(CastleSounds.MagicDust);
        // The butterflies rest at these four spots on the gun. The mount below gets the swarm
        // itself, so the delay and the speed set here hold for it too.
        var swarm = gun.AddSwarm(
            Sheet["Butterfly"],
            CastleSounds.Null,
            [new(0.46f, 0.42f), new(0.5f, 0.62f), new(0.42f, 0.82f), new(-0.05f, 0.88f)]
        );
        swarm.m_ReturnDelay = 0.5f;
        swarm.m_ReturnSpeed = 2.5f;
        return gun.InHand(() => new MagicGun1Mount { m_ZigZag = swarm });
    }

    public static Toy StarBlaster()
    {
        var gun = Plastic(nameof(StarBlaster)).SoundsWhileHeld(RovidavSounds.ElectricPhaser);
        // This clip has no motion in it; it gives the mount a name to play when the rotor should
        // rest.
        var idle = new MotionClip("Idle");
        var run = new MotionClip("Run", 0.6f).Looping().Spin("Rotor", -1).Squash("Barrel", 1, 1.08, 0.94, 1);
        // The stars are set up but left off, and the mount gets the same node as m_Particles to
        // work with.
        gun["Muzzle"]
            .Emits(Bits.Star)
            .Stream(16)
            .Towards(10, (2.5, 4), 30)
            .Slowing(1)
            .Spinning()
            .Living((0.7, 1.1))
            .Sized((0.18, 0.36))
            .Coloured(Hues.Party)
            .Off();
        // The clips' names are read from the clips themselves, so renaming one cannot part it from
        // the mount.
        return gun.InHand(() =>
            new MagicGun3Mount
            {
                m_Animation = gun.Root.CanPlay(idle, run),
                m_Particles = gun["Muzzle"],
                m_IdleName = idle.Name,
                m_RunName = run.Name,
            }
        );
    }

    public static Toy MagicHand() =>
        Plastic(nameof(MagicHand))
            .SoundsWhileHeld(RovidavSounds.MagicDrawing)
            .InHand()
            .With(it => it.Add(() => new RovidavMagicHand { m_SourceTemplate = Trail, m_Finger = it["Finger"] }));

    public static Toy ToyRocket() => Plastic(nameof(ToyRocket)).OnPalm();

    public static Toy PlushDragon() =>
        new Toy(Sheet["PlushDragon"]).Sounds(PickSounds.Clothes, DropSounds.Clothes).Pocketable();

    /// <summary>
    /// Callers pass the nameof of their own method, so the method's name is also the picture's key:
    /// renaming a method means renaming its picture.
    /// </summary>
    private static Toy Plastic(string name) =>
        new Toy(Sheet[name]).Sounds(PickSounds.Plastic, DropSounds.Plastic).FitsTray();

    private static Node BuildTrail() =>
        new Node()
            .Emits(Bits.Star, Bits.Sparkle, Bits.Heart)
            .Stream(55)
            .Within(0.06)
            .Spinning(40)
            .Living((4, 5))
            .Sized((0.3, 0.46))
            .Coloured(Hues.Party)
            .Node;
}
