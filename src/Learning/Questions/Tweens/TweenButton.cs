/*
 * Lets an answer button move freely while a separate placeholder, dummy, holds its slot in the
 * layout. Hiding the dummy frees the slot, and the Follow methods then send the remaining buttons
 * after their own dummies. Follow, FollowTarget and FollowWithDelay share Chase, which keeps one
 * chase at a time in tweenId.
 */
namespace Brindle.Tween.Utility;

/// <summary>An answer button that glides after its placeholder in a layout, and sparkles when it is right.</summary>
public sealed class TweenButton : Component
{
    public const string SparkName = "Particle Effect";
    public const string HintSparkName = "Particle Effect Hint";

    private const float FollowDelay = 0.7f;
    private const float DampSeconds = 0.5f;

    public bool isCorrect;
    public Node? spark;
    public Node? hintSpark;

    /// <summary>The button's place in the layout. Hiding it lets the other buttons close ranks.</summary>
    public Node dummy = null!;
    public int index;
    public bool deactivated;
    public bool notCopyDummyTransform;
    public int followspeed = 300;

    private int? tweenId;

    public override void OnCreate()
    {
        // Found by name, so the child nodes must keep these names; the spark methods do nothing
        // where a child is missing.
        spark = Node.Find(SparkName);
        hintSpark = Node.Find(HintSparkName);
    }

    public override void OnActivate()
    {
        if (!notCopyDummyTransform)
        {
            Node.LocalPosition = dummy.LocalPosition;
        }
    }

    /// <summary>
    /// Keeps a spark from still being lit when the button is shown again.
    /// </summary>
    public override void OnDeactivate() => spark?.SetActive(false);

    public void Reset()
    {
        isCorrect = deactivated = false;
        spark?.SetActive(false);
        HintSpark(false);
        CancelTween();
    }

    public void CancelTween() => ScreenTween.Cancel(tweenId);

    public void Click()
    {
        // A right answer keeps its slot unless it has been deactivated; a wrong one gives its slot
        // up.
        if (!isCorrect || deactivated)
        {
            DisableButton();
        }
    }

    public void Spark()
    {
        if (isCorrect)
        {
            HintSpark(false);
            spark?.SetActive(true);
        }
    }

    public void HintSpark(bool active) => hintSpark?.SetActive(active);

    /// <param name="speed">In pixels a second; 0 keeps the last speed.</param>
    public void Follow(int speed) => Chase(dummy, speed, FollowDelay);

    public void FollowTarget(int speed, Node target) => Chase(target, speed, FollowDelay);

    public void FollowWithDelay(int speed, float delay) => Chase(dummy, speed, delay);

    public void FollowDamp() => ScreenTween.Move(Node, dummy.Position, DampSeconds);

    public void SetButtonPosition() { }

    public void DisableButton() => dummy.OrNull()?.SetActive(false);

    private void Chase(Node target, int speed, float delay)
    {
        // The old chase has to stop first, since tweenId is overwritten below and could no longer
        // cancel it. Follow(500) and then Follow(0) both run at 500.
        CancelTween();
        if (speed != 0)
        {
            followspeed = speed;
        }
        tweenId = ScreenTween.Follow(Node, target, followspeed).Delayed(delay).Id;
    }
}
