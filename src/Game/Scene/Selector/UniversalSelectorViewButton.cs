/*
 * Shows a tab as chosen or not: SetSelected swaps two nodes and shifts the icon, and Init starts
 * the tab unselected.
 */
namespace Marrowvale.Game.Scene;

/// <summary>A selector's tab button.</summary>
public class UniversalSelectorViewButton : PushUpInsideInteractable
{
    public UniversalSelectorBase m_Base = null!;
    public Node m_Selected = null!;
    public Node m_NotSelected = null!;
    public Node m_Icon = null!;
    public Vec3 m_SelectedIconDisplace;

    public override void Init()
    {
        base.Init();
        SetSelected(false);
    }

    public virtual void SetSelected(bool selected)
    {
        m_Selected.SetActive(selected);
        m_NotSelected.SetActive(!selected);
        // This overwrites the icon's local position, so an unselected icon sits at zero wherever
        // it was placed before.
        m_Icon.LocalPosition = selected ? m_SelectedIconDisplace : Vec3.Zero;
    }

    public virtual int GetViewType() => 0;
}
