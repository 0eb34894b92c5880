namespace Marrowvale.Game.Runtime;

/// <summary>Knows the bodies of the buttons that travel with the camera, to refresh them before a touch is picked.</summary>
public class PhysicsButtons : AdvancedBehaviour_Old
{
    public static PhysicsButtons Instance = null!;

    private readonly List<PhysicsBody> m_Buttons = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void AddButton(PhysicsBody body) => m_Buttons.Add(body);

    public void RemoveButton(PhysicsBody body) => m_Buttons.Remove(body);

    public void RefreshButtons()
    {
        m_Buttons.RemoveAll(body => body == null);
        for (var i = m_Buttons.Count - 1; i >= 0; i--)
        {
            m_Buttons[i].Refresh();
        }
    }
}
