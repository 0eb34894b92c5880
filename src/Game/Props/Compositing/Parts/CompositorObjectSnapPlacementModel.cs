namespace Marrowvale.Game.Props;

/// <summary>A kit part sliding into its slot.</summary>
public class CompositorObjectSnapPlacementModel : StandardSnapPlacementModel;
