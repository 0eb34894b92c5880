namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A brownie goes into the tray only by itself: out of any hand that holds it, and lively as ever.</summary>
public class BrownieSelectificator : SelificatorBase
{
    public override void SetGui()
    {
        Run<Mount>(mount => mount.GetTrigger()?.UnMountForcedAll());
        Node.EnableBodies(true, CharacterSelection.BodyKey);
    }
}
