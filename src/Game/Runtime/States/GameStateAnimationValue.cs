namespace Marrowvale.Game.Runtime;

/// <summary>How the title screen comes in.</summary>
public enum GameStateAnimationValue
{
    StartInAnimation = 0,
    BackInAnimation = 1,
    StaticOn = 2,
}
