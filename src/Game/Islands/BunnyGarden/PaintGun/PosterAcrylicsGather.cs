namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Drops a full pot of some colour beside the poster.</summary>
public class PosterAcrylicsGather : ObjectInstanceCreator
{
    /// <summary>Where they come down; they set out from this component's own node.</summary>
    public Node m_GatherPosition = null!;

    /// <summary>How far to either side a pot may fall.</summary>
    public float m_Distance;
    public Rgba[] m_ColorTable = [];

    public override Node CreateObject()
    {
        var pot = base.CreateObject();
        var landing = m_GatherPosition.Position + Vec3.Right * (Rng.Range(-1f, 1f) * m_Distance);
        StaticRun<BehaviourModelBase>(
            pot,
            behaviour =>
                behaviour.CreatePlacementModel(
                    PlacementStates.Drop,
                    "",
                    new ObjectDropPlacementModelParams(landing, height: 0)
                )
        );
        StaticRun<Acrylics>(pot, paint => paint.FillWith(m_ColorTable[Rng.Range(0, 10_000) % m_ColorTable.Length]));
        return pot;
    }
}
