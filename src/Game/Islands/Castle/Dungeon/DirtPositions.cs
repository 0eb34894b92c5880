namespace Marrowvale.Game.Islands.Castle;

/// <summary>The places where stains appear: one more at every visit, while a place is free.</summary>
public class DirtPositions : ObjectInstanceCreator
{
    public Node[] m_Positions = [];

    public override void PostLoad() => RecreateDirt();

    public void RecreateDirt()
    {
        if (GetRandomTransform() is not { } place)
        {
            return;
        }

        var stain = CreateObject();
        stain.SetParent(place);
        stain.LocalPosition = Vec3.Zero;
    }

    /// <summary>A free place, if any. The last of them is taken only when it is the only one.</summary>
    public Node? GetRandomTransform()
    {
        var free = Array.FindAll(m_Positions, place => place.Children.Count == 0);
        return free.Length == 0 ? null : free[Rng.Range(0, free.Length - 1)];
    }
}
