namespace Marrowvale.Game.Objects;

/// <summary>The undersides of someone who stands on feet but sits on a seat.</summary>
public class DoubleObjectBottom : ObjectBottom
{
    public Vec3 m_BodyCenter;
    public float m_BodyWidth;

    public override Vec3 GetOffset(ObjectBottomType type) =>
        type == ObjectBottomType.Body ? AsFacing(m_BodyCenter) : base.GetOffset(type);

    public override float GetWidth(ObjectBottomType type) =>
        type == ObjectBottomType.Body ? m_BodyWidth : base.GetWidth(type);
}
