using Table = Marrowvale.Game.Characters.ConstructableClothesManagerColorType;

namespace Marrowvale.Game.Kits;

/// <summary>Which colour table paints the red, the green and the blue of a garment's art.</summary>
public class ClothesColoringModel : StateMicroSaveData
{
    public Table Red;
    public Table Green;
    public Table Blue;

    public ClothesColoringModel() { }

    public ClothesColoringModel(Table red, Table green, Table blue)
    {
        Red = red;
        Green = green;
        Blue = blue;
    }
}
