namespace Marrowvale.Game.Characters;

/// <summary>An outfit as a thing: folded on the floor, unfolded in the finger, and gone once someone wears it.</summary>
public class Clothes : InteractableObject
{
    public const string PackedName = "ClothesPacked";
    public const string SuitName = "SuitParts";

    private const float SecondsToSmile = 0.3f;
    private const float EffectSeconds = 2;

    private static readonly Vec3 EffectOffset = new(0, 0.8f, -0.2f);

    public bool m_Packed = true;

    private PhysicsBody[] m_PackedObjectColliders = [];
    private PhysicsBody[] m_SuitPartsColliders = [];
    private bool m_ClothesUsed;

    protected Node m_PackedObject => field ??= Node[PackedName];

    protected Node m_SuitParts => field ??= Node[SuitName];

    public override void Init()
    {
        base.Init();
        CollectBodies();
        EnablePackedObject(m_Packed);
    }

    public virtual void EnablePackedObject(bool value)
    {
        m_Packed = value;
        ShowLooks(packed: value, unfolded: !value);
    }

    /// <summary>Shows both looks or neither.</summary>
    public void ToggleFullObject(bool on) => ShowLooks(on, on);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        EnablePackedObject(false);
        base.ActionDown(mousePosition, index);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        EnablePackedObject(true);
        base.ActionUp(mousePosition);
    }

    public override void ColliderInteractsOnActionUp(PhysicsBody p, bool pInitiator)
    {
        if (!pInitiator && !m_ClothesUsed && p.GetRoot().Get<CharacterClothes>() is { } wearer)
        {
            AddInteraction(this, wearer, () => ApplyClothes(wearer), wearer.Node.Position.Z);
        }
    }

    public virtual void ApplyClothes(CharacterClothes characterClothes)
    {
        var id = ClothesManager.Instance.GetIdByName(RegistratorNamesAndIds.TruncateId(Name));
        if (id == ClothesManager.UnknownId)
        {
            return;
        }
        if (characterClothes.ApplyClothes(new CharacterClothesMicroSaveData(id), true))
        {
            PostApplyClothes(characterClothes);
        }
        else
        {
            characterClothes.DropBeforeFeet(Node);
        }
    }

    public void PostApplyClothes(CharacterClothes characterClothes)
    {
        m_ClothesUsed = true;
        characterClothes.Run<CharacterEmotions>(emotions =>
            emotions.PlayExpressionDelayed(ExpressionType.Smile, SecondsToSmile, loop: false, silent: false, cut: true)
        );
        Node.PlaySound(CastleSounds.Snap);
        ParticleManager.CreateEffect(ParticleType.ClothesWear, Node.Position + EffectOffset, EffectSeconds);
        Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(""));
        SceneObjectHelper.SafeDestroyObject(Node);
    }

    protected void CollectBodies()
    {
        m_PackedObjectColliders = m_PackedObject.GetAllBelow<PhysicsBody>(includeInactive: true);
        m_SuitPartsColliders = m_SuitParts.GetAllBelow<PhysicsBody>(includeInactive: true);
    }

    private void ShowLooks(bool packed, bool unfolded)
    {
        ShowLook(m_PackedObject, m_PackedObjectColliders, packed);
        ShowLook(m_SuitParts, m_SuitPartsColliders, unfolded);
    }

    private void ShowLook(Node look, PhysicsBody[] bodies, bool shown)
    {
        look.SetActive(shown);
        foreach (var body in bodies.Where(body => body != null && body.Node.IsWithin(look)))
        {
            body.EnableBy(shown, this.HashKey());
        }
    }
}

/// <summary>A hanger: it takes only outfits, and shows them unfolded.</summary>
public class ClothesSnapperHolder : SnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper) && snapper.Node.Has<Clothes>();

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.Run<Clothes>(outfit => outfit.EnablePackedObject(false));
    }
}
