namespace Marrowvale.Game.Runtime;

/// <summary>A table for placement models that want to be found by key.</summary>
public class PlacementModelsRegistrator : RegisterManagerModuleBase<PlacementModelBase>;
