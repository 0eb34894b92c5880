namespace Marrowvale.Game.WorldMap;

/// <summary>Lets a control or a clip event press a level button.</summary>
public class MapIslandButtonPass : AdvancedBehaviour_Old
{
    public MapLevelButton? m_LevelButton;

    public void Do() => m_LevelButton.OrNull()?.Do();
}
