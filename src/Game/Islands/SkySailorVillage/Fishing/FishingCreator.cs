namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Decides what is caught: mostly fish, trash every fourth time, and now and then a surprise.</summary>
public class FishingCreator : ObjectInstanceCreatorNoClick
{
    private const int TrashEvery = 4;

    public List<Template> m_TrashObjects = [];
    public List<Template> m_Alternates = [];
    public List<int> m_Indexes = [];

    // The index counts catches here, so it must not wrap round the list of fish.
    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is ObjectInstanceCreatorMicroSaveData saved)
        {
            m_Index = Math.Max(saved.Index, 0);
        }
    }

    public override Node CreateObject()
    {
        var candidate = AnyOf(m_PossibleObjectsToCreate);
        if (m_Index % TrashEvery == TrashEvery - 1 && m_TrashObjects.Count > 0)
        {
            candidate = AnyOf(m_TrashObjects);
        }

        if (m_Indexes.LastIndexOf(m_Index) is >= 0 and var alternate)
        {
            candidate = m_Alternates[alternate];
        }

        m_Index++;
        var caught = CreateObject(candidate);
        caught.Get<Diamond>()?.CreateRandomDiamond();
        return caught;
    }

    private static Template AnyOf(List<Template> templates) => templates[Rng.Range(0, 100_000) % templates.Count];
}

/// <summary>How a catch turns up, on the hook and in the net alike.</summary>
internal static class Catches
{
    private const float GrowSeconds = 0.5f;

    public static Node GrowCatch(this SnapperHolder holder, ObjectInstanceCreator creator)
    {
        var caught = creator.CreateObject();
        holder.FastSnap(caught.Get<Snapper>()!);
        caught.LocalScale = Vec3.Zero;
        TweenAdaptive.Begin(caught).Stop().LocalScale(Vec3.One, GrowSeconds).Go();
        return caught;
    }

    /// <summary>A catch that was saved half grown would stay small for ever.</summary>
    public static void FinishGrowing(this SnapperHolder holder)
    {
        foreach (var caught in holder.GetSnappedSnappers().OfType<Snapper>())
        {
            caught.Get<BehaviourModelBase>()?.InstantFinalization();
            caught.Get<TweenAdaptive>()?.Stop();
            caught.Node.LocalScale = Vec3.One;
        }
    }
}
