namespace Marrowvale.Game.Scene;

/// <summary>Lets a button act once the frame's touches are dealt with, since its action may switch them off.</summary>
public static class EndOfFrame
{
    public static void AtEndOfFrame(this Component owner, Action action) => owner.StartRoutine(WaitThen(action));

    private static IEnumerator WaitThen(Action action)
    {
        yield return Wait.EndOfFrame;
        action();
    }
}
