namespace Marrowvale.Game.Islands.Castle;

/// <summary>Puts a fish into the hand that catches the leaping one.</summary>
public class FishJumpingIC : ObjectInstanceCreator
{
    public FishJumping m_FishJumping = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_FishJumping.RestartFish();
    }
}
