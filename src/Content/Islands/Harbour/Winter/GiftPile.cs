namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The gift on the clock. A finger still finds it while the hourglass runs in its place.</summary>
internal sealed class GiftPile : Pile
{
    public ClipPlayer Hourglass = null!;

    /// <summary>Beside the key and the round button, and not before them.</summary>
    protected override float[] Places => [-0.5f, 0.35f, -1.35f, -2.15f];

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
