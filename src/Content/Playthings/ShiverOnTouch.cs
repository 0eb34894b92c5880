namespace Marrowvale.Content.Playthings;

/// <summary>Plays a clip from its start at every touch, so that a prop is seen to answer.</summary>
internal sealed class ShiverOnTouch : InteractableObject
{
    public ClipPlayer Shiver = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Shiver.Stop();
        Shiver.Play();
    }
}
