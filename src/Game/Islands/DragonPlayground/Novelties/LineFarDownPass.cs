namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The part of a peeping line toy that a finger sends out all the way.</summary>
public class LineFarDownPass : InteractableObject
{
    private const float ReturnSeconds = 0.8f;

    public LineFarIfEnabled m_Far = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        CancelCall(nameof(Up));
        m_Far.Down(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        CallLater(nameof(Up), ReturnSeconds);
    }

    public void Up() => m_Far.Down(false);
}
