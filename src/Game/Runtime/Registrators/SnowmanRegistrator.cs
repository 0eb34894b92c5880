namespace Marrowvale.Game.Runtime;

/// <summary>The snowmen that the child has built.</summary>
public class SnowmanRegistrator : RegisterManagerModuleBase<Node>
{
    public int GetSnowmanCount() => m_ObjectsDic.Count;
}
