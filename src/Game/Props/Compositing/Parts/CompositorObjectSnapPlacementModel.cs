namespace Marrowvale.Game.Kits.Compositing.Parts;

/// <summary>A kit part sliding into its slot.</summary>
public class CompositorObjectSnapPlacementModel : StandardSnapPlacementModel;
