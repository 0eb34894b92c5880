namespace Marrowvale.Game.Objects;

/// <summary>The base of the plain records that tell a placement model what to do; they are never saved.</summary>
public class PlacementModelBaseParams;
