namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Silences the ground drill in the tray.</summary>
public class GroundDrillSelectificator : SelificatorBase
{
    public override void SetGui() => RunChilds<GroundDrill>(drill => drill.StopAllAudio());
}
