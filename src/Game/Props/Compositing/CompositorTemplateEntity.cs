namespace Marrowvale.Game.Props;

/// <summary>One picture in a station's selector, out of which any number of that part can be pulled.</summary>
public class CompositorTemplateEntity : UniversalSelectorEntityBase
{
    private const float FirstScale = 0.001f;
    private const float SparkleSeconds = 2;

    public Template m_Template = null!;
    public float m_ParticlesScale = 1;

    private CompositorViewBase? m_Parent;
    private bool m_Pressed;

    public override void OnActivate()
    {
        // While the island loads, the selector is out of sight and no view has taken the entry yet.
        if (m_Parent != null)
        {
            Sparkle(this, m_ParticlesScale);
        }
    }

    public override bool IsPressed() => m_Pressed;

    public override Node Eject(int fingerIndex)
    {
        m_Pressed = true;
        return HandOut(this, m_Template, m_Parent!.GetCompositor(), fingerIndex);
    }

    public void UnPress() => m_Pressed = false;

    public void SetParent(CompositorViewBase view) => m_Parent = view;

    /// <summary>Makes a part at the middle of an entry's upper edge and gives it to a finger.</summary>
    public static Node HandOut(UniversalSelectorEntityBase entry, Template template, Compositor station, int finger)
    {
        var at = entry.Node.Position + Vec3.Right * (entry.Node.WorldScale.X * entry.GetWidth() / 2);
        var part = ObjectInstanceCreator.StaticCreateObject(template, at, Quat.Identity, FirstScale);
        StaticRun<CompositorObjectBehaviourModel>(part, model => model.SetCompositor(station));
        station.SetRadiusFor(part);
        InputProcess.Instance.ForceObjectDown(part, at, finger, null);
        station.EjectObject(part);
        return part;
    }

    public static void Sparkle(UniversalSelectorEntityBase entry, float scale) =>
        ParticleManager.CreateEffect(
            ParticleType.ClothesWear,
            new(entry.GetWidth() / 2, -0.5f, -2),
            Vec3.One * scale,
            entry.Node,
            SparkleSeconds
        );
}

/// <summary>The row of a station's selector that offers the parts of one type.</summary>
public class CompositorViewBase : UniversalSelectorView
{
    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        RunChilds<CompositorTemplateEntity>(entry => entry.SetParent(this));
    }

    public Compositor GetCompositor() => (Compositor)m_Parent;

    public void PositionateEntities() => LineUp(Node);

    /// <summary>Puts the entries under a node side by side, starting at their parent's origin.</summary>
    public static void LineUp(Node view)
    {
        var x = 0f;
        foreach (var entry in view.GetAllBelow<UniversalSelectorEntityBase>())
        {
            entry.Node.LocalPosition = new(x, 0);
            x += entry.GetWidth();
        }
    }
}
