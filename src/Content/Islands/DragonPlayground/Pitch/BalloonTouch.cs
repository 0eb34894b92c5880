namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The body of a balloon, which stands for the cup that hangs on it until the balloon floats away.</summary>
internal sealed class BalloonTouch : PhysicsSingleCircle
{
    public override Node GetRoot() => m_Root is { } cup && Node.IsWithin(cup) ? cup : Node;
}
