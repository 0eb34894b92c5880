/*
 * Swaps the sprite once more than blinkTime seconds of real time have passed since the last swap.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>Shows its sprites in turn, also while the game stands still.</summary>
public sealed class ImageBlinker : QuarnImage
{
    public Sprite[] images = [];
    public float blinkTime = 0.5f;

    private int count;
    private float lastBlinkTime;

    public override void OnActivate() => count = 0;

    public override void OnFrame()
    {
        if (images.Length > 0 && Clock.RealTime - lastBlinkTime > blinkTime)
        {
            lastBlinkTime = Clock.RealTime;
            Set(images[IncrementCount()]);
        }
    }

    /// <summary>
    /// Steps before it returns: with three images, activation is followed by 1, 2, 0.
    /// </summary>
    public int IncrementCount() => count = (count + 1) % images.Length;
}
