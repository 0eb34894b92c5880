namespace Marrowvale.Game.Props;

/// <summary>The snowman station's hint: timed, and started only by a call.</summary>
public class SnowmanStaticHint : TimedHint;
