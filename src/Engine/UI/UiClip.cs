namespace Marrowvale.Engine.UI;

/// <summary>Shows the nodes under it, and lets them be touched, only inside its rectangle.</summary>
public sealed class UiClip : Component
{
    internal bool Lets(Vec2 screenPoint) => Node.UiRect.Contains(screenPoint);
}
