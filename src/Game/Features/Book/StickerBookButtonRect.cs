namespace Marrowvale.Game.Features;

/// <summary>Keeps a button in its corner of the screen while the book slides.</summary>
public class StickerBookButtonRect : PhysicsButtonRect
{
    public override Vec3 GetPosFromCamera(Vec2 point) => StickerBook.Instance.GetBookCamera().ScreenToWorld(point);
}
