/*
 * Pours a liquid whose recipe has every part unset, which MagicDrinkResolver takes as the potion
 * that turns an animal back. Init and ResetState give that recipe to the tap and to the container
 * on its stream, and the fill routine passes it on, with the colour, to what stands below.
 * MagicGlassContainerSH calls StartFillIfNeeded once a flask has been snapped into place.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The tap whose water turns magic animals back. A flask that stands under it gets all of it.</summary>
public class MagicGlassHandle : WaterStream
{
    public SoundType m_OpenSoundType;
    public SoundType m_CloseSoundType;
    public OptiTwoStateAnimation m_HandleAnim = null!;
    public SnapperHolder m_GlassSnapper = null!;
    public Rgba m_Color;

    private LiquidContainer? Stream => m_LiquidStream.Get<LiquidContainer>();

    public override void Init()
    {
        base.Init();
        ResetLiquidParameters();
    }

    public override void ResetState()
    {
        base.ResetState();
        ResetLiquidParameters();
    }

    public override IEnumerator FillLiquidContainerMethod()
    {
        while (true)
        {
            yield return null;
            var standing = m_GlassSnapper
                .GetAnySnappedSnapper()
                ?.GetAllBelow<LiquidContainer>()
                .Where(WantsMore)
                .ToList();
            // The pattern fails on null (no flask) and on an empty list (nothing in the flask
            // wants more). Only then does the first container in m_Containers that wants more get
            // this frame's amount.
            foreach (var container in standing is [_, ..] ? standing : m_Containers.FindAll(WantsMore).Take(1))
            {
                container.ChangeLiquidLevel(AmountThisFrame, null, m_LiquidParameters, m_Color, false);
            }
        }
    }

    public override void SetPouring(bool value, bool silent)
    {
        base.SetPouring(value, silent);
        if (!silent)
        {
            Node.PlaySound(value ? m_OpenSoundType : m_CloseSoundType);
        }

        // A silent change makes no sound and asks for the fast form of the animation.
        m_HandleAnim.Play(value, fast: silent);
    }

    public override void SetLiquidParameters(LiquidParameters? parameters)
    {
        base.SetLiquidParameters(parameters);
        Stream?.SetLiquidParameters(parameters);
    }

    public void ResetLiquidParameters() => SetLiquidParameters(new MagicLiquidParameters());

    public void SetColor(Rgba color)
    {
        // The flow and m_Color must change together, since the fill routine hands m_Color to the
        // containers with each pour.
        m_Flow.StartColour = m_Color = color;
        Stream?.SetColor(color, 0);
    }
}

/// <summary>The flask (kolba) that a potion is drunk from.</summary>
public class KolbaLiquidContainer : LiquidContainerVisual;

/// <summary>The place for a flask under the tap.</summary>
public class MagicGlassContainerSH : SnapperHolder
{
    public MagicGlassHandle m_Handle = null!;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Handle.StartFillIfNeeded();
    }
}
