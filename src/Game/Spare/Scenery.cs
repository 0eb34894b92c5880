namespace Marrowvale.Game.Foundation;

// Markers and records that nothing reads.

/// <summary>A marker without behaviour.</summary>
public class DistanceConstrain : AdvancedBehaviour_Old;

// Movements, fades and switches that motion clips make here.

/// <summary>Starts the object's clip a random moment after it appears.</summary>
public class EnableAnimatorWithRandomDelay : Component
{
    private const float LongestDelay = 1.5f;

    public override void OnActivate() => StartRoutine(PlayLater());

    public override void OnDeactivate() => Get<ClipPlayer>()?.Stop();

    private IEnumerator PlayLater()
    {
        yield return Wait.Seconds(Rng.Range(0, LongestDelay));
        Get<ClipPlayer>()?.Play();
    }
}

/// <summary>Switches its object off some seconds after its first frame.</summary>
public class DeactivateAfterDelay : Component
{
    public float m_Delay;

    public override void OnFirstFrame() => StartRoutine(DeactivateLater());

    private IEnumerator DeactivateLater()
    {
        yield return Wait.Seconds(m_Delay);
        Node.SetActive(false);
    }
}

/// <summary>Lets a clip event change a text, in the world or in the GUI.</summary>
public class PlayChangeText : Component
{
    public Node m_Target = null!;

    public void SetText(string text) => Write(m_Target, text);

    internal static void Write(Node target, string text)
    {
        target.Get<WorldText>()?.Text = text;
        target.Get<UiLabel>()?.Text = text;
    }
}

/// <summary>Lets a clip event call a method by name on another node.</summary>
public class PlayFunction : Component
{
    public Node m_Target = null!;

    public void CallFunction(string name)
    {
        EngineLog.Info($"{name} {m_Target}");
        m_Target.Call(name);
    }
}

/// <summary>Scrolls the texture of a shared material, and so of everything drawn with it.</summary>
public class MoveUV : Component
{
    public Direction m_MoveDirection = Direction.V;
    public float m_Speed;
    public float m_Offset;
    public Material? m_Material;

    public enum Direction
    {
        U,
        V,
    }

    public override void OnFirstFrame() => m_Material = Get<Drawable>()?.Material;

    public override void OnFrame()
    {
        m_Offset = (m_Offset + Clock.Delta * m_Speed) % 1;
        m_Material?.TextureOffset = (m_MoveDirection == Direction.U ? Vec2.Right : Vec2.Up) * m_Offset;
    }
}

/// <summary>Keeps a GUI image's material told where a node is.</summary>
public class SetMaterialPositionToTransform : Component
{
    public UiImage m_Image = null!;
    public Material m_Material = null!;
    public Node m_Transform = null!;
    public string m_Property = "";

    public override void OnFirstFrame() => m_Image.Material = m_Material = m_Material.Copy();

    public override void OnFrame()
    {
        var (x, y, z) = m_Transform.Position;
        m_Material.Set(m_Property, new Vec4(x, y, z, 0));
    }
}

/// <summary>Fixes when an object and its parts are drawn, whatever their depth.</summary>
public class SetRenderQueue : Component
{
    public int queue = 2002;

    public static void SetQueue(Drawable[] r, int queue) =>
        Array.ForEach(r, drawable => drawable.OwnMaterial.Queue = queue);

    public override void OnActivate() => SetQueue(GetAllBelow<Drawable>(), queue);
}

/// <summary>Keeps a material's clip rectangle fixed to this node as it moves.</summary>
public class UpdateMaskRect : Component
{
    public string m_RectParameter = MaterialKeys.ClipRect;

    /// <summary>How far left of and below the node the rectangle starts, then its width and height.</summary>
    public Vec4 m_Offset;
    public Drawable m_Renderer = null!;

    public override void OnFrame() =>
        m_Renderer.OwnMaterial.Set(
            m_RectParameter,
            m_Offset with
            {
                X = Node.Position.X - m_Offset.X,
                Y = Node.Position.Y - m_Offset.Y,
            }
        );
}

/// <summary>Keeps its object switched off, whoever switches it on.</summary>
public class DisableMe : Component
{
    public override void OnCreate() => Node.SetActive(false);

    public override void OnFrame() => Node.SetActive(false);
}
