namespace Marrowvale.Game.Characters;

/// <summary>A short, stout figure whose arms and legs are pinned to its wider body, whatever the clips say.</summary>
public class CharacterDwarf : Character
{
    public Vec2 m_ArmRightPos;
    public Vec2 m_ArmLeftPos;
    public Vec2 m_LegRightPos;
    public Vec2 m_LegLeftPos;
    public CharacterScelet m_Scelet = null!;

    // The dwarf's proportions come from its animator, so they are only known once that has run.
    private int m_Refreshed = 2;

    public override void OnLateFrame()
    {
        if (m_Refreshed > 0)
        {
            m_Refreshed--;
            Run<DynamicScaler>(scaler => scaler.RescalePreservedTransforms());
        }

        Pin(m_Scelet.m_ArmL1_Bone, m_ArmLeftPos);
        Pin(m_Scelet.m_ArmR1_Bone, m_ArmRightPos);
        Pin(m_Scelet.m_LegL1_Bone, m_LegLeftPos);
        Pin(m_Scelet.m_LegR1_Bone, m_LegRightPos);
    }

    private static void Pin(Node? bone, Vec2 at) => bone?.LocalPosition = at.WithZ(bone.LocalPosition.Z);
}
