/*
 * Tells a tap from a drag by a countdown that starts at the press and runs down in Update. While
 * time remains, movement is held back and a release toggles the sprinkler. Once it runs out, the
 * object is picked up and follows the finger.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A press on a sprinkler: a short one switches it, and only a longer one picks it up.</summary>
public class DelayedDragPlacementModel : InputObjForGUIDraggingPlacementModel
{
    private const float LongestTap = 0.21f;

    private float m_PressedTime;

    public override void Construct()
    {
        base.Construct();
        SetProcessing(true);
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        // Comes before the base call, so a pick made during it is already silent.
        RunChilds<WaterSprinkler>(sprinkler => sprinkler.SetMuteSounds(true));
        base.InputActionDown(worldPos, index);
        m_PressedTime = LongestTap;
    }

    public override void Update()
    {
        base.Update();
        // Passes only on the frame that crosses zero: at 0.05 seconds a frame, 0.21 runs out on
        // the fifth.
        if (m_PressedTime > 0 && (m_PressedTime -= Clock.Delta) <= 0)
        {
            // Must precede ObjectPick, which a muted sprinkler ignores.
            RunChilds<WaterSprinkler>(sprinkler => sprinkler.SetMuteSounds(false));
            Run<DynamicObject>(movable => movable.ObjectPick());
        }
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        if (m_PressedTime <= 0)
        {
            base.ProcessMovement(mousePosition, instant);
        }
    }

    public override void InputActionUp(Vec2 worldPos)
    {
        base.InputActionUp(worldPos);

        // Nothing runs in the tray.
        if (m_PressedTime > 0 && !IsOverTray)
        {
            RunChilds<WaterSprinkler>(sprinkler => sprinkler.ToggleSprinkler(silent: false));
        }
    }
}
