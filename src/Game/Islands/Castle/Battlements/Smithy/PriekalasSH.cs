namespace Marrowvale.Game.Islands.Castle.Battlements.Smithy;

/// <summary>The anvil: the only holder in which a thing can be hammered.</summary>
public class PriekalasSH : SnapperHolder;
