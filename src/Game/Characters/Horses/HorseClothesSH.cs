namespace Marrowvale.Game.Characters;

/// <summary>The holder on a horse that takes its clothes.</summary>
public class HorseClothesSH : SnapperHolder;
