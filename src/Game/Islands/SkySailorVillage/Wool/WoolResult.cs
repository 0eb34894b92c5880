/*
 * Holds one colour for a ball of wool, shows it on the sprites below, and saves it as a single
 * number.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A ball of wool, which keeps the colour of its sheep.</summary>
public class WoolResult : InteractableObject
{
    public Rgba m_Color = Rgba.White;

    public void SetColor(Rgba c)
    {
        m_Color = c;
        RunChilds<SpriteView>(sprite => sprite.Tint = c);
    }

    public override StateMicroSaveData GetState() =>
        new UIntMicroSaveData { ValueUI = ColorConverter.Convert(m_Color) };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is UIntMicroSaveData saved)
        {
            // SetColor tints the sprites as well as setting the field; data of another type
            // changes nothing.
            SetColor(ColorConverter.Convert(saved.ValueUI));
        }
    }
}
