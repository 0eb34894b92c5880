namespace Marrowvale.Game.Creatures;

/// <summary>What a flight and its call tell each other.</summary>
public class CallBaseParameters
{
    public BehaviourModelBase Model = null!;

    /// <summary>The flier's place on the ellipse of a call that is circled.</summary>
    public Vec2 Normal;

    /// <summary>What the flier faces when it is close.</summary>
    public Vec3 Center;

    /// <summary>Where it is heading.</summary>
    public Vec3 Position;

    /// <summary>How near counts as arrived; with zero it never does.</summary>
    public Vec2 ResolveDistance;
    public int Hash;
}
