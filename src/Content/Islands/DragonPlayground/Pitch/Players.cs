/*
 * Describes the figures of the ball game as factories without parameters, so that PitchWing can
 * pass Goalie to Put uncalled. They differ in voice, outfit and size argument, and the referee
 * also carries a marker component.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The people of the ball game.</summary>
[ToyBox]
internal static class Players
{
    public static Figure Striker() =>
        Figure.Of(new("Striker", Voice.Girl with { Pitch = 335, Pace = 1.2 }, 0.88f) { Outfit = Outfit.BlueKit });

    public static Figure Goalie() =>
        Figure.Of(new("Goalie", Voice.Boy with { Pitch = 285 }, 0.92f) { Outfit = Outfit.RedKit });

    /// <summary>The referee keeps his hands off the ball.</summary>
    public static Figure Referee() =>
        Figure
            .Of(new("Referee", Voice.Man with { Pitch = 165, Pace = 1.2 }, 0.96f) { Outfit = Outfit.RefereesStripes })
            .With(it => it.Add<RovidavBallNotMountMarker>());
}
