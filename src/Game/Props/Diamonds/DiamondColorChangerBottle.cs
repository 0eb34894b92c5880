/*
 * Passes its own two water colours and dye colour to the changer at a touch and starts its pouring
 * clip along with the change.
 */
namespace Marrowvale.Game.Props;

/// <summary>A bottle of dye, which a touch pours into the colour changer.</summary>
public class DiamondColorChangerBottle : InteractableObject
{
    public const string IdleClip = "WaterFlowIdle";
    public const string PourClip = "WaterFlowStart";

    public DiamondColorChanger m_Changer = null!;
    public Rgba m_FrontColor;
    public Rgba m_BackColor;
    public ClipPlayer m_Animation = null!;
    public Diamond.DiamondColors m_ColorType;

    public override void OnActivate() => m_Animation.Play(IdleClip);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // While a change runs, a touch gets no further than the base call, so the colours under
        // way stay.
        if (!m_Changer.IsInProgress())
        {
            m_Changer.ChangeColor(m_FrontColor, m_BackColor, m_ColorType);
            m_Animation.Play(PourClip);
        }
    }
}
