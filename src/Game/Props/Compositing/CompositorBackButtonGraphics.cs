/*
 * Fades the back button's meshes and sprites between full and half alpha, and closes the station
 * when the button is pressed. SetOn chooses the target and restarts Fade, which steps m_Alpha once
 * a frame until it arrives; OnActivate starts the same routine for a target not yet reached.
 */
namespace Marrowvale.Game.Props;

/// <summary>Pales a station's back button while the build is unfinished.</summary>
public class CompositorBackButtonGraphics : AdvancedBehaviour_Old
{
    private const float OffAlpha = 0.5f;
    private const float FadePerSecond = 2;

    public float m_Alpha = 1;
    public float m_AlphaTarget = 1;

    public override void OnCreate() => RunChilds<MeshView>(view => view.Material = view.OwnMaterial);

    public override void OnActivate() => StartRoutine(Fade());

    public void SetOn(bool on)
    {
        m_AlphaTarget = on ? 1 : OffAlpha;
        // Without this, an earlier fade would run beside the new one and double the speed.
        StopAllRoutines();
        StartRoutine(Fade());
    }

    private IEnumerator Fade()
    {
        var meshes = GetAllBelow<MeshView>();
        var sprites = GetAllBelow<SpriteView>();
        while (m_Alpha != m_AlphaTarget)
        {
            // At 2 per second, going from 1 to 0.5 takes a quarter of a second. MoveTowards stops
            // exactly on the target, so the loop's exact comparison ends.
            m_Alpha = Maths.MoveTowards(m_Alpha, m_AlphaTarget, FadePerSecond * Clock.Delta);
            var colour = Rgba.White.WithAlpha(m_Alpha);
            foreach (var mesh in meshes)
            {
                mesh.OwnMaterial.Colour = colour;
            }
            foreach (var sprite in sprites)
            {
                sprite.Tint = colour;
            }
            yield return null;
        }
    }
}

/// <summary>The button that leaves a station.</summary>
public class CompositorBackButton : PushUpInsideInteractable
{
    public Compositor m_Compositor = null!;

    public override void Do()
    {
        Node.PlayStationClick();
        m_Compositor.StopCompositor();
    }
}
