namespace Marrowvale.Game.Characters;

/// <summary>The flags that seats and held things switch on a character, and from which its pose follows.</summary>
public class BehaviourDecisionBase : InteractableObject
{
    private readonly OrderedDictionary<Type, DecisionTypeBase> m_Types = [];

    /// <summary>Subclasses fill their set from their constructors.</summary>
    public void Add(DecisionTypeBase t)
    {
        t.SetParent(this);
        m_Types[t.GetType()] = t;
    }

    /// <summary>The decision of exactly this class, or else the first that derives from it.</summary>
    public new T? Get<T>()
        where T : DecisionTypeBase =>
        m_Types.GetValueOrDefault(typeof(T)) as T ?? m_Types.Values.OfType<T>().FirstOrDefault();

    public DecisionTypeBase? Get(string type) =>
        m_Types.Values.FirstOrDefault(decision => decision.GetType().Name == type);

    public void Remove<T>()
        where T : DecisionTypeBase
    {
        foreach (var decision in m_Types.Values.OfType<T>().ToArray())
        {
            m_Types.Remove(decision.GetType());
        }
    }

    /// <summary>A decision that the set lacks counts as off.</summary>
    public bool IsOn<T>()
        where T : BoolDecisionType => Get<T>()?.IsOn() == true;

    public override void ResetState()
    {
        base.ResetState();
        foreach (var decision in m_Types.Values)
        {
            decision.ResetState();
        }
    }

    public override StateMicroSaveData? GetState()
    {
        var record = new ListMicroSaveData();
        foreach (var (type, decision) in m_Types)
        {
            if (decision.GetState() is { Length: > 0 } state)
            {
                record.Type.Add(type.Name);
                record.Data.Add(state);
            }
        }

        return record.Type.Count > 0 ? record : null;
    }

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is not ListMicroSaveData saved)
        {
            return;
        }

        foreach (var (type, state) in saved.Type.Zip(saved.Data))
        {
            Get(type)?.ApplyState(state);
        }
    }
}

/// <summary>The saved decisions of a character: class names, and at the same indices their states.</summary>
public class ListMicroSaveData : StateMicroSaveData
{
    public List<string> Type = [];
    public List<string> Data = [];
}

/// <summary>Reaches a character's decisions from any component on its root; a missing decision counts as off.</summary>
public static class CharacterDecisions
{
    public static T? Decision<T>(this Component part)
        where T : DecisionTypeBase => part.Node.Get<BehaviourDecisionBase>()?.Get<T>();

    public static bool IsDecided<T>(this Component part)
        where T : BoolDecisionType => part.Decision<T>()?.IsOn() == true;

    public static void Decide<T>(this Component part, bool on)
        where T : BoolDecisionType => part.Decision<T>()?.SetOn(on);

    /// <summary>Whether the character is in the middle of an act, or has its arms full.</summary>
    public static bool IsPerforming(this Component part) =>
        part.IsDecided<WalkingStiltsDecisionType>()
        || part.IsDecided<JugglingBallsDecisionType>()
        || part.IsDecided<BothHandsDecisionType>()
        || part.IsDecided<FakirDecisionType>()
        || part.IsDecided<InstrumentDecisionType>();
}
