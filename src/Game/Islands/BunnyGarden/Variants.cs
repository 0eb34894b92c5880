namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Sounds of which the garden has several.</summary>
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
}
