namespace Marrowvale.Content.Playthings;

/// <summary>Plays a clip from its start at every touch, so that a prop is seen to answer.</summary>
internal sealed class ShiverOnTouch : InteractableObject
{
    public ClipPlayer Shiver = null!;

    /// <summary>The clip plays only while this seat is empty, since it would pull at a guest.</summary>
    public SnapperHolder? EmptySeat;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (EmptySeat?.GetAnySnappedSnapper() is null)
        {
            Shiver.Stop();
            Shiver.Play();
        }
    }
}
