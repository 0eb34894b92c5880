namespace Marrowvale.Game.Objects;

/// <summary>Drives a placement model while it asks for it, so that resting objects cost nothing in a frame.</summary>
public class PlacementUpdate : Component
{
    private NoArgumentDelegate? m_FU;
    private NoArgumentDelegate? m_U;
    private NoArgumentDelegate? m_LU;

    public void Set(NoArgumentDelegate? fu, NoArgumentDelegate? u, NoArgumentDelegate? lu)
    {
        m_FU = fu;
        m_U = u;
        m_LU = lu;
    }

    public override void OnPhysicsStep() => m_FU?.Invoke();

    public override void OnFrame() => m_U?.Invoke();

    public override void OnLateFrame() => m_LU?.Invoke();
}
