namespace Marrowvale.Game.Islands.Castle;

/// <summary>A towel hangs open on a hook (kabliukas), and lies folded anywhere else.</summary>
public class TowelSnapper : Snapper
{
    public const string HookMark = "SHTransKabliukas";

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        Run<Towel>(towel => towel.SetVisualPacked(snapperHolder.GetSnapperHolderTransformName() != HookMark));
    }
}
