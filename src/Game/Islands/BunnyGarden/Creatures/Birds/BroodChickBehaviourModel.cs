namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick that knows its number among its siblings, which stays the same from visit to visit.</summary>
public abstract class BroodChickBehaviourModel : ComplexBirdSlaveBehaviourModel
{
    /// <summary>The hashes of the names of all chicks of this class, in ascending order.</summary>
    protected abstract List<int> Brood { get; }

    /// <summary>The hash under which this chick is in the brood.</summary>
    private int _entry;

    private int NameHash => TextHash.Of(Name);

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        Enter();
    }

    public override int GetIndex()
    {
        // A load gives it its name only after its first frame, and the old one would count as a sibling.
        Enter();
        return m_Index = Math.Max(Brood.IndexOf(NameHash), 0);
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        Brood.Remove(_entry);
    }

    /// <summary>The food's name without its id. It is asked for often, so nothing is cut out.</summary>
    protected static ReadOnlySpan<char> KindOf(FoodParameters food) =>
        food.Name.IndexOf('%') is >= 0 and var end ? food.Name.AsSpan(0, end) : food.Name;

    private void Enter()
    {
        if (_entry == NameHash && Brood.Contains(_entry))
        {
            return;
        }

        Brood.Remove(_entry);
        _entry = NameHash;
        if (!Brood.Contains(_entry))
        {
            Brood.Add(_entry);
            Brood.Sort();
        }
    }
}

/// <summary>What the states of a flying chick share.</summary>
public static class BroodSteps
{
    public static ComplexBirdSlaveBehaviourModel Chick(this PlacementModelBase model) =>
        (ComplexBirdSlaveBehaviourModel)model.m_Parent;
}
