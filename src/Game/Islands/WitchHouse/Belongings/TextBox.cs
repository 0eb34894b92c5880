namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Marks a place for a text; it does nothing by itself.</summary>
public class TextBox : Component;
