namespace Marrowvale.Game.Foundation.Utilities;

/// <summary>A marker without behaviour.</summary>
public class DistanceConstrain : AdvancedBehaviour_Old;
