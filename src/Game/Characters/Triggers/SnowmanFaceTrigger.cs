namespace Marrowvale.Game.Characters;

/// <summary>A snowman's face: it answers like a face trigger, but keeps nothing and only returns to its pose.</summary>
public class SnowmanFaceTrigger : Component
{
    public float m_MulScale = 1;

    private Vec3 m_InitialPosition;

    public override void OnCreate() => m_InitialPosition = Node.LocalPosition;

    public bool CanMount(Mount? mount) => mount is FaceMount;

    public void MountSilent(Mount mount) => ResetTransform();

    public void UnMount(Mount mount, bool force) => ResetTransform();

    public void ResetState() => ResetTransform();

    public void SetMulScale(float f) => m_MulScale = f;

    public void ResetTransform() => new ControllPointResult { Position = m_InitialPosition }.Pass(Node);
}
