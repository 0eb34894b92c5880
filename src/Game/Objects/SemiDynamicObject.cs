namespace Marrowvale.Game.Objects;

/// <summary>An object that can fall, and so knows which layers count as ground for it.</summary>
public class SemiDynamicObject : ObjectBase
{
    public const int GroundAndOffshore = GroundLayers.GroundMask | GroundLayers.OffshoreMask;

    public int m_CollisionMask = GroundAndOffshore;

    public int GetMask() => m_CollisionMask;

    public void SetMask(int m) => m_CollisionMask = m;
}
