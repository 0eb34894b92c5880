namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Has a super egg move house now and then, and calls a second one to the poster to show how it goes on.</summary>
public class SuperEggManager : InteractableObject
{
    private const float SecondsBetweenMoves = 25;

    public float m_Time = 15;

    private List<int> m_Hashes = [];

    public override void OnPhysicsStep()
    {
        if ((m_Time -= Clock.PhysicsDelta) <= 0)
        {
            ChangeHome();
            m_Time = SecondsBetweenMoves;
        }
    }

    public override StateMicroSaveData? GetState() => new SuperEggManagerMicroSaveData { m_Hashes = [.. m_Hashes] };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is SuperEggManagerMicroSaveData saved)
        {
            m_Hashes = [.. saved.m_Hashes];
        }
    }

    public void ChangeHome()
    {
        var homes = Stage.FindAll<SuperEggsHome>().Where(home => home is not SuperEggPosterHome);
        AnyOf(homes.Select(home => home.GetEgg()).OfType<SuperEgg>())
            ?.Run<BehaviourModelBase>(egg => egg.CreatePlacementModel(SuperEggBehaviourModel.HomeOutHome));
    }

    /// <param name="name">The id of the egg that has left the poster.</param>
    public void EggShootOut(string name)
    {
        if (m_Hashes.Count > 0)
        {
            return;
        }

        // An egg in the tray has no ground to walk on.
        AnyOf(Stage.FindAll<SuperEgg>().Where(egg => !egg.IsColored() && !egg.IsInGui()))
            ?.Run<BehaviourModelBase>(egg =>
                egg.CreatePlacementModel(
                    egg.GetCurModelType() == AnimalStates.HomeIdle
                        ? SuperEggBehaviourModel.HomeOutPoster
                        : SuperEggBehaviourModel.PosterHome
                )
            );
        m_Hashes.Add(TextHash.Of(name));
    }

    private static SuperEgg? AnyOf(IEnumerable<SuperEgg> eggs) =>
        eggs.ToArray() is [_, ..] all ? all[Rng.Range(0, 100_000) % all.Length] : null;
}

/// <summary>The hash of the first egg that left the poster, once one has.</summary>
public class SuperEggManagerMicroSaveData : StateMicroSaveData
{
    public int[] m_Hashes = [];
}
