namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A holder whose contents no finger can reach, like the key on the stretchy leg.</summary>
public class KeyLegSH : SnapperHolder
{
    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        this.EnableBodiesBelow(snapper.Node, false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        this.EnableBodiesBelow(snapper.Node, true);
    }
}
