namespace Marrowvale.Game.Foundation;

/// <summary>Holds the game's two general callback types.</summary>
public class DelegateTypes : Component
{
    public delegate void NoArgumentDelegate();

    public delegate void ActionDelegate();
}
