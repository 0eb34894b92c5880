namespace Marrowvale.Game.Characters;

/// <summary>The kinds of parts of the clothes kit.</summary>
public enum ClothesViewType
{
    Body,
    Legs,
    Shoes,
    Scarf,
    Hands,
    Hat,
    Face,
    Box,
}
