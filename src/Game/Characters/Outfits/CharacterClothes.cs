namespace Marrowvale.Game.Characters;

/// <summary>Knows what a character wears, swaps it for other clothes, and saves it.</summary>
public class CharacterClothes : InteractableObject
{
    private static readonly Vec3 InFront = new(0, 0, -0.5f);

    // The parts that Test puts on.
    public ConstructableBodyDataClothes? m_BodyData;
    public ConstructableHandsDataClothes? m_HandsData;
    public ConstructableLegsDataClothes? m_LegsData;
    public ConstructableScarfDataClothes? m_ScarfData;
    public ConstructableShoesDataClothes? m_ShoesData;

    public Mesh? m_SkirtMesh { get; private set; }

    public Material? m_SkirtMaterial { get; private set; }

    public CharacterClothesMicroSaveDataBase? m_ClothesData { get; private set; }

    public override void Init()
    {
        base.Init();
        Run<Character>(character =>
            ApplyClothes(new CharacterClothesMicroSaveData(character.Parameters.m_InitialClothesID), onGamePlay: false)
        );
    }

    /// <param name="onGamePlay">Whether the old clothes fall to the floor; otherwise they just vanish.</param>
    /// <returns>Whether anything changed.</returns>
    public bool ApplyClothes(CharacterClothesMicroSaveDataBase data, bool onGamePlay)
    {
        if (m_ClothesData?.Equivalent(data) == true)
        {
            return false;
        }

        if (onGamePlay)
        {
            RemoveClothes();
        }

        m_ClothesData = data;
        data.ApplyClothes(this);
        return true;
    }

    /// <summary>Lets a thing fall just in front of the feet; from where it is, it would land behind them.</summary>
    public void DropBeforeFeet(Node item) =>
        item.Get<BehaviourModelBase>()
            ?.CreatePlacementModel(
                PlacementStates.UnMountForced,
                parameters: new StandardForcedUnmountPlacementModelParams(Node.Position + InFront)
            );

    public void RemoveClothes()
    {
        m_ClothesData?.RemoveClothes(this);
        if (m_ClothesData?.CreateObject(Node) is { } item)
        {
            DropFolded(item);
        }

        m_ClothesData = null;
    }

    public CharacterClothesMicroSaveDataBase? GetClothesData() => m_ClothesData;

    /// <summary>Takes over the copies made for a skirt, and lets go of the previous ones.</summary>
    public void SetSkirtMeshAndMaterial(Mesh? m, Material? mat)
    {
        m_SkirtMesh?.Clear();
        m_SkirtMesh = m;
        m_SkirtMaterial = mat;
    }

    /// <summary>Tries on the parts set in this component's fields.</summary>
    public void Test()
    {
        var parts = ConstructableClothesManager.Instance;
        var set = new ConstructableClothesMicroSaveData
        {
            BodyId = parts.GetId(m_BodyData),
            HandsId = parts.GetId(m_HandsData),
            LegsId = parts.GetId(m_LegsData),
            ScarfId = parts.GetId(m_ScarfData),
            ShuesId = parts.GetId(m_ShoesData),
        };
        ApplyClothes(set, onGamePlay: true);
    }

    public override StateMicroSaveData? GetState() => m_ClothesData;

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is CharacterClothesMicroSaveDataBase clothes)
        {
            ApplyClothes(clothes, onGamePlay: false);
        }
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        SetSkirtMeshAndMaterial(null, null);
    }

    private void DropFolded(Node item)
    {
        item.Get<DynamicObject>()
            ?.SetId(RegistratorNamesAndIds.GenerateId(RegistratorNamesAndIds.TruncateId(item.Name)));
        item.SetActive(true);
        item.Get<Clothes>()?.EnablePackedObject(true);

        var position = Node.Position + InFront;
        var floor = CameraControll.Instance.Floorer.GetFloorByPosition(position);
        item.SetParent(DestinationManager.Instance.m_FloorDynamicObjects[floor]);
        DropBeforeFeet(item);
    }
}

/// <summary>A saved set of clothes that knows how to go on a character, come off, and become a thing again.</summary>
public class CharacterClothesMicroSaveDataBase : StateMicroSaveData
{
    public virtual bool Equivalent(CharacterClothesMicroSaveDataBase data) => false;

    public virtual void ApplyClothes(CharacterClothes c) { }

    public virtual void RemoveClothes(CharacterClothes c) { }

    public virtual Node? CreateObject(Node destination) => null;
}

/// <summary>An outfit of the catalogue, as worn and saved.</summary>
public class CharacterClothesMicroSaveData : CharacterClothesMicroSaveDataBase
{
    public int ClothesId;

    public CharacterClothesMicroSaveData() { }

    public CharacterClothesMicroSaveData(int id) => ClothesId = id;

    public override bool Equivalent(CharacterClothesMicroSaveDataBase data) =>
        data is CharacterClothesMicroSaveData other && other.ClothesId == ClothesId;

    public override void ApplyClothes(CharacterClothes c) => ClothesManager.Instance.ApplyClothes(c, ClothesId);

    public override Node? CreateObject(Node destination)
    {
        var name = ClothesManager.Instance.GetNameById(ClothesId);
        return name.Length > 0 && ClothesManager.Instance.GetObjectByName(name) is { } item
            ? ObjectInstanceCreator.StaticCreateObject(item, destination.Position, Quat.Identity, 1)
            : null;
    }
}

/// <summary>Gathers up a character's cape while it sits, so that the cape does not hang through the seat.</summary>
public class CharacterCoat : InteractableObject
{
    private const float Seconds = 0.3f;
    private const float LiftWhenGathered = 0.2f;

    /// <param name="sc">The share of its full length.</param>
    /// <param name="silent">Whether it changes at once.</param>
    public void SetScale(float sc, bool silent)
    {
        var scale = new Vec3(0.5f * sc + 0.5f, sc, 1);
        var position = new Vec3(0, (1 - sc) * LiftWhenGathered, 0);
        foreach (var coat in GetAll<CharacterScelet>().Select(each => each.m_BodyCoatRoot.OrNull()).OfType<Node>())
        {
            if (silent)
            {
                coat.LocalScale = scale;
                coat.LocalPosition = position;
                continue;
            }

            TweenAdaptive
                .Begin(coat)
                .DontUseAdaptivity()
                .LocalScale(scale, Seconds, fastFlips: true)
                .LocalPosition(position, Seconds)
                .Go();
        }
    }
}
