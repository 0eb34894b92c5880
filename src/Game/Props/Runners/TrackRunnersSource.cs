namespace Marrowvale.Game.Features.Runners;

/// <summary>A track on which each wave brings a new runner.</summary>
public class TrackRunnersSource : TrackRunnersSourceBase;
