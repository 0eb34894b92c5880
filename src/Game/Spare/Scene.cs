namespace Marrowvale.Game.Scene;

// A box of the world seen through a second camera; here masks cut off what is outside.

/// <summary>Fits a second camera to a box of the world, so that it draws into just that part of the screen.</summary>
public class CameraSetResolution : Component
{
    public Node m_LeftBottom = null!;
    public Node m_RightTop = null!;
    public Camera m_Camera = null!;

    private Camera? m_MainCamera;
    private Rect m_CameraWorldRect;
    private Vec3 m_CurLeftBottom;
    private Vec3 m_CurRightTop;

    public void SetTransforms(Node l, Node r)
    {
        m_LeftBottom = l;
        m_RightTop = r;
    }

    public override void OnLateFrame()
    {
        m_MainCamera = m_MainCamera.OrNull() ?? Camera.Main;
        if (m_MainCamera == null)
        {
            return;
        }
        m_CameraWorldRect = Rect.FromCenter(
            m_MainCamera.Node.Position.XY,
            2 * m_MainCamera.Size * new Vec2(m_MainCamera.Aspect, 1)
        );
        m_CurLeftBottom = InsideBox(m_CameraWorldRect.Min);
        m_CurRightTop = InsideBox(m_CameraWorldRect.Max);

        var visible = Rect.FromCorners(m_CurLeftBottom.XY, m_CurRightTop.XY);
        if (visible.IsEmpty)
        {
            m_Camera.Viewport = default;
            return;
        }
        m_Camera.Node.Position = (m_CurLeftBottom + m_CurRightTop) / 2;
        m_Camera.FixedAspect = visible.Width / visible.Height;
        m_Camera.Size = visible.Height / 2;
        var corner = Vec2.Max(m_MainCamera.WorldToViewport(m_LeftBottom.Position).XY, Vec2.Zero);
        m_Camera.Viewport = new(
            corner.X,
            corner.Y,
            visible.Width / m_CameraWorldRect.Width,
            visible.Height / m_CameraWorldRect.Height
        );
    }

    private Vec3 InsideBox(Vec2 point)
    {
        var low = m_LeftBottom.Position;
        var high = m_RightTop.Position;
        return new(Maths.Clamp(point.X, low.X, high.X), Maths.Clamp(point.Y, low.Y, high.Y), high.Z);
    }
}

/// <summary>Shows another place in a box of the world, and shifts its camera as the box leaves the screen.</summary>
public class CameraSetViewport : Component
{
    public float m_Mul;

    /// <summary>The camera's size and aspect while the whole box is on screen.</summary>
    public float m_Size;
    public float m_Aspect;
    public Node m_LeftBottom = null!;
    public Node m_RightTop = null!;
    public Camera m_Camera = null!;

    private Camera? m_MainCamera;
    private Vec3 m_InitialPosition;

    public override void OnCreate() => m_InitialPosition = Node.Position;

    public override void OnLateFrame()
    {
        m_MainCamera = m_MainCamera.OrNull() ?? Camera.Main;
        if (m_MainCamera == null)
        {
            return;
        }
        var box = Rect.FromCorners(
            m_MainCamera.WorldToViewport(m_LeftBottom.Position).XY,
            m_MainCamera.WorldToViewport(m_RightTop.Position).XY
        );
        var visible = box.Intersection(new(0, 0, 1, 1));
        m_Camera.Viewport = visible.IsEmpty ? default : visible;
        if (visible.IsEmpty)
        {
            return;
        }

        var share = new Vec2(visible.Width / box.Width, visible.Height / box.Height);
        var side = new Vec2(box.Right > 1 ? -1 : 1, box.Top > 1 ? -1 : 1);
        m_Camera.FixedAspect = share.X * m_Aspect / share.Y;
        m_Camera.Size = share.Y * m_Size;
        Node.Position = m_InitialPosition + side * (Vec2.One - share) * (m_Mul * m_Aspect);
    }
}

// Buttons of another make: long, centred, docked, many-cornered or with two pictures.

/// <summary>A button that can be pressed only while its key is visible.</summary>
public class GuiButtonBaseDock : GuiFilterElementBase
{
    public UiButton? m_Button;

    public override void SetVisible(bool visible) => m_Button.OrNull()?.Interactable = visible;
}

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

// Floors that rise and fall, are higher than a view, or have a ground unlike the others; none does.

/// <summary>The ground and ceiling lines of a floor that is not flat, as markers from left to right.</summary>
public class CameraFloorerEntity : AdvancedBehaviour_Old
{
    public int m_Floor;
    public Node[] m_TransformsMin = [];
    public Node[] m_TransformsMax = [];

    private Vec2[] m_Min = [];
    private Vec2[] m_Max = [];

    public override void OnCreate()
    {
        m_Min = Array.ConvertAll(m_TransformsMin, marker => marker.Position.XY);
        m_Max = Array.ConvertAll(m_TransformsMax, marker => marker.Position.XY);
    }

