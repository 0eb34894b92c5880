using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Islands.Harbour;

/// <summary>A sack of presents, of which the last one put in peeps out.</summary>
public class SantaBag : MusicBoxSnapperHolder
{
    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        ReShowInstrument();
    }

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper) && snapper.GetBelow<GiftBox>()?.IsUnpacking() == false;

    public override bool CheckObjectState() => true;

    public override float GetOffset() => -0.1f;

    public override float GetNextPositionY() => 0.685f;
}
