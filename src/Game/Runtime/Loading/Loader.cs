/*
 * Shows or hides the overlay through one shared instance, switching its root and the GUI camera
 * together.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>An overlay to show while something loads.</summary>
public class Loader : AdvancedBehaviour_Old
{
    public static Loader Instance = null!;

    public Node m_Root = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void Open() => Show(true);

    public void Close() => Show(false);

    private void Show(bool shown)
    {
        // GlobalDestinationManager must already exist here, or Open and Close throw.
        GlobalDestinationManager.Instance.m_GuiCamera.Enabled = shown;
        m_Root.SetActive(shown);
    }
}
