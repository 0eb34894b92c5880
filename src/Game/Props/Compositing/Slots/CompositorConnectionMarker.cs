/*
 * Fades a dot in or out and scales it against the camera's zoom. SetAvailable picks the direction
 * and starts the routine, which steps the alpha once a frame until the dot has faded out.
 */
namespace Marrowvale.Game.Props;

/// <summary>A dot that fades in where a part can connect, and keeps one size on the screen.</summary>
public class CompositorConnectionMarker : KeyedRoutineBehaviourOld
{
    private const string FadeKey = "AlphaMethod";
    private const float FadePerSecond = 2;
    private const float SmallestParentScale = 0.005f;
    private const float LargestScale = 2.5f;

    public SpriteView m_SpriteRenderer = null!;

    private int m_Direction;
    private float m_Alpha;

    public override void OnCreate()
    {
        m_Alpha = 0;
        m_SpriteRenderer.Enabled = false;
        m_SpriteRenderer.Node.LocalScale = Vec3.Zero;
    }

    public void SetAvailable(bool a)
    {
        m_Direction = a ? 1 : -1;
        // Must precede the routine, whose loop ends when the sprite is off; a fade-out from zero
        // alpha switches it off again at the first step.
        m_SpriteRenderer.Enabled = true;
        StartRoutine(FadeKey, AlphaMethod());
    }

    private IEnumerator AlphaMethod()
    {
        while (StepAlpha())
        {
            var onScreen = 1 / CameraControll.Instance.GetOrthoFinalScale();
            // At zoom 0.5 a node scale of 1 gives 2, while 0.5 gives 4, cut to 2.5; the floor
            // avoids dividing by zero.
            var scale = onScreen / MathF.Max(Node.WorldScale.X, SmallestParentScale);
            m_SpriteRenderer.Node.LocalScale = Vec3.One * Maths.Clamp(scale, 0, LargestScale);
            yield return null;
        }
    }

    /// <returns>Whether anything is left to see.</returns>
    private bool StepAlpha()
    {
        if (m_Direction == 0)
        {
            // Fully shown: the routine runs on so that the dot keeps following the zoom.
            return true;
        }

        m_Alpha = Maths.Clamp01(m_Alpha + m_Direction * FadePerSecond * Clock.Delta);
        m_SpriteRenderer.Tint = Rgba.White.WithAlpha(m_Alpha);
        if (m_Direction > 0 && m_Alpha > 0.99f)
        {
            m_Alpha = 1;
            m_Direction = 0;
        }
        else if (m_Direction < 0 && m_Alpha < 0.01f)
        {
            m_Alpha = 0;
            m_Direction = 0;
            m_SpriteRenderer.Enabled = false;
        }
        return m_SpriteRenderer.Enabled;
    }
}
