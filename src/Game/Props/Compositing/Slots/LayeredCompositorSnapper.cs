/*
 * Moves a part's two layers out of it while it is in a slot and brings them home on release.
 * PlayEffects and PostLoad both lead to Parentize, which asks the subclass's RootsOf for the new
 * parents and has Lend record each layer with its old parent; OnReleased undoes this from those
 * records.
 */
namespace Marrowvale.Game.Props;

/// <summary>A part whose "Back" and "Front" go behind and before the whole build while it sits in a slot.</summary>
public abstract class LayeredCompositorSnapper : CompositorSnapper
{
    private Node? m_Back;
    private Node? m_BackParent;
    private Node? m_Front;
    private Node? m_FrontParent;

    public override void PostLoad()
    {
        base.PostLoad();
        // A part that is loaded while in a slot lends its layers here, without waiting for
        // PlayEffects.
        if (GetSnapperHolder() is { } holder)
        {
            Parentize(holder);
        }
    }

    public override void OnReleased(SnapperHolder sh)
    {
        TakeBack(ref m_Back, ref m_BackParent);
        TakeBack(ref m_Front, ref m_FrontParent);
        base.OnReleased(sh);
    }

    public override void PlayEffects(SnapperHolder snapperHolder)
    {
        base.PlayEffects(snapperHolder);
        Parentize(snapperHolder);
    }

    public void Parentize(SnapperHolder holder)
    {
        // A null from RootsOf fails this pattern too, so the layers then stay where they are.
        if (holder.GetParentObject() is { } carrier && RootsOf(carrier) is var (back, front))
        {
            Lend("Back", back, ref m_Back, ref m_BackParent);
            Lend("Front", front, ref m_Front, ref m_FrontParent);
        }
    }

    /// <summary>Where the object that carries the slot wants the layers, if it cares.</summary>
    protected abstract (Node Back, Node Front)? RootsOf(ObjectBase carrier);

    private static void TakeBack(ref Node? layer, ref Node? home)
    {
        if (layer != null)
        {
            Move(layer, home);
        }
        // Cleared so that a second release finds nothing to move.
        layer = home = null;
    }

    private static void Move(Node layer, Node? parent)
    {
        layer.SetParent(parent);
        SceneObjectHelper.SetLocalPositionZet(layer, 0);
    }

    private void Lend(string name, Node root, ref Node? layer, ref Node? home)
    {
        if (FindInObjectScope(name) is { } found)
        {
            layer = found;
            home = found.Parent;
            Move(found, root);
        }
    }
}
