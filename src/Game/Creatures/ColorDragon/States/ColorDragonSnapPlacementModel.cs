/*
 * Lists the dragon as snapped before the base's Construct, and takes it off the list before the
 * base's Destruct.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A dragon sliding into a holder.</summary>
public class ColorDragonSnapPlacementModel : CharacterSnapPlacementModel
{
    public override void Construct()
    {
        ColorDragonLogic.Instance?.RegisterSnapped(m_Parent);
        base.Construct();
    }

    public override void Destruct()
    {
        ColorDragonLogic.Instance?.UnregisterSnapped(m_Parent);
        base.Destruct();
    }
}
