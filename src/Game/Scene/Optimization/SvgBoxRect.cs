namespace Marrowvale.Game.Scene;

/// <summary>Gives the vector art on its node the rectangle that a clipping material cuts it to.</summary>
public class SvgBoxRect : AdvancedBehaviour_Old
{
    public Vec4 m_LimitBox;

    public override void OnFirstFrame() =>
        Run<MeshView>(view => view.OwnMaterial.Set(MaterialKeys.ClipRect, m_LimitBox));
}
