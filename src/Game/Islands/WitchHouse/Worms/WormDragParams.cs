namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The body of a worm that is dragged; the state finds it by itself.</summary>
public class WormDragParams : PlacementModelBaseParams
{
    public BezierCurve? m_Curve;
}
