namespace Marrowvale.Game.WorldMap;

/// <summary>The signpost on the shore, which sends the ship on its way.</summary>
public class ShipSignPostButton : PushUpInsideDoubleImageButton
{
    public ShipMoving m_Ship = null!;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        Node.PlaySound(PickSounds.Plastic);
    }

    public override void Do() => m_Ship.OnSignPost();
}
