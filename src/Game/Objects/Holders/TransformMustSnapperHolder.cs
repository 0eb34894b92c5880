namespace Marrowvale.Game.Objects;

/// <summary>A holder that takes whatever has the mark that it names.</summary>
public class TransformMustSnapperHolder : SnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.FindInObjectScope(m_SnapTransformName) != null;
}
