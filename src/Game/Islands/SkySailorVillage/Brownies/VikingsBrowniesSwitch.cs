namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Lets a finger hold a flitting brownie in place; let go, it drifts back to its round.</summary>
public class VikingsBrowniesSwitch : InteractableObject
{
    private const float CatchSpeed = 1;
    private const float ReturnSpeed = 0.4f;

    public Node m_FinalPosition = null!;
    public Node m_AnimationPosition = null!;
    public Node m_DragPosition = null!;
    public float m_Speed;

    private bool m_Control;

    /// <summary>From 0, where the animation has it, to 1, where it was caught.</summary>
    private float m_ControlFactor;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_DragPosition.Position = m_FinalPosition.Position;
        m_Control = true;
        m_Speed = CatchSpeed;
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Control = false;
        m_Speed = ReturnSpeed;
    }

    public override void OnLateFrame()
    {
        m_ControlFactor = Maths.Clamp01(m_ControlFactor + Clock.Delta * (m_Control ? m_Speed : -m_Speed));
        m_FinalPosition.Position = Vec3.Lerp(m_AnimationPosition.Position, m_DragPosition.Position, m_ControlFactor);
    }

    public void SetControl(bool control) => m_Control = control;
}
