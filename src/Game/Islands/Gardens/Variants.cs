namespace Marrowvale.Game.Islands.Gardens;

/// <summary>Picks among the pictures and sounds of which the garden has several.</summary>
internal static class Variants
{
    /// <summary>The four sounds of something that has just grown.</summary>
    public static SoundType[] SproutSounds =>
        [
            ForestSounds.Floor2.SproutAp1,
            ForestSounds.Floor2.SproutAp2,
            ForestSounds.Floor2.SproutAp3,
            ForestSounds.Floor2.SproutAp4,
        ];

    /// <summary>Shows one of the pictures; with an index that none has, none.</summary>
    public static void ShowOnly(this Node[] pictures, int index)
    {
        for (var i = 0; i < pictures.Length; i++)
        {
            pictures[i].SetActive(i == index);
        }
    }

    public static void PlayAnyOf(this Node node, SoundType[] sounds, float delay = 0)
    {
        if (sounds.Length > 0)
        {
            node.PlaySound(sounds[Rng.Range(0, 10_000) % sounds.Length], delay);
        }
    }
}
