namespace Marrowvale.Game.Characters;

/// <summary>Keeps a left arm beside the spine, wherever the clips would take it.</summary>
public class CharacterRetransform : Component
{
    private static readonly Vec3 ArmOffset = new(0.6f, 0, 0);

    public Node m_Spine1 = null!;
    public Node m_ArmL = null!;

    public override void OnLateFrame() => m_ArmL.Position = m_Spine1.Position + ArmOffset;
}
