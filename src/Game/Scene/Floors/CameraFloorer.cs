namespace Marrowvale.Game.Scene;

/// <summary>Knows the rectangle of each floor and which one is shown, and keeps the camera and things inside it.</summary>
public class CameraFloorer : AdvancedBehaviour_Old
{
    public List<Rect> m_FloorRects = [];

    /// <summary>How far the view may pass a floor's ends while the finger pulls.</summary>
    public float m_SoftOffset;

    /// <summary>How far it may at any other time.</summary>
    public float m_HardOffset;

    public int m_CurrentFloor;

    private int? _floorLeft;

    private CameraControllBase Controller => Get<CameraControllBase>()!;

    public int GetCurrentFloor() => m_CurrentFloor;

    public void SwitchToFloor(int floor)
    {
        var next = Maths.Clamp(floor, 0, m_FloorRects.Count - 1);
        if (next != m_CurrentFloor)
        {
            _floorLeft = m_CurrentFloor;
            m_CurrentFloor = next;
        }
    }

    /// <summary>Whether a point lies on the floor that the camera has left, while things still happen there.</summary>
    public bool IsOnFloorBeingLeft(Vec2 point) =>
        _floorLeft is { } floor
        && m_FloorRects[floor].Contains(point)
        && FloorsManager.Instance.OrNull()?.GetFloorTransforms()[floor].IsActive == true;

    public Rect GetCurrentFloorRect() => m_FloorRects[m_CurrentFloor];

    public Rect GetFloorRect(int i) => m_FloorRects[i];

    public void SetFloorRect(int floor, Rect rect) => m_FloorRects[floor] = rect;

    public bool CanMoveToFloor(int floor) => floor >= 0 && floor < m_FloorRects.Count;

    public float LimitedXByCurFloor(float x, float borderMin, float borderMax) =>
        Maths.Clamp(x, GetCurrentFloorRect().Left + borderMin, GetCurrentFloorRect().Right - borderMax);

    public float LimitedYByCurFloor(float x, float y, float borderMin, float borderMax)
    {
        var profile = GetAllBelow<CameraFloorerEntity>().LastOrDefault(entity => entity.GetFloor() == m_CurrentFloor);
        var bottom = profile?.GetMin(x) ?? GetCurrentFloorRect().Bottom;
        var top = profile?.GetMax(x) ?? GetCurrentFloorRect().Top;
        return Maths.Clamp(y, bottom + borderMin, top - borderMax);
    }

    /// <summary>On a floor narrower than the view, the right end wins.</summary>
    public Vec3 LimitPositionForCamera(Vec3 pos, bool soft)
    {
        var reach =
            Controller.GetAspectRation() * Controller.GetInitialOrthoSize() - (soft ? m_SoftOffset : m_HardOffset);
        var floor = GetCurrentFloorRect();
        return pos.WithX(MathF.Min(MathF.Max(pos.X, floor.Left + reach), floor.Right - reach));
    }

    /// <summary>Whether the view from there would show something beyond the floor's ends.</summary>
    public bool IsOutOfScreen(Vec3 pos)
    {
        var half = Controller.GetAspectRation() * Controller.GetOrthoSize();
        return pos.X - half < GetCurrentFloorRect().Left || pos.X + half > GetCurrentFloorRect().Right;
    }

    public int GetFloorByPosition(Vec3 position)
    {
        var nearest = 0;
        for (var floor = 1; floor < m_FloorRects.Count; floor++)
        {
            if (DistanceTo(floor) < DistanceTo(nearest))
            {
                nearest = floor;
            }
        }
        return nearest;

        float DistanceTo(int floor) => MathF.Abs(m_FloorRects[floor].Center.Y - position.Y);
    }
}
