/*
 * Fades a label's text and shadow together towards shown or hidden, and scales its children with
 * the zoom. OnCreate records the starting scale and shadow colour that the later calls build on,
 * so it must run first.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>An island's name, which fades while the ship sails and grows as the camera pulls away.</summary>
public class MapLabel : KeyedRoutineBehaviourOld
{
    private const float FadeSpeed = 2.2f;
    private const float Growth = 0.2f;

    public WorldText m_TextMesh = null!;
    public WorldText m_ShadowMesh = null!;

    private Rgba m_ShadowColor;
    private Vec3 m_InitiallocalScale;
    private Node[] m_Transforms = [];
    private bool m_Enabled;

    public override void OnCreate()
    {
        m_Transforms = Node.ChildrenSnapshot();
        // SetZoom applies the last child's scale to all the children.
        m_InitiallocalScale = m_Transforms.LastOrDefault()?.LocalScale ?? Vec3.One;
        m_ShadowColor = m_ShadowMesh.Colour;
    }

    public override void OnFirstFrame() => Enable(true);

    public void Enable(bool e)
    {
        m_Enabled = e;
        Refresh();
    }

    public void Refresh() => StartRoutine(FadeTo(m_Enabled ? 1 : 0));

    public void SetZoom(float zoom)
    {
        foreach (var child in m_Transforms)
        {
            child.LocalScale = MapZoom.Grown(m_InitiallocalScale, zoom, Growth);
        }
    }

    private IEnumerator FadeTo(float alpha)
    {
        var colour = m_TextMesh.Colour;
        // MoveTowards stops exactly on the target, so this exact comparison does end the loop.
        while (colour.A != alpha)
        {
            colour.A = Maths.MoveTowards(colour.A, alpha, FadeSpeed * Clock.Delta);
            m_TextMesh.Colour = colour;
            // The shadow stays in proportion: text at 0.5 with a starting shadow alpha of 0.4
            // gives 0.2.
            m_ShadowMesh.Colour = m_ShadowMesh.Colour.WithAlpha(colour.A * m_ShadowColor.A);
            yield return null;
        }
    }
}
