namespace Marrowvale.Game.Scene;

/// <summary>On a sloping ground: a falling thing may sink in by some steps instead of being pushed sideways.</summary>
public class GravityBetterFallPosition : Component
{
    public int Count;
    public float Step;
    public bool UseOnlyThisCollider;
}
