namespace Marrowvale.Game.Props;

/// <summary>A plate of the scales, which a finger holds down.</summary>
public class ScalesPlate : InteractableObject
{
    public Scales m_Scales = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Scales.CalculateScalesPosition(fast: false);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Scales.CalculateScalesPosition(fast: false);
    }
}
