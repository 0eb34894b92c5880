namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Takes a touch and does nothing with it, so that nothing behind it gets it.</summary>
public class ClicksBlocker : InteractableObject
{
    public override void ActionDown(Vec3 mousePosition, int index) { }
}
