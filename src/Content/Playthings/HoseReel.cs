namespace Marrowvale.Content.Playthings;

/// <summary>Lets out as much hose as it takes, so that the hose sags however far its end is carried.</summary>
internal sealed class HoseReel : AdvancedBehaviour_Old
{
    private const float Sag = 1.07f;

    public VerletDistanceConstrain[] Links = [];

    public override void OnPhysicsStep()
    {
        var length = 0f;
        foreach (var link in Links)
        {
            length += link.m_Distance;
        }

        var span = Vec2.Distance(Links[0].m_TA.Position.XY, Links[^1].m_TB.Position.XY);
        var letOut = MathF.Max(1, span * Sag / length);
        foreach (var link in Links)
        {
            link.m_DistanceMul = letOut;
        }
    }
}
