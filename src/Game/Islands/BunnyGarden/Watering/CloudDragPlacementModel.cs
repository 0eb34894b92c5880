namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The rain cloud under a finger: its handle slides there, and its puffs keep together.</summary>
public class CloudDragPlacementModel : FliesDragPlacementModel
{
    public const string Handle = "DragPnt";

    private bool _held;

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        var handle = m_Parent.FindInObjectScope(Handle) ?? GetTransform();
        m_OffsetValue = worldPos - handle.Position.XY;
        base.InputActionDown(worldPos, index);
        Hold(true);
    }

    public override void InputActionUp(Vec2 worldPos)
    {
        Hold(false);
        base.InputActionUp(worldPos);
    }

    /// <summary>A finger that is taken off by force never lifts, and it would rain for ever.</summary>
    public override void InstantFinalization()
    {
        if (_held)
        {
            InputActionUp(m_LastPosition);
        }
    }

    public override void MoveEntities(Vec2 d)
    {
        foreach (var puff in Entities)
        {
            puff.Displace(-d);
        }
    }

    private void Hold(bool held)
    {
        _held = held;
        Array.ForEach(Entities, puff => puff.EnableAuto(!held));
    }
}
