namespace Marrowvale.Game.Scene;

/// <summary>A place where the island wants a wider view.</summary>
public class ZoomerEntityBase : AdvancedBehaviour_Old
{
    /// <summary>The size to add when the camera is at a position.</summary>
    public virtual float GetFactor(Vec2 position) => 0;
}
