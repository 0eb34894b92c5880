namespace Marrowvale.Game.Islands.Castle;

/// <summary>A handle that passes its touches on to other components.</summary>
public class ChildCollider : InteractableObject
{
    public InteractableObject[] m_Parent = [];

    public override void ActionDown(Vec3 mousePosition, int index) =>
        Array.ForEach(m_Parent, part => part.ActionDown(mousePosition, index));

    public override void ActionStay(Vec3 mousePosition) =>
        Array.ForEach(m_Parent, part => part.ActionStay(mousePosition));

    public override void ActionUp(Vec3 mousePosition) => Array.ForEach(m_Parent, part => part.ActionUp(mousePosition));
}
