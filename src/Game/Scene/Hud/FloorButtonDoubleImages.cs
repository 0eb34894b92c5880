namespace Marrowvale.Game.Scene;

/// <summary>A button in the scenery, as in a lift, that leads to one floor and asks no questions.</summary>
public class FloorButtonDoubleImages : PushUpInsideDoubleImageButton
{
    public int m_Floor;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        Node.PlaySound(PickSounds.Plastic);
    }

    public override void Do() =>
        this.AtEndOfFrame(() => CameraControll.Instance.SwitchFloor(m_Floor, position: 0, instant: false));
}
