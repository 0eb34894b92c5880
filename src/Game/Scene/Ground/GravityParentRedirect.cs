namespace Marrowvale.Game.Scene;

/// <summary>On a ground, such as a deck or a shelf: what lands here gets its own parent instead of the floor's.</summary>
public class GravityParentRedirect : Component
{
    public Node m_RedirectTransform = null!;
    public ObjectBottomType m_BottomType = ObjectBottomType.Body;
}
