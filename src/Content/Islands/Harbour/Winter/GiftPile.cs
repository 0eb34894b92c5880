namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The gift on the clock. A finger still finds it while the hourglass runs in its place.</summary>
internal sealed class GiftPile : ObjectsListInstanceCreator
{
    public ClipPlayer Hourglass = null!;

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
