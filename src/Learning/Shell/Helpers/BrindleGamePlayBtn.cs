namespace Marrowvale.Learning.Shell;

/// <summary>Can show the game's button to the learning hub after a while.</summary>
public sealed class BrindleGamePlayBtn : Component
{
    public Node numbernookBtn = null!;

    public IEnumerator waitToEnable(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        numbernookBtn.SetActive(true);
    }
}
