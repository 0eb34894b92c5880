/*
 * Makes each wearable trinket from the picture of the same name on one art sheet. A method starts
 * with Soft, Hard or Jingling, which settle the sounds, and then calls a word from WearWords that
 * adds the mount for one place on the body. Those words look markers up by name, so a picture
 * needs the ones its word asks for, such as "Left" and "Right" for glasses.
 */
namespace Marrowvale.Content.Wardrobe;

/// <summary>Small things to wear on the face, round the neck and on the ankle.</summary>
[ToyBox]
internal static class Trinkets
{
    private static ArtSheet Sheet => Art.Sheet("Wardrobe/Trinkets");

    public static Toy RoundGlasses() => Hard("RoundGlasses").Glasses();

    public static Toy SunGlasses() => Hard("SunGlasses").Glasses();

    public static Toy StarGlasses() => Hard("StarGlasses").Glasses();

    public static Toy HeartGlasses() => Hard("HeartGlasses").Glasses();

    public static Toy PartyMask() => Soft("PartyMask").Glasses();

    public static Toy CurlyMoustache() => Soft("CurlyMoustache").Moustache();

    public static Toy BushyMoustache() => Soft("BushyMoustache").Moustache();

    public static Toy WhiteBeard() => Soft("WhiteBeard").Moustache();

    public static Toy PearlNecklace() => Jingling("PearlNecklace").Necklace();

    public static Toy GoldMedal() => Jingling("GoldMedal").Necklace();

    public static Toy FlowerGarland() => Soft("FlowerGarland").Necklace();

    /// <summary>
    /// Necklace() hands its mount only the part "Back". The key's own mount also takes a "Front",
    /// so it goes through Worn directly, with the same neck marker.
    /// </summary>
    public static Toy LuckyKey()
    {
        var toy = Jingling("LuckyKey");
        return toy.Worn(
            () => new KeyNeckleMount { m_NeckleBack = toy["Back"], m_NeckleFront = toy["Front"] },
            CharacterNeckleTrigger.Mark
        );
    }

    public static Toy AnkleBells() => Soft("AnkleBells").Sounds(PickSounds.Shaker, DropSounds.Shaker).OnAnkle();

    /// <summary>
    /// Hard and Jingling build on this too and set their own sounds afterwards, so whatever changes
    /// here beyond the sounds reaches every trinket.
    /// </summary>
    private static Toy Soft(string name) =>
        new Toy(Sheet[name]).Sounds(PickSounds.Clothes, DropSounds.Clothes).FitsTray();

    private static Toy Hard(string name) => Soft(name).Sounds(PickSounds.Plastic, DropSounds.Plastic);

    private static Toy Jingling(string name) => Soft(name).Sounds(PickSounds.Chain, DropSounds.Chain);
}
