/*
 * Lists the sound, the effect and the length in seconds for each kind of achievement, and sets up
 * the manager with one source per row, on the same node.
 */
namespace Marrowvale.Content.Effects;

/// <summary>How each kind of achievement is celebrated.</summary>
internal static class Celebrations
{
    // While a magic drink takes hold, it makes its own sound.
    private static readonly (AchievementType Type, SoundType Sound, ParticleType Effect, float Seconds)[] Table =
    [
        (AchievementType.SimpleAchievement, CastleSounds.MagicDust, ParticleType.MagicDust, 3),
        (AchievementType.CharacterCreation, CastleSounds.MagicGrow, ParticleType.MagicEggHatch, 3),
        (AchievementType.MagicConvertionIntro, PickSounds.Null, ParticleType.FRS_MagicConvertionIntro, 6),
        (
            AchievementType.MagicConvertionOutro,
            ForestSounds.Floor2.ConvertionOutro,
            ParticleType.FRS_MagicConvertionOutro,
            3
        ),
        (AchievementType.XMasGiftUnpack, ForestSounds.XMas_Gift_Unpack2, ParticleType.FRS_XMasGiftUnpack, 3),
    ];

    public static void AddManagerTo(Node parent)
    {
        var node = new Node("Achievements", parent);
        node.Add<AchievementManager>();
        foreach (var row in Table)
        {
            // The row is taken apart by position, not by name, so the columns of Table must keep
            // the order of these fields. The first row gives MagicDust as both sound and effect,
            // for 3 seconds.
            node.Add<AchievementManagerSourceEntity>(source =>
                (source.m_Type, source.m_AudioEffect, source.m_VisualEffect, source.m_TimeLength) = row
            );
        }
    }
}
