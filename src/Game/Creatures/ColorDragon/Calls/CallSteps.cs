namespace Marrowvale.Game.Creatures;

/// <summary>The steps that all kinds of call have in common.</summary>
public static class CallSteps
{
    public const string GongClip = "GongRun";

    /// <summary>Copies of the registry's lists, each taken as it is reached: the flying, the standing, the held.</summary>
    public static IEnumerable<List<BehaviourModelBase>> Candidates()
    {
        if (ColorDragonLogic.Instance is not { } fliers)
        {
            yield break;
        }

        yield return [.. fliers.GetAutoFlyDragons()];
        yield return [.. fliers.GetStanding()];
        yield return [.. fliers.GetSnapped()];
    }

    public static void CallEveryone(this ColorDragonCallBase call)
    {
        foreach (var flier in Candidates().SelectMany(list => list))
        {
            call.Call(flier);
        }
    }

    /// <summary>Takes a flier from whatever has it, and puts it into a state of flight to this call.</summary>
    public static void Send(this ColorDragonCallBase call, BehaviourModelBase model, string state)
    {
        SnapRelease(model);
        model.UnLockForced();
        model.CreatePlacementModel(state, "", new LeviathanInertionCallParameters(call));
    }

    public static void RemoveNonDragons(List<BehaviourModelBase> list) =>
        list.RemoveAll(model => model is not ColorDragonBehaviourModel);

    public static void RemoveCalledBy(List<BehaviourModelBase> list, string state) =>
        list.RemoveAll(model => model.GetCurModelType() == state);

    public static void SnapRelease(BehaviourModelBase model) =>
        model.Run<Snapper>(snapper => snapper.GetSnapperHolder()?.ForcedRelease(snapper));

    public static Vec2 RandomPointIn(PhysicsBody[] places) =>
        places[Rng.Range(0, 10_000) % places.Length].GetRandomPoint();

    public static void Strike(ClipPlayer gong)
    {
        gong.Stop();
        gong.Play(GongClip);
    }
}
