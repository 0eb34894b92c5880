namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A peg of the turning hat rack; it and its hat are out of reach while they are on the hidden side.</summary>
public class HatsAnimationSnapperHolder : SnapperHolder
{
    /// <summary>The hidden side is below this.</summary>
    public Node m_Treshhold = null!;

    public override void PostLoad()
    {
        base.PostLoad();
        MoveMade();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        this.EnableBodiesBelow(snapper.Node, true);
    }

    public void MoveMade() =>
        RunChilds<PhysicsBody>(body =>
            body.EnableBy(body.GetRoot().Position.Y > m_Treshhold.Position.Y, this.HashKey())
        );
}
