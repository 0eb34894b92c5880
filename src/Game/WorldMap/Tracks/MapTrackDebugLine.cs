namespace Marrowvale.Game.WorldMap;

/// <summary>Marks the points of a route or a loop, for tools that draw it. It does nothing in play.</summary>
public class MapTrackDebugLine : MapDebugLine;
