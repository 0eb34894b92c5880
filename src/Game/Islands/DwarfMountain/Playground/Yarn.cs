namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A ball of yarn, which tells the loom what dress to weave.</summary>
public class Yarn : InteractableObject
{
    public Node m_StickTransform = null!;
    public Node m_ColorTransform = null!;
    public Template m_DressToCreate = null!;
    public Rgba m_Color;

    public override void ResetState()
    {
        base.ResetState();
        ShowStick(true);
    }

    public void ShowStick(bool v) => m_StickTransform.SetActive(v);

    public Template GetDress() => m_DressToCreate;

    public Rgba GetColor() => m_Color;
}
