namespace Marrowvale.Game.Characters;

/// <summary>Knows the magic animals with their colours and sprouts, and turns characters into them and back.</summary>
public class MagicAnimalManager : AdvancedBehaviour_Old
{
    private const float SecondsToNormalSize = 0.1f;

    public static MagicAnimalManager Instance = null!;

    /// <summary>The name of a template for each type of potion.</summary>
    public string[] m_CharacterTypes = [];
    public Rgba[] m_Colors = [];
    public Rgba[] m_ShadowColors = [];
    public Rgba[] m_LightingColors = [];
    public Rgba[] m_SproutColors = [];

    /// <summary>In spite of the name, the light parts of sprouts.</summary>
    public Rgba[] m_SproutShadowColors = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public string GetCharacterName(int index) => m_CharacterTypes.Entry(index, "");

    public Rgba GetBodyColor(int index) => m_Colors.Entry(index, Rgba.White);

    public Rgba GetBodyShadowColor(int index) => m_ShadowColors.Entry(index, Rgba.White);

    public Rgba GetBodyLightColor(int index) => m_LightingColors.Entry(index, Rgba.White);

    public Rgba GetSproutColor(int index) => m_SproutColors.Entry(index, Rgba.White);

    public Rgba GetSproutLightColor(int index) => m_SproutShadowColors.Entry(index, Rgba.White);

    /// <summary>A new copy of a sprout, if there is such a one.</summary>
    public Node? GetSprout(SproutType type, int index) =>
        GetEntity(type)?.m_Sprouts.Entry<Template?>(index, null)?.Spawn();

    public MagicAnimalManagerEntity? GetEntity(SproutType type) =>
        Array.Find(GetAll<MagicAnimalManagerEntity>(), entity => entity.m_Type == type);

    // A conversion makes a new object where the old one stands. Without a template it gives null and changes nothing.

    public DynamicObject? ConvertToMagicAnimal(CharacterBase source, MagicAnimalMicroSaveData record)
    {
        if (TemplatesManager.Instance.GetTemplate(record.NewTemplate) is not { } template)
        {
            return null;
        }

        var feet = FeetOf(source);
        source.Run<Mount>(worn =>
        {
            if (worn.IsMounted())
            {
                worn.GetTrigger()?.UnMountForcedAll();
            }
        });
        source.Run<Snapper>(snapper => snapper.GetSnapperHolder()?.ReleaseForced(snapper));
        var animal = CreateAt(feet, template, source.Node.Parent);
        StaticRunChilds<MagicAnimalCharacter>(animal, character => character.ApplyHeadMagic(record));
        HandOver(source, animal);
        return animal.Get<DynamicObject>();
    }

    public DynamicObject? ConvertBackToCharacter(MagicAnimalCharacter source)
    {
        if (
            source.GetData() is not { } record
            || TemplatesManager.Instance.GetTemplate(record.OldTemplate) is not { } template
        )
        {
            return null;
        }

        source.Run<Snapper>(snapper => snapper.GetSnapperHolder()?.ReleaseForced(snapper));
        var character = CreateAt(FeetOf(source), template, source.Node.Parent);
        HandOver(source, character);
        StaticRun<DynamicScaler>(character, scaler => scaler.SetScale(1, SecondsToNormalSize));
        if (record.Clothes is { } clothes)
        {
            StaticRunChildsObjectScope<CharacterClothes>(
                character,
                slot => slot.ApplyClothes(clothes, onGamePlay: false)
            );
        }

        return character.Get<DynamicObject>();
    }

    /// <summary>Builds an animal at the origin, out of nobody.</summary>
    public DynamicObject? CreateMagicAnimal(MagicAnimalMicroSaveData record)
    {
        if (TemplatesManager.Instance.GetTemplate(record.NewTemplate) is not { } template)
        {
            return null;
        }

        var animal = ObjectInstanceCreator.StaticCreateObject(template, Vec3.Zero, Quat.Identity, 1);
        StaticRunChilds<MagicAnimalCharacter>(animal, character => character.ApplyHeadMagic(record));
        return animal.Get<DynamicObject>();
    }

    private static (Vec3 World, Vec3 Game) FeetOf(CharacterBase source)
    {
        var offset = GroundOffset(source.GetAll<ObjectBottom>());
        var position = source.Node.Position;
        return (position + offset, (source.Get<DynamicPosition>()?.GetGamePosition() ?? position) + offset);
    }

    private static Vec3 GroundOffset(ObjectBottom[] bottoms) =>
        bottoms.Aggregate(Vec3.Zero, (sum, bottom) => sum + bottom.GetOffset(ObjectBottomType.Ground));

    private static Node CreateAt((Vec3 World, Vec3 Game) feet, Template template, Node? parent)
    {
        var made = ObjectInstanceCreator.StaticCreateObject(template, feet.World, Quat.Identity, 1);
        var offset = GroundOffset(made.GetAllBelow<ObjectBottom>());
        made.SetParent(parent);
        made.Get<PositionBase>()?.SetGamePosition(feet.Game - offset);
        made.Position = feet.World - offset;
        return made;
    }

    /// <summary>What the old object wears moves across, and all else on it falls, or it would be destroyed with it.</summary>
    private static void HandOver(CharacterBase source, Node successor)
    {
        // Over the open tray, a held character's things are out of reach, and would stay so without it.
        source.Node.EnableBodies(true, CharacterSelection.BodyKey);
        Remount<HatTrigger>(source, successor);
        Remount<CharacterLegTrigger>(source, successor);
        Remount<CharacterFaceTrigger>(source, successor);
        Remount<CharacterTriggerBody>(source, successor);
        Remount<CharacterTriggerHand>(source, successor);
        Remount<CharacterNeckleTrigger>(source, successor);
        source.RunChildsObjectScope<CharacterTrigger>(trigger => trigger.UnMountForcedAll());
        source.RunChildsObjectScope<SnapperHolder>(holder => holder.ReleaseForced());

        StaticRun<BehaviourModelBase>(successor, behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
    }

    private static void Remount<T>(CharacterBase source, Node successor)
        where T : CharacterTrigger
    {
        var free = TriggersOf<T>(successor);
        foreach (var old in TriggersOf<T>(source.Node))
        {
            var mount = old.GetMounted();
            old.UnMountForcedAll();
            if (
                mount == null
                || (free.Find(trigger => SideOf(trigger) == SideOf(old)) ?? free.FirstOrDefault()) is not { } heir
            )
            {
                continue;
            }

            // The fall that has just begun holds the lock, and would refuse the mount.
            mount.Run<BehaviourModelBase>(behaviour => behaviour.UnLockForced());
            heir.FastMount(mount);
            free.Remove(heir);
        }
    }

    private static bool? SideOf(CharacterTrigger trigger) => (trigger as CharacterTriggerHand)?.m_RightHand;

    private static List<T> TriggersOf<T>(Node wearer)
        where T : CharacterTrigger
    {
        var triggers = new List<T>();
        StaticRunChildsObjectScope<T>(wearer, triggers.Add);
        return triggers;
    }
}

/// <summary>How a potion's numbers are looked up.</summary>
internal static class MagicTables
{
    /// <summary>An index past the end wraps round; a negative one means none.</summary>
    public static T Entry<T>(this T[] table, int index, T none) =>
        index < 0 || table.Length == 0 ? none : table[index % table.Length];
}
