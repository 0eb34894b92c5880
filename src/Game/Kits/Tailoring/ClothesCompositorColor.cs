namespace Marrowvale.Game.Kits;

/// <summary>A swatch that shows one of the clothes' main colours.</summary>
public class ClothesCompositorColor : CompositorColor
{
    public override void OnFirstFrame() =>
        Show(ConstructableClothesManager.Instance.GetColor(ConstructableClothesManagerColorType.Main, m_Index));
}
