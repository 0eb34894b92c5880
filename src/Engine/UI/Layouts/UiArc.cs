namespace Marrowvale.Engine.UI.Layouts;

/// <summary>The radial layout: children on a circle round the centre, counter-clockwise from a start angle.</summary>
public sealed class UiArc : UiLayout
{
    public float Radius { get; set; } = 100;

    /// <summary>The first child's angle in degrees: 0 is to the right, 270 below.</summary>
    public float StartAngle { get; set; }

    /// <summary>The degrees from one child to the next. With 0 they share the whole circle.</summary>
    public float Step { get; set; }

    protected override void Plan(List<UiRect> children)
    {
        for (var i = 0; i < children.Count; i++)
        {
            var angle = StartAngle + i * (Step == 0 ? 360f / children.Count : Step);
            Put(children[i], Rect.FromCenter(Room.Center + Vec2.FromAngle(angle) * Radius, children[i].Size));
        }
    }
}
