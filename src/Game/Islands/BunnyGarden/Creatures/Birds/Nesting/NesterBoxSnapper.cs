namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The part of a nest box that goes onto a tree.</summary>
public class NesterBoxSnapper : Snapper;
