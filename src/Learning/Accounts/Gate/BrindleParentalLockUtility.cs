namespace Marrowvale.Learning.Accounts;

/// <summary>Switches the gate's panel on with its surroundings, and those off again once the panel has closed.</summary>
public sealed class BrindleParentalLockUtility : Component
{
    public Node ChildObject = null!;

    public override void OnActivate()
    {
        ChildObject.SetActive(true);
        StartRoutine(FollowPanel());
    }

    public void checkItemDistance() { }

    private IEnumerator FollowPanel()
    {
        yield return Wait.Seconds(0.1f);
        yield return Wait.While(() => ChildObject.IsActive);
        Node.SetActive(false);
    }
}
