/*
 * Sets up the snake dragon's end of the island and lets a test drive it step by step. The dragon
 * is parked in an endless idle by Calm; Begin then waits until the wanted action is on offer and
 * starts it, and Finish waits for the return to idle and parks it again. Nodes and logic are found
 * afresh at each access, so the helpers keep working after the island is re-entered, though Calm
 * must then be called again.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

/// <summary>A visit to the snake dragon, in which the test chooses its actions among those that it would.</summary>
internal sealed class SnakeDragonCove : IDisposable
{
    private const float FarRight = 1000;

    public SnakeDragonCove(int seed = 1)
    {
        Play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 0, seed: seed);
        Play.LookAt(FarRight);
        Calm();
    }

    public Playtest Play { get; }
    public Node Dragon => Play.Find("SnakeDragon");
    public Node Head => Play.Find("SnakeDragon/HeadPoint");
    public SnakeDragonLogic Logic => Dragon.Get<SnakeDragonLogic>()!;
    public SnakeDragonDynamicBehaviour Behaviour => Dragon.Get<SnakeDragonDynamicBehaviour>()!;
    public Node? InMouth => Behaviour.GetParentizeTransform().Children.FirstOrDefault();

    public void Dispose() => Play.Dispose();

    /// <summary>It idles until it is told otherwise.</summary>
    public void Calm()
    {
        // Idle has to start first, because the cast that follows expects the current model to be
        // the idle one.
        Logic.Start(new(SnakeDragonActions.Idle));
        ((SnakeDragonIdlePlacementModel)Behaviour.GetCurModel()!).SetLongTime(float.MaxValue);
    }

    public Node Ground(float x, float y = -4) =>
        Play.Find("Shaking").MarkAt("Place", Play.Find("Shaking").Position + new Vec3(x, y));

    public List<SnakeDragonLogicVariant> Offers(string action) =>
        Logic.GetPossibleActions().FindAll(offer => offer.Name == action);

    public void Begin(string action, Node? target = null)
    {
        Calm();
        // Waits for an offer of any target, so a given target must be among the first offers or
        // First throws.
        Play.RunUntil(() => Offers(action).Count > 0);
        Logic.Start(Offers(action).First(offer => target == null || offer.Object?.Node == target));
    }

    public void Finish()
    {
        Play.RunUntil(() => Dragon.State == SnakeDragonActions.Idle, 15);
        Calm();
        Play.Run(1);
    }

    public void Do(string action, Node? target = null)
    {
        Begin(action, target);
        Finish();
    }

    /// <summary>Which triggers are offered depends on identities, so people arrive until one of theirs is.</summary>
    public SnakeDragonLogicVariant InviteUntil(
        string action,
        Func<SnakeDragonLogicVariant, bool> wanted,
        Func<Toy>? hat = null
    )
    {
        // The offers are checked before a guest is dropped, so nobody comes if one already fits.
        // Up to 30 arrive, 0.3 apart from 11 to 19.7; if none fits, First throws.
        for (var i = 0; i < 30 && !Offers(action).Any(wanted); i++)
        {
            var guest = Play.LetFall(nameof(People.Cook), Ground(11 + i * 0.3f, -3.2f));
            Play.Run(0.6f);
            if (hat is not null)
            {
                guest.GetBelow<HatTrigger>()!.FastMount(Play.Put(hat, Ground(17)).Get<Mount>()!);
            }
        }

        return Offers(action).First(wanted);
    }
}
