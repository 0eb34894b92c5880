namespace Marrowvale.Game.WorldMap;

/// <summary>Marks a guide that only authors should see.</summary>
public class MapDestroyOnPlay : Component
{
    public override void OnFirstFrame() => Node.Destroy();
}
