/*
 * Registers a dragon in a cloud as standing after the base's set-up, and unregisters it before the
 * base's teardown.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A dragon resting in a cloud.</summary>
public class ColorDragonIdleSandPlacementModel : CharacterIdleCloudsPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        ColorDragonLogic.Instance?.RegisterStanding(m_Parent);
    }

    public override void Destruct()
    {
        ColorDragonLogic.Instance?.UnregisterStanding(m_Parent);
        base.Destruct();
    }
}
