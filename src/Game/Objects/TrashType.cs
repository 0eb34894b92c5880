namespace Marrowvale.Game.Objects;

/// <summary>Which bin a thing belongs in.</summary>
public enum TrashType
{
    Food = 0,
    Metal = 1,
    Plastic = 2,
    Glass = 3,
    Material = 4,
}
