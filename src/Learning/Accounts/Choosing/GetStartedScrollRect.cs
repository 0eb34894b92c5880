namespace Marrowvale.Learning.Accounts;

/// <summary>Lets a wide view drift to its right end until somebody takes hold of it.</summary>
public sealed class GetStartedScrollRect : Component
{
    public UiScrollView scrollRect = null!;
    public bool isTouched;

    /// <summary>The share of the whole width that passes in a second.</summary>
    public float scrollSpeed = 0.05f;
    public bool startScroll;

    public override void OnFirstFrame() => startScroll = true;

    public override void OnFrame()
    {
        if (startScroll && !isTouched)
        {
            scrollRect.HorizontalPosition = Maths.MoveTowards(
                scrollRect.HorizontalPosition,
                1,
                scrollSpeed * Clock.Delta
            );
        }
    }

    public void BeginDrag() => isTouched = true;
}
