namespace Marrowvale.Game.Objects;

/// <summary>Which underside of an object is meant.</summary>
public enum ObjectBottomType
{
    /// <summary>Where it stands.</summary>
    Ground = 0,

    /// <summary>Where it is held up, sitting or hovering.</summary>
    Body = 1,
}

/// <summary>Tells landings and holders where an object's foot is, how wide it stands and how tall it is drawn.</summary>
public class ObjectBottom : AdvancedBehaviour_Old
{
    /// <summary>From the pivot to the foot.</summary>
    public Vec3 m_Center;
    public float m_Width = 0.5f;

    /// <summary>The headroom that a hovering object keeps under the top of its floor.</summary>
    public float m_LeviathanHeight;
    public float m_DrawnHeight;

    /// <summary>From the foot of a thing that is held upright to where it is once the thing lies down.</summary>
    public Vec2 m_LyingDown;

    public virtual Vec3 GetOffset(ObjectBottomType type) => AsFacing(m_Center);

    public virtual void SetOffset(Vec3 offset) => m_Center = offset;

    public virtual float GetWidth(ObjectBottomType type) => m_Width;

    public virtual float GetLeviathanHeight() => m_LeviathanHeight;

    public void SetCenter(Vec3 center) => m_Center = center;

    public float GetDrawnHeight() => m_DrawnHeight;

    /// <summary>Mirrors an offset for a creature that has turned round.</summary>
    protected Vec3 AsFacing(Vec3 offset)
    {
        Run<FlipObjectDragger>(dragger => offset = dragger.GetFlip() ? offset.WithX(-offset.X) : offset);
        return offset;
    }
}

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
