namespace Marrowvale.Content.Characters;

/// <summary>Who sleeps in it eats nothing: food that is given to them falls beside the bed.</summary>
internal sealed class Bed : SnapperHolderAnimation
{
    private const string SleepKey = "asleep";

    public override void PostLoad()
    {
        base.PostLoad();
        foreach (var sleeper in GetSnappedSnappers().OfType<Snapper>())
        {
            LetEat(sleeper, false);
        }
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        LetEat(snapper, false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        LetEat(snapper, true);
    }

    private static void LetEat(Snapper sleeper, bool on)
    {
        foreach (
            var body in sleeper.Node.GetAllBelow<MouthEater>().SelectMany(mouth => mouth.GetAllBelow<PhysicsBody>())
        )
        {
            body.EnableBy(on, SleepKey);
        }
    }
}
