namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The gift on the clock. A finger still finds it while the hourglass runs in its place.</summary>
internal sealed class GiftPile : Pile
{
    public ClipPlayer Hourglass = null!;

    /// <summary>Between the key and the round button, and then before the key.</summary>
    protected override float[] Places => [0.5f, -0.6f, -1.7f, -0.05f];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        if (Node.IsActive)
        {
            base.ActionDown(mousePosition, index);
            return;
        }
        Hourglass.Stop();
        Hourglass.Play();
        Hourglass.Node.PlaySound(PickSounds.Glass);
    }
}
