/*
 * Plays the click of the title screen's button and passes it to GrownUps.Instance, which must
 * exist by then and asks the gate.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>The title screen's button for grown-ups.</summary>
public class GrownUpsIcon : AdvancedBehaviour_Old
{
    public static GrownUpsIcon Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void OpenGrownUps()
    {
        GuiSounds.Click(Node);
        GrownUps.Instance.Open();
    }
}
