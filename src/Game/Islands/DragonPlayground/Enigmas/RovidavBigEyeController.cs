namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>An eye on a stalk, which watches whatever the child drags and can be pulled about itself.</summary>
public class RovidavBigEyeController : StalkController
{
    /// <summary>The node of a <see cref="RovidavBigEyeAuto"/>.</summary>
    public Node m_AutoTransform = null!;

    /// <summary>A point of the stalk, from which a pulled eye looks away.</summary>
    public Node m_PrevPoint = null!;

    private Vec3 m_Rotation;

    public override void OnFrame()
    {
        base.OnFrame();
        if (m_ActiveTransform == m_AutoTransform)
        {
            SetRotationToVector(m_AutoTransform.LocalScale);
        }

        TurnTowards(m_Rotation);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        SetRotationToVector(m_RotationTransform.Position * 2 - m_PrevPoint.Position);
    }

    public override void SetAuto()
    {
        SetTransform(m_AutoTransform);
        SetRotationToVector(RovidavBigEyeAuto.FarLeft);
    }

    public override void SetStart()
    {
        base.SetStart();
        SetRotationToVector(RovidavBigEyeAuto.FarLeft);
    }

    public void SetRotationToVector(Vec3 lookAtPosition) =>
        m_Rotation = new(0, 0, Vectors.Angle((lookAtPosition - m_RotationTransform.Position).XY));
}
