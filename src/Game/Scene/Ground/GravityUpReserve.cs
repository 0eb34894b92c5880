namespace Marrowvale.Game.Scene;

/// <summary>On a reserve zone: a thing let go inside it starts its fall at the first listed ground above or below.</summary>
public class GravityUpReserve : Component
{
    public List<Collider> Tolerance = [];
    public bool Up = true;
}
