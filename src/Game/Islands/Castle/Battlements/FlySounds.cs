namespace Marrowvale.Game.Islands.Castle;

/// <summary>The whistles of a shot in the air, which the cannon and the catapult share.</summary>
internal static class FlySounds
{
    public static SoundType[] All() =>
        [
            CastleSounds.Floor3.RockFly1,
            CastleSounds.Floor3.RockFly2,
            CastleSounds.Floor3.RockFly3,
            CastleSounds.Floor3.RockFly4,
        ];
}
