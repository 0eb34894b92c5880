namespace Marrowvale.Game.Scene;

/// <summary>How long a sound takes to fade when it is paused, resumed or stopped.</summary>
public sealed class PauseStopTime(float seconds) : AudioParameter(seconds);
