using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Horses;

/// <summary>How a horse stands, dances and lies.</summary>
internal static class Gaits
{
    public const string Rest = "Rest";

    private const float Fade = 0.25f;

    public static StateGraph Graph() =>
        new StateGraph()
            .State(Standing())
            .While(CharacterAnimations.Dancing, Prancing(), Fade)
            // The head is out of the way of what a rider holds, except in the barn, which has no room for that.
            .While(Rest, Lying(Rest).Turn("Neck", 11, 14, 11).MoveX("Head", -0.25), Fade)
            .While(FarmHouseSH.Lay, Lying(FarmHouseSH.Lay).Turn("Neck", 4, 7, 4), Fade);

    private static MotionClip Standing() =>
        new MotionClip(CharacterAnimations.Idle, 4.2f)
            .Looping()
            .Sway("Neck", 1.8)
            .Turn("Tail", 0, 10, -4, 14, 0, 2, 0)
            .Turn("Ear", 0, 0, 0, 0, -16, 0, -12, 0, 0, 0)
            .Turn("FarEar", 0, 12, 0, 0, 0, 0, 0, 0, 0, 0);

    /// <summary>Two hops to a loop, with the diagonal pairs of legs lifted in turn.</summary>
    private static MotionClip Prancing()
    {
        var clip = new MotionClip(CharacterAnimations.Dancing, 0.8f)
            .Looping()
            .MoveY("Body", 0, 0.11, 0, 0.11, 0)
            .Turn("Body", 0, -3.5, 0, 2, 0)
            // The head is out of the way of what the rider holds.
            .Turn("Neck", 16, 11, 16, 11, 16)
            .MoveX("Head", -0.25)
            .Turn("Tail", 8, 30, 8, 30, 8)
            .Turn("Ear", -10, 4, -10, 4, -10)
            .Turn("FarEar", 10, -4, 10, -4, 10);
        foreach (
            var (leg, first, lift) in ((string, bool, double)[])
                [("Fore", true, -58), ("FarHind", true, -24), ("FarFore", false, -80), ("Hind", false, -24)]
        )
        {
            var (a, b) = first ? (lift, 8.0) : (8.0, lift);
            clip.Turn(leg, 0, a, 0, b, 0).Turn(leg + "Low", 0, first ? -1.4 * a : 0, 0, first ? 0 : -1.4 * b, 0);
        }

        return clip;
    }

    private static MotionClip Lying(string name)
    {
        var clip = new MotionClip(name, 4).Looping().MoveY("Body", -0.66, -0.645, -0.66).Turn("Tail", 22, 30, 22);
        foreach (var leg in (string[])["Fore", "FarFore", "Hind", "FarHind"])
        {
            clip.MoveY(leg, -0.1)
                .Turn(leg, -80)
                .Turn(leg + "Low", leg.EndsWith("Fore", StringComparison.Ordinal) ? 165 : -10);
        }

        return clip;
    }
}
