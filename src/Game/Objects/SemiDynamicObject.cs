namespace Marrowvale.Game.Objects;

/// <summary>An object that can fall, and so knows which layers count as ground for it.</summary>
public class SemiDynamicObject : ObjectBase
{
    private const int GroundAndOffshore = 1 << 15 | 1 << 31;

    public int m_CollisionMask = GroundAndOffshore;

    public int GetMask() => m_CollisionMask;

    public void SetMask(int m) => m_CollisionMask = m;
}