    public int GetFloor() => m_Floor;

    public float GetMin(float x) => Calc(x, m_Min);

    public float GetMax(float x) => Calc(x, m_Max);

    /// <summary>The height of a line at x; beyond its ends it runs on level.</summary>
    public static float Calc(float x, Vec2[] v)
    {
        if (x <= v[0].X || x >= v[^1].X)
        {
            return x <= v[0].X ? v[0].Y : v[^1].Y;
        }
        foreach (var (left, right) in v.Zip(v.Skip(1)))
        {
            if (left.X <= x && x <= right.X)
            {
                return Maths.Lerp(left.Y, right.Y, Maths.InverseLerp(left.X, right.X, x));
            }
        }
        return 0;
    }
}

/// <summary>On a ground that hovering things (leviathans) look through.</summary>
public class GroundNoLeviathanTag : Component;

/// <summary>Widens the view by height, between a lower and an upper marker whose x scales say by how much.</summary>
public class VerticalZoomerEntity : ZoomerEntityBase
{
    public Node m_A = null!;
    public Node m_B = null!;

    private Vec2 m_PositionA;
    private Vec2 m_PositionB;

    public override void OnCreate()
    {
        m_PositionA = m_A.Position.XY;
        m_PositionB = m_B.Position.XY;
    }

    public override float GetFactor(Vec2 position) =>
        Maths.Lerp(m_A.LocalScale.X, m_B.LocalScale.X, Maths.InverseLerp(m_PositionA.Y, m_PositionB.Y, position.Y));
}

// Markers and records that nothing reads.

/// <summary>Marks an object as a photograph.</summary>
public class Photo : Component;

// Parts of developers' test scenes, which the game does not ship.

/// <summary>For developers: writes what a camera has drawn into a texture to a PNG file.</summary>
public class RenderTextureDump : Component
{
    public TargetTexture m_Texture = null!;
    public string m_Path = "";

    public static void DumpRenderTexture(TargetTexture rt, string pngOutPath) =>
        AtomicFile.Write(pngOutPath, rt.ToPng());

    public void Dump() => DumpRenderTexture(m_Texture, m_Path);
}

// Vibrations in a rhythm of their own; here only what is held vibrates.

/// <summary>Vibrates and rests in turn, about two seconds each.</summary>
public sealed class LoopVibrateEntity : VibrateEntity
{
    private const int StepsPerTurn = 100;

    private int m_VibrateFrame = StepsPerTurn;
    private int m_SilentFrame = StepsPerTurn;
    private bool m_IsOn = true;

    public override void OnPhysicsStep()
    {
        ref int stepsLeft = ref m_IsOn ? ref m_VibrateFrame : ref m_SilentFrame;
        if (--stepsLeft >= 0)
        {
            return;
        }
        stepsLeft = StepsPerTurn;
        m_IsOn = !m_IsOn;
        Vibrate(m_IsOn);
    }
}

/// <summary>Vibrates for a number of physics steps and then removes itself.</summary>
public sealed class TimedVibrateEntity : VibrateEntity
{
    private int m_Frames;

    public void SetFrameCount(int n) => m_Frames = n;

    public override void OnPhysicsStep()
    {
        if (--m_Frames < 0)
        {
            Destroy();
        }
    }
}

// Words in the world, which is without them, or in Arabic, which is not offered.

/// <summary>A translated label that is shifted while it shows Arabic, whose letters sit lower.</summary>
public class LocalizedTextArabicUp : LocalizedText
{
    public Vec3 m_Displacement;

    private Vec3 m_Position;

    public override void OnCreate()
    {
        m_Position = Node.LocalPosition;
        base.OnCreate();
    }

    public override void Translate()
    {
        if (LanguageManager.Instance != null)
        {
            LanguageManager.Instance.GetTextValue(m_TextKey, out var language);
            Node.LocalPosition = language == SpokenLanguage.Arabic ? m_Position + m_Displacement : m_Position;
        }

        base.Translate();
    }
}

/// <summary>A translated text in the world that grows or shrinks to fit a box.</summary>
public class LocalizedTextBox : LocalizedText
{
    public Vec2 m_Box;

    /// <summary>Fits it once more at the end of the frame.</summary>
    public bool m_DelayedTranslate;

    public override void Translate_Internal(string t)
    {
        base.Translate_Internal(t);
        AutoSize();
        if (m_DelayedTranslate)
        {
            StartRoutine(DelayedAutoSize());
        }
    }

    public void AutoSize()
    {
        if (
            m_TextMesh?.Bounds.Size is { X: > 0, Y: > 0 } size
            && MathF.Min(m_Box.X / size.X, m_Box.Y / size.Y) is > 0 and var fit
        )
        {
            m_TextMesh.CharacterSize *= fit;
        }
    }

    public IEnumerator DelayedAutoSize()
    {
        yield return Wait.EndOfFrame;
        AutoSize();
    }
}
