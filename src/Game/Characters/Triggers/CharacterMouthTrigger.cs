namespace Marrowvale.Game.Characters;

/// <summary>Fits moustaches and beards onto the corners of the wearer's mouth.</summary>
public class CharacterMouthTrigger : FittingTrigger
{
    private const float MinScale = 0.8f;
    private const float MaxScale = 1.2f;

    public override bool CanMount(Mount? mount) => mount is MouthMount && base.CanMount(mount);

    public override void Positionate(Mount mount)
    {
        var corners = MarkersOfWearer<MouthMarker>();
        if (
            mount is MouthMount moustache
            && Corner(MouthMarkerType.Left) is { } left
            && Corner(MouthMarkerType.Right) is { } right
        )
        {
            var marks = PointPair.Within(mount.Node, moustache.m_Left, moustache.m_Right);
            var fit = new PairFit(marks, PointPair.Within(Node, left, right));
            TakePose(fit, fit.ScaleBetween(MinScale, MaxScale));
        }

        Node? Corner(MouthMarkerType side) => corners.FindLast(corner => corner.Name == side)?.Node;
    }
}

/// <summary>Which corner of a mouth a marker stands for.</summary>
public enum MouthMarkerType
{
    Left,
    Right,
}

/// <summary>Marks a corner of the mouth, for fitting a moustache.</summary>
public class MouthMarker : Component
{
    public new MouthMarkerType Name;
}
