/*
 * Defines the cast, with one method for each character that builds a new Figure from a Person.
 * Most go through Figure.Of, which notes the head template and the outfit's number in the
 * character's data, while giants get head, skin and clothes on the template itself. The name
 * string ties it together: head, skin and hair colour are looked up by it, and building a head
 * template loads the toy of that name to read its scale. A name without a head in the drawing
 * therefore fails, and the two must be renamed together.
 */
namespace Marrowvale.Content.Characters;

/// <summary>The cast.</summary>
[ToyBox]
internal static class People
{
    private const float Adult = 1.04f;
    /// <summary>
    /// This is below the 0.92 of Figure's TallestChild, so whoever has this size gets the
    /// SnakeDragonSmallMarker, while the Prince with 0.97 gets the SnakeDragonPrisonMarker.
    /// </summary>
    private const float Child = 0.9f;

    /// <summary>
    /// The with expression copies the shared voice and changes only the values named, so other men
    /// keep theirs.
    /// </summary>
    public static Figure King() =>
        Figure.Of(new("King", Voice.Man with { Pitch = 120 }, 1.08f) { Outfit = Outfit.RoyalRobe });

    public static Figure Queen() =>
        Figure.Of(new("Queen", Voice.Woman with { Pitch = 215, Pace = 0.92 }, 1.08f) { Outfit = Outfit.QueensGown });

    public static Figure Princess() =>
        Figure.Of(new("Princess", Voice.Girl with { Pitch = 380 }, 0.95f) { Outfit = Outfit.PrincessDress });

    public static Figure Prince() =>
        Figure.Of(new("Prince", Voice.Boy with { Pitch = 255, Throat = 0.82 }, 0.97f) { Outfit = Outfit.PrincesSuit });

    public static Figure Knight() =>
        Figure.Of(new("Knight", Voice.Woman with { Pitch = 200, Pace = 1.1 }, Adult) { Outfit = Outfit.KnightsArmour });

    public static Figure Cook() =>
        Figure.Of(new("Cook", Voice.Woman with { Pitch = 275 }) { Outfit = Outfit.CooksApron });

    public static Figure Smith() =>
        Figure.Of(new("Smith", Voice.Man with { Pitch = 105, Throat = 1.08 }, 1.14f) { Outfit = Outfit.SmithsApron });

    public static Figure Jester() =>
        Figure.Of(
            new("Jester", Voice.Man with { Pitch = 205, Throat = 0.82, Pace = 1.3 }) { Outfit = Outfit.JestersMotley }
        );

    public static Figure Witch() =>
        Figure.Of(
            new("Witch", Voice.Granny with { Pitch = 310, Pace = 1.15, Growl = 0.35 }) { Outfit = Outfit.WitchsDress }
        );

    public static Figure Sailor() =>
        Figure.Of(new("Sailor", Voice.Man with { Pitch = 150, Growl = 0.3 }, Adult) { Outfit = Outfit.SailorsSuit });

    public static Figure Netmender() =>
        Figure.Of(new("Netmender", Voice.Woman with { Pitch = 215 }) { Outfit = Outfit.GrannysShawl });

    public static Figure Milkmaid() =>
        Figure.Of(
            new("Milkmaid", Voice.Woman with { Pitch = 260, Pace = 1.1 }, 0.97f) { Outfit = Outfit.RedKnitDress }
        );

    public static Figure Lookout() =>
        Figure.Of(new("Lookout", Voice.Girl with { Pitch = 370 }, 0.82f) { Outfit = Outfit.SailorsSuit });

    public static Figure Deckhand() =>
        Figure.Of(new("Deckhand", Voice.Boy with { Pitch = 315 }, 0.84f) { Outfit = Outfit.PlayClothes });

    public static Figure Oarsman() =>
        Figure.Of(new("Oarsman", Voice.Man with { Pitch = 120 }) { Outfit = Outfit.MinersJerkin });

    public static Figure Granny() => Figure.Of(new("Granny", Voice.Granny, 0.96f) { Outfit = Outfit.GrannysShawl });

    public static Figure Grandpa() => Figure.Of(new("Grandpa", Voice.Grandpa) { Outfit = Outfit.GrandpasVest });

    public static Figure Girl() => Figure.Of(new("Girl", Voice.Girl, 0.86f) { Outfit = Outfit.SunDress });

    public static Figure Boy() => Figure.Of(new("Boy", Voice.Boy, Child) { Outfit = Outfit.PlayClothes });

    public static Figure Redhead() =>
        Figure.Of(new("Redhead", Voice.Girl with { Pitch = 325, Pace = 1.25 }, Child) { Outfit = Outfit.Dungarees });

    /// <summary>
    /// Made by Figure.Of and not by Figure.Baby, so this one gets the CharacterAnimator and is not
    /// limited to sitting and lying.
    /// </summary>
    public static Figure Toddler() => Figure.Of(new("Toddler", Voice.Baby, 0.74f) { Outfit = Outfit.DuckRomper });

    public static Figure Santa() =>
        Figure.Of(new("Santa", Voice.Man with { Pitch = 110, Pace = 0.85 }, 1.14f) { Outfit = Outfit.SantasSuit });

    public static Figure Elf() =>
        Figure.Of(new("Elf", Voice.Boy with { Pitch = 400, Pace = 1.35 }, 0.78f) { Outfit = Outfit.Dungarees });

    /// <summary>
    /// The size stays 1 because Figure.Dwarf applies Rig.DwarfHeight itself; a smaller size here
    /// would shrink him twice.
    /// </summary>
    public static Figure Dwarf() => Figure.Dwarf(new("Dwarf", Voice.Dwarf) { Outfit = Outfit.MinersJerkin });

    /// <summary>
    /// No outfit is given, since giants wear the sheet part called after them, here "GiantClothes".
    /// The tray scale is 2.1 / 2.7 / 1.7^0.85, about 0.5, so his 4.59 units become about 2.27
    /// there, against 2.1 for somebody of size 1.
    /// </summary>
    public static Figure Giant() => Figure.Giant(new("Giant", Voice.Giant, 1.7f));

    /// <summary>A giant of living rock.</summary>
    public static Figure Rocky() =>
        Figure
            .Giant<GiantRock>(new("Rocky", Voice.Giant with { Pitch = 78, Throat = 1.3 }, 1.45f))
            .Sounds(PickSounds.Stone, DropSounds.HeavyRock);

    /// <summary>The boy from the beanstalk.</summary>
    public static Figure Jack() =>
        Figure.AmongGiants(new("Jack", Voice.Boy with { Pitch = 290 }, Child) { Outfit = Outfit.MinersJerkin });

    public static Figure Giantess() =>
        Figure.Giant(new("Giantess", Voice.Giant with { Pitch = 150, Throat = 1.05 }, 1.6f));
}
