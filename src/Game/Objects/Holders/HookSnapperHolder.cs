namespace Marrowvale.Game.Objects;

/// <summary>A hook: takes whatever has the loop or handle that it names.</summary>
public class HookSnapperHolder : SnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.FindInObjectScope(m_SnapTransformName) != null;
}
