namespace Brindle.Tween.Utility;

/// <summary>Sends a tile to its placeholder, once the layout has had a moment to put that in place.</summary>
public sealed class BrindleTweenFollow : Component
{
    private const float Delay = 0.1f;
    private const float MoveSeconds = 0.1f;

    public bool isCorrect;
    public Node? spark;
    public Node? dummy;
    public bool deactivated;

    public override void OnActivate() => Follow();

    public void Follow() => CallLater(_follow, Delay);

    private void _follow()
    {
        if (dummy != null)
        {
            ScreenTween.Move(Node, dummy.Position, MoveSeconds);
        }
    }
}
