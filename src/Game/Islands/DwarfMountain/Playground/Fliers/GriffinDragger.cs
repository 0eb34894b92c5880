namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Turns a creature round together with the lines and the tilt that are not mirrored with its model.</summary>
public class GriffinDragger : FlipObjectDragger
{
    public LineOnVerlet[] m_Lines = [];
    public DragonRotator m_Rotator = null!;

    /// <summary>The point that is centred in the tray.</summary>
    public Node m_Center = null!;

    public override void SetFlip(bool flip)
    {
        if (flip == m_Flip)
        {
            return;
        }
        base.SetFlip(flip);
        Array.ForEach(m_Lines, line => line.SetFlip(flip));
        m_Rotator.SetFlip(flip);
    }

    public override void PostLoad()
    {
        base.PostLoad();

        // Only the mirrored node tells the facing: a root's scale is positive whichever way its model looks.
        SetFlip(m_Model.LocalScale.X > 0 == m_Invert);
    }

    public override Vec3 GetSelectionPositionDecenter() =>
        base.GetSelectionPositionDecenter().WithX(Node.Position.X - m_Center.Position.X);
}
