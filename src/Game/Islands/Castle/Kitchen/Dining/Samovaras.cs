/*
 * Pours tea into containers frame by frame and gives the tap its sounds and movements. While the
 * fill routine runs, ToFill chooses the receivers anew each frame, and the glass holder asks for
 * filling to start when a glass is put in.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The samovar: a tap with a face, which fills the glass under its spout or else one thing in its stream.</summary>
public class Samovaras : WaterStream
{
    public const string Turn = "Turn";
    public const string Expression = "Expression";

    public SoundType m_OpenSoundType;
    public SoundType m_CloseSoundType;
    public StateAnimator m_HandleAnim = null!;
    public StateAnimator m_FaceAnim = null!;
    public SnapperHolder m_GlassSnapper = null!;

    public override void SetPouring(bool value, bool silent)
    {
        base.SetPouring(value, silent);
        // A silent change still pours or stops through the base, but skips the sounds and both
        // animations.
        if (silent)
        {
            return;
        }

        Node.PlaySound(value ? m_OpenSoundType : m_CloseSoundType);
        Node.PlaySound(value ? CastleSounds.Floor2.SamovarasVocal1 : CastleSounds.Floor2.SamovarasVocal2);
        m_HandleAnim.SetTrigger(Turn);
        m_FaceAnim.SetTrigger(Expression);
    }

    public override IEnumerator FillLiquidContainerMethod()
    {
        var tea = Misc.GetStartColor(m_Flow);
        while (true)
        {
            foreach (var container in ToFill())
            {
                container.ChangeLiquidLevel(AmountThisFrame, null, null, tea, false);
            }

            yield return null;
        }
    }

    private LiquidContainer[] ToFill()
    {
        var inHolder = m_GlassSnapper.GetAnySnappedSnapper()?.GetAllBelow<LiquidContainer>() ?? [];
        // Containers in the held glass that want more go first, all together. If the glass is full
        // or missing, one container from the stream is served: with two cups waiting, only the
        // first fills.
        return Array.FindAll(inHolder, WantsMore) is [_, ..] glass ? glass : [.. m_Containers.Where(WantsMore).Take(1)];
    }
}

/// <summary>The place for a glass under the samovar's spout.</summary>
public class SamovarasGlassSnapper : SnapperHolder
{
    public Samovaras m_Samovaras = null!;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        // The base call comes first, so that the glass is in the holder when ToFill looks there.
        m_Samovaras.StartFillIfNeeded();
    }
}
