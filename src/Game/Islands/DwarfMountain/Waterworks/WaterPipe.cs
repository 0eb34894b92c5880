/*
 * Runs a pump whose clip decides when water flows. TogglePouring only starts the flow clip; the
 * clip's key events reach AnimationKeyFrame, which opens or closes the spout through SetOpen.
 * While the fill coroutine runs, it pours every frame, first into what stands under the spout and
 * otherwise into another container that wants more.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The garden's pump: a touch works the handle, and the water fills one vessel at a time.</summary>
public class WaterPipe : WaterStream
{
    public const string m_IdleAnimation = "WaterPipeIdle";
    public const string m_FlowAnimation = "WaterPipeFlow";
    /// <summary>
    /// Both keys must match the event names in the flow clip, or the spout stays as it was.
    /// </summary>
    public const string OpenKey = "Enable";
    public const string CloseKey = "Disable";
    private const float ThousandthsPerSecond = 700;

    public ClipPlayer m_PourAnimation = null!;

    /// <summary>The place under the spout.</summary>
    public SnapperHolder m_Snapper = null!;

    public override void OnActivate()
    {
        m_PourAnimation.Play(m_IdleAnimation);
        SetOpen(false, silent: true);
    }

    public override void ApplyState(StateMicroSaveData data) { }

    /// <summary>
    /// Nothing is saved or restored; OnActivate puts the pump back to idle and closed.
    /// </summary>
    public override StateMicroSaveData? GetState() => null;

    public override void TogglePouring()
    {
        // A touch during the flow is ignored, so the clip is not restarted before its closing
        // event.
        if (!m_PourAnimation.IsPlaying(m_FlowAnimation))
        {
            m_PourAnimation.Play(m_FlowAnimation);
            Node.PlaySound(MountainSounds.Floor2.WaterPump);
        }
    }

    public override void AnimationKeyFrame(string key)
    {
        if (key is OpenKey or CloseKey)
        {
            SetOpen(key == OpenKey, silent: false);
        }
    }

    public override IEnumerator FillLiquidContainerMethod()
    {
        var colour = m_Flow.StartColour;
        Snapper? standing = null;
        LiquidContainer[] vessels = [];
        while (true)
        {
            yield return null;
            // The var pattern matches null too, so taking the vessel away also gets here and
            // empties the list. The tree is searched only when the snapper changes, not every
            // frame.
            if (m_Snapper.GetAnySnappedSnapper() is var now && !ReferenceEquals(now, standing))
            {
                standing = now;
                vessels = now?.GetAllBelow<LiquidContainer>() ?? [];
            }
            // Adding 0.5 before the cast rounds to the nearest whole: a frame of 1/60 second gives
            // 11.67, so 12 is poured.
            Pour((int)(Clock.Delta * ThousandthsPerSecond + 0.5f), colour, vessels);
        }
    }

    private void Pour(int amount, Rgba colour, LiquidContainer[] standing)
    {
        var taken = false;
        foreach (var vessel in standing)
        {
            if (WantsMore(vessel))
            {
                // Each standing vessel that wants more gets the whole amount, not a share of it.
                vessel.ChangeLiquidLevel(amount, null, null, colour, false);
                taken = true;
            }
        }
        if (!taken)
        {
            // Reached only when nothing under the spout took water; just the first match is
            // filled.
            m_Containers.Find(WantsMore)?.ChangeLiquidLevel(amount, null, null, colour, false);
        }
    }

    private void SetOpen(bool open, bool silent)
    {
        m_IsOpen = open;
        SetPouring(open, silent);
    }
}
