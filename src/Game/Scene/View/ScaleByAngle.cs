namespace Marrowvale.Game.Scene;

/// <summary>A glint: full size when it faces the camera, and ever smaller as it turns away.</summary>
public class ScaleByAngle : Component
{
    private const int Scatter = 20;

    public float m_Offset;

    public override void OnFirstFrame() => m_Offset = Rng.Range(-Scatter, Scatter);

    public override void OnFrame()
    {
        var facing = Quat.AroundAxis(m_Offset, Vec3.Up) * Node.Forward;
        var angle = Vec3.Angle(CameraControll.Instance.GetCamera().Node.Forward, facing);
        Node.LocalScale = Vec3.One / Maths.Clamp(angle / 2, 1, 180);
    }
}
