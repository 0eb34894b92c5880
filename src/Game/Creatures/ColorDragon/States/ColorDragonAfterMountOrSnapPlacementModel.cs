namespace Marrowvale.Game.Creatures;

/// <summary>A dragon in its house, its bed or the oil station.</summary>
public class ColorDragonAfterMountOrSnapPlacementModel : CharacterIdleAfterMountOrSnapPlacementModel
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
