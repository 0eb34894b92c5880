namespace Marrowvale.Game.Props;

/// <summary>The end of a present's ribbon: the box swells as it is pulled, and bursts when it is pulled far enough.</summary>
public class ConstructableGiftDraging : InteractableObject
{
    private const float UnpackDistance = 2.9f;
    private const float FullestDistance = 3;
    private const float MostSwell = 0.35f;

    /// <summary>Where the ribbon is tied.</summary>
    public Node m_Root = null!;
    public GiftBox m_box = null!;

    /// <summary>The ribbon's waving, while nobody holds it.</summary>
    public ClipPlayer m_Animation = null!;
    public Node m_ScaleTransform = null!;

    public override void OnActivate() => m_Animation.Play();

    public override void PostLoad()
    {
        base.PostLoad();
        m_Animation.Play();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Animation.Stop();
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        var pull = Vec2.Distance(m_Root.Position.XY, Node.Position.XY);
        if (pull > UnpackDistance)
        {
            m_box.Unpack();
        }

        Swell(1 + MathF.Min(pull, FullestDistance) / FullestDistance * MostSwell, 0.01f);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Animation.Play();
        Swell(1, 0.5f);
    }

    private void Swell(float size, float seconds) =>
        TweenAdaptive.Begin(m_ScaleTransform).LocalScale(Vec3.One * size, seconds).Go();
}
