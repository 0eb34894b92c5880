namespace Marrowvale.Game.Props;

/// <summary>A track on which each wave brings a new runner.</summary>
public class TrackRunnersSource : TrackRunnersSourceBase;
