namespace Marrowvale.Content.Features;

/// <summary>Ends a hint for good once the child has done what it shows.</summary>
internal sealed class Lesson : Component
{
    public DynamicHint Hint = null!;
    public Func<bool> IsDone = null!;

    public override void OnFrame()
    {
        if (IsDone())
        {
            Hint.Forget();
            Enabled = false;
        }
    }
}
