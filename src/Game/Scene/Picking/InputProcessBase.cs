namespace Marrowvale.Game.Scene;

/// <summary>Turns each frame's touches into down, hold and up events, and gives them to the camera drag.</summary>
public class InputProcessBase : AdvancedBehaviour_Old
{
    public bool m_InputsEnabled = true;
    public CameraDragInputs m_Drag = new();

    protected readonly Dictionary<int, Vec2> m_TouchPositions = [];
    protected readonly HashSet<int> m_Touch = [];

    public override void OnActivate() => m_Touch.Clear();

    public override void OnFrame()
    {
        if (m_InputsEnabled)
        {
            CaptureMouseStates();
            m_Drag.Process();
        }
    }

    /// <summary>The point of the world under a point of the screen.</summary>
    public virtual Vec3 ScreenPointToRay(Vec3 p) => p;

    public virtual void StopCameraInertion() { }

    public virtual void CaptureMouseStates()
    {
        for (var i = 0; i < Touches.Count; i++)
        {
            var touch = Touches.All[i];
            var worldPos = ScreenPointToRay(touch.Position);
            if (touch.Phase == TouchPhase.Began)
            {
                m_Touch.Add(touch.Id);
                MouseDown(touch.Id, worldPos);
                StopCameraInertion();
            }
            else if (touch.IsOver)
            {
                m_Touch.Remove(touch.Id);
                MouseUp(touch.Id, worldPos);
            }
            else
            {
                MouseHold(touch.Id, worldPos);
            }
        }
    }

    public virtual void MouseDown(int index, Vec3 worldPos)
    {
        MouseUp(index, worldPos);
        m_Drag.ButtonDown(index, worldPos);
        m_TouchPositions[index] = worldPos.XY;
    }

    public virtual void MouseUp(int index, Vec3 worldPos)
    {
        m_Drag.ButtonUp(index);
        m_TouchPositions[index] = worldPos.XY;
    }

    public virtual void MouseHold(int index, Vec3 worldPos) => m_Drag.ButtonHold(index, worldPos);

    /// <summary>Ends whatever the fingers do at once, as before a save.</summary>
    public virtual void ForceAllUpHard() => m_Drag.AllUp();

    /// <summary>Lets go as if every finger had lifted.</summary>
    public virtual void ForceAllUpSoft() => m_Drag.AllUp();

    public void EnableInputs(bool value)
    {
        if (!value)
        {
            ForceAllUpHard();
        }
        m_InputsEnabled = value;
    }

    public int GetTouchCount() => m_Touch.Count;
}
