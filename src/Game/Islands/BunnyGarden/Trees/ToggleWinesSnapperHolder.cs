namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>An overgrown holder, whose vines draw back when something is put into it.</summary>
public class ToggleWinesSnapperHolder : SnapperHolder
{
    public Simple2StateAnimation m_WinesAnim = null!;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_WinesAnim.SetOn(false, silent: false);
    }
}
