namespace Marrowvale.Game.Islands.Castle;

/// <summary>Calms the soup pot's face when its animator is back in the idle state.</summary>
public static class BigPotIdleStateBehavior
{
    public const int Calm = -1;

    public static void Entered(StateAnimator face) => face.SetInt(BigPotSnapperHolder.Crazy, Calm);
}
