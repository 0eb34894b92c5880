namespace Marrowvale.Content.Features;

/// <summary>
/// A bubble's card, which moves up or down beside the thing that it speaks of rather than leave the screen. One that hangs
/// below goes above where it would cover a face.
/// </summary>
internal sealed class CardInView : Component
{
    private const float Margin = 0.08f;

    /// <summary>How far it draws back, so as not to cover that thing.</summary>
    private const float Aside = 0.3f;

    private const float MostOfFace = 0.15f;
    private const float RiseSpeed = 18;

    public Rect Area;

    private float _rise;

    public override void OnLateFrame()
    {
        // As the island is left, a card may outlast the camera by a frame.
        if (CameraControll.Instance.OrNull()?.GetCamera() is not { } camera)
        {
            return;
        }
        var bubble = Node.Parent!;
        var (lowest, highest) = (
            camera.ScreenToWorld(Vec2.Zero).Y + Margin,
            camera.ScreenToWorld(Screen.Size).Y - Margin
        );
        if (bubble.Find("Trail") is { } trail)
        {
            Rise(trail, bubble);
        }
        var (origin, size) = (bubble.Position.Y + bubble.WorldScale.Y * _rise, bubble.WorldScale.Y);
        var up = MathF.Max(0, lowest - origin - size * Area.Bottom);
        var down = MathF.Max(0, origin + size * Area.Top - highest);
        var by = (up - down) / size;
        Node.LocalPosition = new(-MathF.Min(MathF.Abs(by), Aside), _rise + by);
    }

    private void Rise(Node trail, Node bubble)
    {
        var above = -2 * Area.Center.Y;
        var goal = HidesFace(bubble, 0) && !HidesFace(bubble, above) ? above : 0;
        _rise = Maths.MoveTowards(_rise, goal, RiseSpeed * Clock.Delta);
        trail.LocalScale = new(1, _rise > above / 2 ? -1 : 1, 1);
    }

    private bool HidesFace(Node bubble, float rise)
    {
        // It may still be opening.
        var side = MathF.Sign(bubble.WorldScale.X);
        var middle = bubble.Position.XY + new Vec2(side * Area.Center.X, Area.Center.Y + rise);
        var card = Rect.FromCenter(middle, Area.Size);
        return Array.Exists(
            DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<CharacterBase>(),
            person =>
                Faces.Of(person.Node) is { } face
                && face.Overlaps(card)
                && face.Intersection(card) is var hidden
                && hidden.Width * hidden.Height > MostOfFace * face.Width * face.Height
        );
    }
}
