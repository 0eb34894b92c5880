namespace Marrowvale.Game.Objects;

/// <summary>How a thing sits in a holder's spot when the holder names no mark.</summary>
public class DataSnapper : DataObject
{
    public Vec3 m_Offset;
    public Vec3 m_Rotation;
}
