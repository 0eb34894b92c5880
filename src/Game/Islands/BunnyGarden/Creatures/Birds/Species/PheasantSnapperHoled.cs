namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Species;

/// <summary>The pheasant's nest in the grass.</summary>
public class PheasantSnapperHoled : OwlSnapperHolder;
