namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Whatever lies on the snake dragon's island, sorted by what the dragon could do with it.</summary>
public class SnakeDragonRegistrator : RestingObjectsRegistrator
{
    /// <summary>The dragon takes off only what has one of these two layers in its mask.</summary>
    public const int HeadwearLayer = 29;
    public const int HandheldLayer = 30;

    private IEnumerable<Node> Resting => m_ObjectsDic.Values;

    public static bool IsInLayerMask(int layer, int mask) => (mask | 1 << layer) == mask;

    /// <summary>The dragon only takes from one half of a character's triggers, and only gives to the other.</summary>
    public static bool IsForTaking(DynamicObject character, CharacterTrigger trigger) =>
        int.IsEvenInteger(unchecked(TextHash.Of(character.GetId()) + trigger.GetHashCode()));

    public List<DynamicObject> GetCharacters() => MovablesWhere(thing => thing.Has<CharacterBase>());

    /// <summary>The characters who sit in, or are carried by, something that lies here.</summary>
    public List<CharacterBase> GetSnappedCharacters() =>
        [.. Resting.SelectMany(thing => thing.GetAllBelow<CharacterBase>().Where(guest => guest.Node != thing))];

    public List<DynamicObject> GetSmallCharacters() =>
        GetCharacters().FindAll(it => it.Node.Has<SnakeDragonSmallMarker>());

    public List<DynamicObject> GetPrisonCharacters() =>
        GetCharacters().FindAll(it => it.Node.Has<SnakeDragonPrisonMarker>());

    /// <summary>The worn and held things that the dragon may take off.</summary>
    public List<DynamicObject> GetMounts() =>
        [
            .. from character in GetCharacters()
            from mount in character.GetAllBelow<Mount>()
            where mount.IsMounted() && mount.GetTrigger() is { } trigger && IsForTaking(character, trigger)
            let item = mount.Get<DynamicObject>()
            where item != null && IsLoot(item.GetMask())
            select item,
        ];

    public List<DynamicObject> GetFood() => MovablesWhere(thing => thing.Tag == FoodParameters.Tag);

    /// <summary>The things that hold nothing.</summary>
    public List<DynamicObject> GetSimpleObjects() =>
        MovablesWhere(thing => thing.GetAllBelow<DynamicObject>().Length == 1);

    public List<DynamicObject> GetDestructables() =>
        [.. Resting.SelectMany(thing => thing.GetAllBelow<DynamicObject>()).Where(it => it.CanRecycle())];

    private static bool IsLoot(int mask) => IsInLayerMask(HeadwearLayer, mask) || IsInLayerMask(HandheldLayer, mask);

    private List<DynamicObject> MovablesWhere(Func<Node, bool> test) =>
        [.. Resting.Where(test).Select(thing => thing.Get<DynamicObject>()).OfType<DynamicObject>()];
}

/// <summary>Marks a character that is small enough for the snake dragon to put in the tree.</summary>
public class SnakeDragonSmallMarker : Component;

/// <summary>Marks a character that the snake dragon may put in its cage.</summary>
public class SnakeDragonPrisonMarker : Component;
