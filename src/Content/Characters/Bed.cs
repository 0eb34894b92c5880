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
            sleeper.Node.LetEat(false, SleepKey);
        }
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        snapper.Node.LetEat(false, SleepKey);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        snapper.Node.LetEat(true, SleepKey);
    }
}
