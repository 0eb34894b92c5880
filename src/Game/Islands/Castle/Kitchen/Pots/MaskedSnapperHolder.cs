namespace Marrowvale.Game.Islands.Castle;

/// <summary>A bowl whose rim cuts off the part of the food that is inside it.</summary>
public class MaskedSnapperHolder : SnapperHolder
{
    public Material m_MaskMaterial = null!;

    /// <summary>The mask's rectangles follow the place of the food in its spot.</summary>
    public bool m_MaterialIsMovable;
    public Vec4 m_MaterialOffset;
    public Vec4 m_MaterialOffset2;

    /// <summary>A load plays no effects, which mask the food, and it would stick out through the bowl.</summary>
    public override void PostLoad()
    {
        base.PostLoad();
        foreach (var food in GetSnappedSnappers().OfType<Snapper>())
        {
            ApplyMask(food, true);
        }
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        ApplyMask(snapper, false);
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        ApplyMask(snapper, true);
    }

    public override Node? PlayDefaultParticles(Node snapper) =>
        Soup.TintSplash(base.PlayDefaultParticles(snapper), Node);

    public void ApplyMask(Snapper snapper, bool on)
    {
        var place = snapper.Node.LocalPosition;
        foreach (var picture in snapper.GetAllBelow<Drawable>().Where(part => !part.Node.Has<ParticleEmitter>()))
        {
            var mask = m_MaskMaterial.Copy().Set(MaterialKeys.UseClip, on ? 1 : 0);
            if (m_MaterialIsMovable)
            {
                mask.Set(MaterialKeys.ClipRect, SeenFrom(place, m_MaterialOffset));
                mask.Set(MaterialKeys.SecondClipRect, SeenFrom(place, m_MaterialOffset2));
            }

            picture.Material = mask;
        }
    }

    private static Vec4 SeenFrom(Vec3 place, Vec4 area) => new(area.X - place.X, area.Y - place.Y, area.Z, area.W);
}
