/*
 * Fades the brewing glass's liquid from its present colours to those of the chosen animal. TurnTo
 * looks up the targets, tells the glass holder at once and starts the Turn routine, which moves
 * the current colours a little each frame and writes them out through PassColors. TakeOwnMaterials
 * has to run before any of this, or the colours would be written to materials that other views may
 * share.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

// The liquid, which slowly takes on the colour of the animal to come.
public partial class MagicGlassSH
{
    private const float Translucent = 0.4f;
    private const float Brightening = 1.4f;
    private const float SecondsBeforeTurning = 0.5f;
    private const float MainStep = 0.05f;
    private const float LightStep = 0.01f;

    // The liquid's main, second and light materials, and the views that get this glass's copies of them.
    public Material m_MaterialD = null!;
    public Material m_MaterialD2 = null!;
    public Material m_MaterialL = null!;
    public Drawable[] m_MaterialDMeshes = [];
    public Drawable[] m_MaterialD2Meshes = [];
    public Drawable[] m_MaterialLMeshes = [];
    public Rgba m_MainColorTarget;
    public Rgba m_LightColorTarget;

    private Rgba m_MainColor;
    private Rgba m_LightColor;

    /// <summary>
    /// Both colours must arrive, so the slower light colour decides when the routine ends.
    /// </summary>
    private bool HasTurned => AreAlike(m_MainColor, m_MainColorTarget) && AreAlike(m_LightColor, m_LightColorTarget);

    public override void OnActivate()
    {
        m_MainColor = m_MainColorTarget;
        m_LightColor = m_LightColorTarget;
        PassColors();
    }

    public void PassColors()
    {
        m_MaterialD.Colour = m_MainColor;
        m_MaterialD2.Colour = m_MainColor.WithAlpha(Translucent);
        // The alpha is put on last, so it is 0.4 whatever the brightening does to the colour.
        m_MaterialL.Colour = (m_LightColor * Brightening).WithAlpha(Translucent);
    }

    public void StartTowardsColorIfNeeded()
    {
        // Ends a fade already under way, so that two routines don't move the same colours. The new
        // one waits its half second afresh.
        StopAllRoutines();
        if (!HasTurned)
        {
            StartRoutine(Turn());
        }
    }

    private static bool AreAlike(Rgba a, Rgba b) => (a - b) * (a - b) is var d && d.R + d.G + d.B + d.A < 1e-10f;

    private static Material CopyFor(Drawable[] views, Material material)
    {
        var copy = material.Copy();
        Array.ForEach(views, view => view.Material = copy);
        return copy;
    }

    private void TakeOwnMaterials()
    {
        m_MaterialD = CopyFor(m_MaterialDMeshes, m_MaterialD);
        m_MaterialD2 = CopyFor(m_MaterialD2Meshes, m_MaterialD2);
        m_MaterialL = CopyFor(m_MaterialLMeshes, m_MaterialL);
    }

    private void TurnTo(int colour)
    {
        m_MainColorTarget = MagicAnimalManager.Instance.GetBodyColor(colour);
        m_LightColorTarget = MagicAnimalManager.Instance.GetBodyLightColor(colour);
        m_GlassHolder.SetLiquidColor(m_MainColorTarget);
        StartTowardsColorIfNeeded();
    }

    private IEnumerator Turn()
    {
        yield return Wait.Seconds(SecondsBeforeTurning);
        while (!HasTurned)
        {
            // Each frame closes 5% of the main colour's gap and 1% of the light one's: a gap of 1
            // becomes 0.95, then 0.9025. The pace therefore follows the frame rate.
            m_MainColor += (m_MainColorTarget - m_MainColor) * MainStep;
            m_LightColor += (m_LightColorTarget - m_LightColor) * LightStep;
            PassColors();
            yield return null;
        }
    }
}
