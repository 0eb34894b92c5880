namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>A balloon stands for the cup that hangs on it, but no longer once it floats away.</summary>
internal sealed class BalloonTouch : PhysicsSingleCircle
{
    public override Node GetRoot() => m_Root is { } cup && Node.IsWithin(cup) ? cup : Node;
}
