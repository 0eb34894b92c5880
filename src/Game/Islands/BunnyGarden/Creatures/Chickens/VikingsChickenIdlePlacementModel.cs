namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hen at rest, whose chicks gather round unless she stands where they must not go.</summary>
public class VikingsChickenIdlePlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        if (OwnDepth.IsOnChickenGround())
        {
            Publish(true);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        Publish(false);
    }

    private void Publish(bool set) =>
        GroundPath
            .Instance.OrNull()
            ?.SetIdlePosition(set, ((IPathWalker)m_Parent).GetChickenType(), GetTransform().Position.XY);
}
