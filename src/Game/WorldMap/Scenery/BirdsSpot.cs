namespace Marrowvale.Game.WorldMap;

/// <summary>A place on the map over which a flock circles.</summary>
public class BirdsSpot : AdvancedBehaviour_Old
{
    public int m_Count;
    public Template m_Template = null!;

    public override void OnCreate()
    {
        for (var i = 0; i < m_Count; i++)
        {
            var bird = m_Template.Spawn(Node);
            SceneObjectHelper.Identity(bird);
            bird.Get<BirdEntity>()?.Init();
        }
    }
}
