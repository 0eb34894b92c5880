namespace Marrowvale.Game.Islands.WitchHouse.Belongings;

/// <summary>Marks a place for a text; it does nothing by itself.</summary>
public class TextBox : Component;
