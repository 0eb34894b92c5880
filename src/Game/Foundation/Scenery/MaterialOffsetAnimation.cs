/*
 * Takes the drawable's own material and its starting offset at the first frame, then adds speed
 * times frame time.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Scrolls the texture of this one object, as water flows.</summary>
public class MaterialOffsetAnimation : Component
{
    public Vec2 offset;
    public float m_XSpeed;
    public float m_YSpeed;
    public Material? m_Material;

    public override void OnFirstFrame()
    {
        m_Material = Get<Drawable>()?.OwnMaterial;
        offset = m_Material?.TextureOffset ?? Vec2.Zero;
    }

    public override void OnFrame()
    {
        offset += new Vec2(m_XSpeed, m_YSpeed) * Clock.Delta;
        // Only the remainder reaches the material: 2.25 is set as 0.25, and -1.25 as -0.25.
        m_Material?.TextureOffset = new Vec2(offset.X % 1, offset.Y % 1);
    }
}
