/*
 * Builds the figures from a name, a voice and an outfit, two of them with an extra number after
 * the voice; a with expression copies the voice preset, so the shared preset stays unchanged.
 */
namespace Marrowvale.Content.Islands.Castle;

/// <summary>The people who live on the castle's top floor.</summary>
[ToyBox]
internal static class ChamberFolk
{
    public static Figure Chamberlain() =>
        Figure.Of(new("Chamberlain", Voice.Grandpa with { Pace = 0.8 }) { Outfit = Outfit.GrandpasVest });

    public static Figure Nanny() =>
        Figure.Of(new("Nanny", Voice.Granny with { Pace = 1.15 }) { Outfit = Outfit.CooksApron });

    public static Figure Goldie() => Figure.Of(new("Goldie", Voice.Girl, 0.9f) { Outfit = Outfit.SunDress });

    public static Figure RoyalBaby() =>
        Figure.Baby(new("RoyalBaby", Voice.Baby with { Pitch = 520 }, 0.58f) { Outfit = Outfit.DuckRomper });
}
