namespace Marrowvale.Game.Characters;

/// <summary>The parameters of a seat, with the pose in which characters sit on it.</summary>
public class DataSnapperHolderAnimation : DataSnapperHolder
{
    public string[] m_StateName = [];
}
