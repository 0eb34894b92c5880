namespace Marrowvale.Content.Islands;

/// <summary>What the islands' landing places have in common.</summary>
internal static class Shores
{
    /// <summary>The entry floor with its ship. <paramref name="life"/> adds what moves by itself to the waves.</summary>
    public static Floor AddShore(
        this Island island,
        string folder,
        Soundscape sounds,
        Func<MotionClip, MotionClip>? life = null
    )
    {
        var shore = island.AddFloor(Art.Sheet($"Islands/{folder}/Shore"));
        island.Sounds(sounds);
        shore.MoorsShip(at: "Mooring", signpost: "SignpostSpot");
        shore.StartsAt("Mooring");
        shore["Waves"].Plays(new MotionClip("Swell", 4).Looping().MoveX("", 0, 0.25, 0).Bob("", 0.04));
        if (life is not null)
        {
            shore.Root.Plays(life(new MotionClip("Life", 12).Looping()));
        }
        return shore;
    }

    /// <summary>A door on a hinge at its origin, which swings open to its edge.</summary>
    public static MotionClip Swings(this MotionClip clip, string leaf) =>
        clip.ScaleX(leaf, 1, 0.14).Eased(Ease.OutBack);
}
