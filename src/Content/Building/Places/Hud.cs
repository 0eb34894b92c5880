/*
 * Builds the buttons that hang from the camera, so they stay on the screen as the view moves. Each
 * button sits at the end of a chain of nested nodes, and the corner rect, the dock tween and the
 * animator each work on a different node of it, so their shifts add up instead of overwriting one
 * another. AddButton makes the corner and leaves the rest to AddDockedButton, which also serves
 * callers that bring their own corner and key.
 */
namespace Marrowvale.Content.Building;

/// <summary>The round buttons in the corners of an island's screen.</summary>
internal sealed class Hud
{
    private const float Margin = 0.88f;
    private const float TouchRadius = 0.8f;
    private const float HiddenBy = 2;
    private const float SlideTime = 2;

    public Hud(Node camera)
    {
        Root = camera.MarkAt("Buttons", new(0, 0, Depths.Buttons));
        AddButton<MapButton>("Map", Drawing["Map"], PhysicsButtonOrent.Left, top: true);
        AddButton<StickerBookButton>("Sticker", Drawing["Stickers"], PhysicsButtonOrent.Right, top: true);
        var tray = AddButton<SelectionButton>("Tray", Drawing["Tray"], PhysicsButtonOrent.Left, top: false);
        var up = AddButton<FloorUpButton>("Up", Drawing["Up"], PhysicsButtonOrent.Right, top: false);
        var down = AddButton<FloorDownButton>("Down", Drawing["Down"], PhysicsButtonOrent.Right, top: false);
        // Parent is a button's Group node, so the animator leaves Dock to the tween. The buttons
        // must exist before this step, as it takes their groups and bodies.
        Root.Add(() =>
            new GameButtonsAnimator
            {
                m_Selection = tray.Parent!,
                m_Up = up.Parent!,
                m_Down = down.Parent!,
                m_UpPB = up.Get<PhysicsBody>()!,
                m_DownPB = down.Get<PhysicsBody>()!,
            }
        );
    }

    public static ArtSheet Drawing => Art.Sheet("Building/Places/Hud");

    public Node Root { get; }

    /// <summary>Adds "NameRect/Dock/Group/NameButton": held in its corner, slid away by others, lifted by the tray.</summary>
    public Node AddButton<T>(string name, ArtPart picture, PhysicsButtonOrent side, bool top)
        where T : PushUpInsideInteractable, new()
    {
        var corner = new Node($"{name}Rect", Root);
        corner.Add(() =>
            new PhysicsButtonRect
            {
                m_LeftRightOrent = side,
                m_Top = top,
                m_Distance = Vec2.One * Margin,
            }
        );
        // A button leaves by the side it is on: a left one is hidden HiddenBy, or 2 units, to the
        // left. All made here share one key, so they hide together.
        var away = side == PhysicsButtonOrent.Left ? Vec3.Left : Vec3.Right;
        return AddDockedButton<T>(corner, name, picture, GuiKeys.Dock, away);
    }

    /// <summary>Adds "Dock/Group/NameButton", which slides away while its key is hidden.</summary>
    public static Node AddDockedButton<T>(Node corner, string name, ArtPart picture, string key, Vec3 away)
        where T : PushUpInsideInteractable, new()
    {
        var slider = new Node("Dock", corner);
        var button = picture.Show(new Node("Group", slider), $"{name}Button");
        button.Add(() => new T { m_UseScaling = true });
        var body = button.Add(() => new PhysicsButton { m_Radius = TouchRadius });
        slider.Add(() =>
            new GuiPhysicsBasedTweenDock
            {
                m_Key = key,
                m_Transform = slider,
                m_Body = [body],
                m_Time = SlideTime,
                m_Hidden = away * HiddenBy,
            }
        );
        // The button itself is returned, as the constructor reaches Group through its Parent and
        // the body through Get.
        return button;
    }
}
