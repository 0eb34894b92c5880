namespace Marrowvale.Game.Scene;

/// <summary>Keeps a node in the middle of the screen, sideways, up and down, or both.</summary>
public class PhysicsCenterRect : AdvancedBehaviour_Old
{
    public bool m_X;
    public bool m_Y;

    public override void OnLateFrame() => Refresh();

    public void Refresh()
    {
        var centre = CameraControll.Instance.ScreenToWorldPoint(Screen.Center);
        var own = Node.Position;
        Node.Position = new(m_X ? centre.X : own.X, m_Y ? centre.Y : own.Y, own.Z);
    }
}
