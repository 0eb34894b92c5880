namespace Marrowvale.Game.Foundation;

/// <summary>A marker without behaviour.</summary>
public class DistanceConstrain : AdvancedBehaviour_Old;
