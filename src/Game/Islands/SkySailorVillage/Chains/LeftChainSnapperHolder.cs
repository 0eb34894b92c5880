namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The hook of the chains, the only holder that the sunken chest goes into.</summary>
public class LeftChainSnapperHolder : SnapperHolder;
