namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon gobbles food that was left lying or floating.</summary>
public class SnakeDragonEatFoodPlacementModel : SnakeDragonTakeAndPlacementModelBase
{
    public override void SnapObject()
    {
        Dragon.GetEater().EatFood(Target.Node, 0);
        End();
    }

    public override bool IsObjectStillAvailable() =>
        FinalizeUnless(Logic.m_SnakeIslandReg.GetFood().Contains(Target) || IsLyingAbout(Target));
}
