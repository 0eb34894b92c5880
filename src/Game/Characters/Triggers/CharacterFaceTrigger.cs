namespace Marrowvale.Game.Characters;

/// <summary>Fits glasses and masks onto the wearer's eyes.</summary>
public class CharacterFaceTrigger : FittingTrigger
{
    public float m_MulScale = 1;

    public void SetMulScale(float f) => m_MulScale = f;

    public override bool CanMount(Mount? mount) => mount is FaceMount && base.CanMount(mount);

    public override void ResetState()
    {
        base.ResetState();
        ResetTransform();
    }

    public override void Positionate(Mount mount)
    {
        if (mount is not FaceMount glasses)
        {
            return;
        }

        var eyes = MarkersOfWearer<EyesMarker>();
        var lenses = PointPair.Within(mount.Node, glasses.m_Left, glasses.m_Right);
        if (Eye(EyesMarkerType.Left) is { } left && Eye(EyesMarkerType.Right) is { } right)
        {
            var fit = new PairFit(lenses, PointPair.Within(Node, left, right));
            var size = eyes.Average(eye => eye.Node.LocalScale.X);
            TakePose(fit, m_MulScale * fit.ScaleBetween(glasses.m_MinScale * size, glasses.m_MaxScale * size));
        }
        else if (Eye(EyesMarkerType.SingleEye) != null)
        {
            new ControllPointResult
            {
                Position = m_InitialPosition - lenses.Middle.WithZ(0),
                Scale = Vec3.One * Maths.DivideOrZero(1, Node.Parent!.WorldScale.X),
            }.Pass(Node);
        }

        Node? Eye(EyesMarkerType side) => eyes.FindLast(eye => eye.Name == side)?.Node;
    }
}
