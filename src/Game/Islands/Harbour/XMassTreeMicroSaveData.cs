namespace Marrowvale.Game.Islands.Harbour;

/// <summary>Where the spots of a tree have been moved to; one entry for each spot.</summary>
public class XMassTreeMicroSaveData : StateMicroSaveData
{
    public string[] m_Names = [];
    public Vec3[] m_LocalPositions = [];
    public Vec3[] m_LocalRotations = [];
    public Vec3[] m_LocalScales = [];
}
