/*
 * Plays the clip when the mouse is dropped and stops it on release or reset; a drop stops the clip
 * before playing it, so one still running begins again.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The cat's clockwork mouse, which scurries about where it lands.</summary>
public class CatMouseDynamicObject : DynamicObject
{
    public ClipPlayer m_Animation = null!;

    public override void ObjectDrop()
    {
        base.ObjectDrop();
        m_Animation.Stop();
        m_Animation.Play();
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Animation.Stop();
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Animation.Stop();
    }
}
