/*
 * Moves the shape changer's choice by m_Delta at a press, and shrinks the button until the finger
 * lifts.
 */
namespace Marrowvale.Game.Props;

/// <summary>An arrow that steps through the shape changer's shapes.</summary>
public class DiamondShapeChangerFormButton : InteractableObject
{
    public DiamondShapeChanger m_Changer = null!;
    public int m_Delta = 1;
    public Node m_Button = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlaySound(PickSounds.Plastic);
        m_Button.LocalScale = DiamondShapeChanger.PressedScale;
        // During a cut the button still sounds and shrinks, but the shape that Recut will use
        // stays fixed.
        if (!m_Changer.IsInProcess())
        {
            m_Changer.SetShapeType(m_Changer.GetShapeType() + m_Delta);
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Button.LocalScale = Vec3.One;
    }
}
