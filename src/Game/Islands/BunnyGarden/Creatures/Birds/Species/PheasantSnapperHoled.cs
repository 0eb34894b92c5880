namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The pheasant's nest in the grass.</summary>
public class PheasantSnapperHoled : OwlSnapperHolder;
