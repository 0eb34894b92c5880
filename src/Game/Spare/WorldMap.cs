using Library = Tumbocraft.Services.Utils;

namespace Marrowvale.Game.WorldMap;

// Buttons of another make: long, centred, docked, many-cornered or with two pictures.

/// <summary>A collider that acts as soon as it is pressed.</summary>
public class LevelSelectPollygonButton : Component, IPressable
{
    private ActionDelegate? m_ClickDelegate;

    public void SetClickDelegate(ActionDelegate? d) => m_ClickDelegate = d;

    public void OnPointerPressed()
    {
        if (!UiEventSystem.IsPointerOverUi)
        {
            m_ClickDelegate?.Invoke();
        }
    }

    public void OnPointerReleased() { }

    public void OnPointerLeft() { }
}

// Helpers for making content, which is drawn and written by now.

/// <summary>Marks a guide that only authors should see.</summary>
public class MapDestroyOnPlay : Component
{
    public override void OnFirstFrame() => Node.Destroy();
}

/// <summary>Marks a node whose children form a line, for tools that draw it. It does nothing in play.</summary>
public class MapDebugLine : Component
{
    public bool m_DoNotLoop;
}

/// <summary>An author's note that a node's position was taken from another. It does nothing in play.</summary>
public class MapTakePositionCopy : Component
{
    public Node? m_Transform;
    public bool m_LocalZetZero = true;
}

/// <summary>Marks the points of a route or a loop, for tools that draw it. It does nothing in play.</summary>
public class MapTrackDebugLine : MapDebugLine;

// Markers and records that nothing reads.

/// <summary>Names a world and the place at which its ship is entered.</summary>
public class LevelSelection : AdvancedBehaviour_Old
{
    public static LevelSelection Instance = null!;

    public Node? m_LevelSelect;
    public string m_World = "";
    public int m_ShipFloor;
    public float m_ShipX;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public int GetShipFloor() => m_ShipFloor;

    public float GetShipX() => m_ShipX;
}

// Parts that act only when called, and that no code or control calls.

/// <summary>Lets a control or a clip event press a level button.</summary>
public class MapIslandButtonPass : AdvancedBehaviour_Old
{
    public MapLevelButton? m_LevelButton;

    public void Do() => m_LevelButton.OrNull()?.Do();
}

/// <summary>The library's runner of requests, with a reader of stored pictures that never fails.</summary>
public class UniversalServerNegotiator : Library.UniversalServerNegotiator
{
    public static PixelTexture? LoadPersistentImage(string path)
    {
        PixelTexture? image = null;
        AdvancedBehaviour_Old.StaticSafeRun(() => image = ReadImage(path));
        return image;
    }
}
