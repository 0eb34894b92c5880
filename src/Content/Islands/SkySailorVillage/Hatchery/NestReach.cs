namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>Whoever is let go in a dragon's nest sits down on its rim. Over a riderless dragon they mean its back.</summary>
internal sealed class NestReach : Component
{
    public PhysicsBody Body = null!;
    public SnapperHolder Dragons = null!;

    public override void OnFrame()
    {
        var back = Dragons.m_SnapTransforms[0].GetBelow<ColorDragonCharacterSH>();
        Body.EnableBy(back is null || back.GetSnappedCount() > 0, nameof(NestReach));
    }

    /// <summary>Seats people on a part of a nest, whose marker "Over" and the part's name is all that leads there.</summary>
    public static void AddRim(Prop nest, string rim, SnapperHolder dragons)
    {
        var (seat, over) = (nest.Part(rim), nest[$"Over{rim}"]);
        seat.AddSeat<NestRim>(CharacterAnimations.Chair);
        var reach = Bodies.Shaped(over, nest.Art[over.Name], PhysicsBodyType.SnapperHolder, seat.Root);
        over.Add<NestReach>(it => (it.Body, it.Dragons) = (reach, dragons));
    }
}
