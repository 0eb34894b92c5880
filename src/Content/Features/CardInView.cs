namespace Marrowvale.Content.Features;

/// <summary>A bubble's card, which moves up or down beside the thing that it speaks of rather than leave the screen.</summary>
internal sealed class CardInView : Component
{
    private const float Margin = 0.08f;

    public Rect Area;

    public override void OnLateFrame()
    {
        // As the island is left, a card may outlast the camera by a frame.
        if (CameraControll.Instance.OrNull()?.GetCamera() is not { } camera)
        {
            return;
        }
        var lowest = camera.ScreenToWorld(Vec2.Zero).Y + Margin;
        var highest = camera.ScreenToWorld(Screen.Size).Y - Margin;
        var origin = Node.Parent!.Position.Y;
        var size = Node.Parent.WorldScale.Y;
        var up = MathF.Max(0, lowest - origin - size * Area.Bottom);
        var down = MathF.Max(0, origin + size * Area.Top - highest);
        Node.LocalPosition = new(0, (up - down) / size);
    }
}
