namespace Marrowvale.Game.Objects;

/// <summary>A tree that drops one of its fruit when it is touched.</summary>
public class ExchangeObjectDropOnActionDown : InteractableObject
{
    public ExchangeObjectInstanceCreator[] m_Objects = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        var ready = Array.FindAll(m_Objects, slot => slot.IsReady());
        if (ready.Length > 0)
        {
            ready[Rng.Range(0, 1_000_000) % ready.Length].DropItem();
        }
    }
}
