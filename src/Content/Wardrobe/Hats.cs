/*
 * Builds the hats and says which one a person starts with. Soft and Metal give a toy its drawing,
 * sounds and tray fit but leave the call of Hat to the caller, while Funny and Magic make that
 * call themselves with a mount that adds a laugh or some magic. OwnHatOf returns method names
 * through nameof, whereas the drawings are looked up by plain strings, so renaming a hat means
 * changing both.
 */
namespace Marrowvale.Content.Wardrobe;

/// <summary>Crowns, caps and helmets for any head.</summary>
[ToyBox]
internal static class Hats
{
    private static ArtSheet Sheet => Art.Sheet("Wardrobe/Hats");

    /// <summary>The hat that somebody has on when the child first meets them, if any.</summary>
    public static string? OwnHatOf(string person) =>
        person switch
        {
            nameof(People.King) => nameof(KingsCrown),
            nameof(People.Princess) => nameof(Tiara),
            nameof(People.Knight) => nameof(KnightsHelmet),
            nameof(People.Cook) => nameof(ChefsHat),
            nameof(People.Jester) => nameof(JestersCap),
            nameof(People.Witch) => nameof(WitchsHat),
            nameof(People.Sailor) => nameof(SailorsCap),
            nameof(People.Santa) => nameof(SantasHat),
            _ => null,
        };

    public static Toy KingsCrown() => Metal("KingsCrown").Hat();

    public static Toy Tiara() => Metal("Tiara").Hat();

    /// <summary>
    /// The one hat here that covers the eyes, which Hat has to be told.
    /// </summary>
    public static Toy KnightsHelmet() => Metal("KnightsHelmet").Hat(coversEyes: true).LiesDown(-90);

    public static Toy VikingsHelmet() =>
        Metal("VikingsHelmet").Hat(() => new HatMount { m_Emotion = ExpressionType.Warcry });

    // Tall hats rest on their side: a hat that is swapped off stays at its wearer's feet, and would hide a child.
    public static Toy ChefsHat() => Soft("ChefsHat").Hat().LiesDown(-75);

    /// <summary>
    /// Uses SinksBack where the wizard's hat, built by the same helper, is given a resting angle.
    /// </summary>
    public static Toy WitchsHat() => Magic("WitchsHat").SinksBack();

    public static Toy WizardsHat() => Magic("WizardsHat").LiesDown(-108);

    /// <summary>
    /// Funny has set cloth sounds by now, so the rattle must come after it to replace them.
    /// </summary>
    public static Toy JestersCap() => Funny("JestersCap").Sounds(PickSounds.Shaker, DropSounds.Shaker).LiesDown(180);

    public static Toy PiratesHat() => Soft("PiratesHat").Hat();

    public static Toy SailorsCap() => Soft("SailorsCap").Hat();

    public static Toy SantasHat() => Soft("SantasHat").Hat();

    public static Toy StrawHat() => Soft("StrawHat").Hat().Sounds(PickSounds.Hay, DropSounds.Hay);

    public static Toy FlowerCrown() => Soft("FlowerCrown").Hat().Sounds(PickSounds.Hay, DropSounds.Hay);

    public static Toy PumpkinCap() => Funny("PumpkinCap");

    public static Toy BunnyEars() => Funny("BunnyEars");

    public static Toy PartyHat() => Funny("PartyHat").LiesDown(-108);

    public static Toy ArchersCap() => Soft("ArchersCap").Hat();

    /// <summary>A rabbit looks out of this hat while it is worn. The hat is too wide to lie on its side.</summary>
    public static Toy TopHat()
    {
        var toy = Soft("TopHat");
        // The motion is made before the mount, because the mount's delegate captures it. The
        // rabbit starts at 0 and ends at 0.64.
        var peek = toy.TwoWay(new MotionClip("Peek", 0.7f).MoveY("Rabbit", 0, (0.4, 0), 0.64).Eased(Ease.OutBack));
        // Opening and closing have a sound each. The first waits 0.3, which falls within the
        // clip's length of 0.7.
        return toy.Hat(() =>
                new HatAnimatedMount
                {
                    m_AnimCont = peek,
                    m_Emotion = ExpressionType.Wow,
                    m_Audio = CastleSounds.MagicGrow,
                    m_AudioDelay = 0.3f,
                    m_CloseAudio = CastleSounds.MagicShrink,
                }
            )
            .LiesDown(180);
    }

    public static Toy PropellerCap()
    {
        var toy = Soft("PropellerCap");
        // Eight full turns make 2880 degrees, or 960 for each unit of the clip's length of 3. A
        // whole number of turns leaves the propeller as it began, so it doesn't jump when the clip
        // ends.
        var whirl = toy.Root.CanPlay(new MotionClip("Whirl", 3).TurnY("Propeller", 0, 8 * 360));
        return toy.Hat(() =>
            new HatAnimatedMount
            {
                m_SinglePlay = true,
                m_Anim = whirl,
                m_Audio = CastleSounds.Floor3.GlobeSpin,
                m_Emotion = ExpressionType.Laugh,
            }
        );
    }

    /// <summary>
    /// Gives no mount, so a caller that forgets Hat gets a toy that was never set up for wearing.
    /// </summary>
    private static Toy Soft(string name) =>
        new Toy(Sheet[name]).Sounds(PickSounds.Clothes, DropSounds.Clothes).FitsTray();

    private static Toy Metal(string name) => Soft(name).Sounds(PickSounds.Metal, DropSounds.Metal);

    /// <summary>
    /// Already calls Hat, so callers add just sounds or a resting angle.
    /// </summary>
    private static Toy Funny(string name) => Soft(name).Hat(() => new HatMount { m_Emotion = ExpressionType.Laugh });

    /// <summary>
    /// Sound and effect belong to the mount and not to the toy, unlike the sounds for picking up
    /// and dropping that Soft sets.
    /// </summary>
    private static Toy Magic(string name) =>
        Soft(name).Hat(() => new HatMount { m_Sound = CastleSounds.MagicDust, m_Effect = ParticleType.MagicDust });
}
