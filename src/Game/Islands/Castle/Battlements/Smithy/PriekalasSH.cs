namespace Marrowvale.Game.Islands.Castle;

/// <summary>The anvil: the only holder in which a thing can be hammered.</summary>
public class PriekalasSH : SnapperHolder;
