namespace Marrowvale.Game.Features.Hints;

/// <summary>The snowman station's hint: timed, and started only by a call.</summary>
public class SnowmanStaticHint : TimedHint;
