namespace Marrowvale.Game.Characters;

/// <summary>The base of the parts that make a creature react to the way it is dragged.</summary>
public class ObjectDragger : InteractableObject
{
    public virtual float GetSelectionWidth() => Get<CharacterBase>()?.Parameters?.m_WidthInGUI ?? 0;

    public virtual Vec3 GetSelectionPositionDecenter() => Get<CharacterBase>()?.GetSelectionCenter() ?? Vec3.Zero;
}
