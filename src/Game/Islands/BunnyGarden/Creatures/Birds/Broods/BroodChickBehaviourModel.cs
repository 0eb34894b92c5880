namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick that knows its number among its siblings, which stays the same from visit to visit.</summary>
public abstract class BroodChickBehaviourModel : ComplexBirdSlaveBehaviourModel
{
    /// <summary>The hashes of the names of all chicks of this class, in ascending order.</summary>
    protected abstract List<int> Brood { get; }

    private int NameHash => TextHash.Of(Name);

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        if (!Brood.Contains(NameHash))
        {
            Brood.Add(NameHash);
            Brood.Sort();
        }
    }

    public override int GetIndex() => m_Index = Math.Max(Brood.IndexOf(NameHash), 0);

    public override void OnTearDown()
    {
        base.OnTearDown();
        Brood.Remove(NameHash);
    }

    /// <summary>The food's name without its id. It is asked for often, so nothing is cut out.</summary>
    protected static ReadOnlySpan<char> KindOf(FoodParameters food) =>
        food.Name.IndexOf('%') is >= 0 and var end ? food.Name.AsSpan(0, end) : food.Name;
}
