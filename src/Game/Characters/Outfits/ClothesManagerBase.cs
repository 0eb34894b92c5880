namespace Marrowvale.Game.Characters;

/// <summary>Puts single pieces of clothing into the slots of a skeleton; a slot that it lacks is skipped.</summary>
public class ClothesManagerBase : AdvancedBehaviour_Old
{
    private const float DwarfWidening = 1.23f;

    public Texture? m_WideBodyTexture;
    public Texture? m_NarrowBodyTexture;

    /// <summary>The skirt's mesh, with texture coordinates from 0 to 1.</summary>
    public Mesh m_InitialMesh = null!;
    public Material m_InitialMaterial = null!;

    /// <param name="backTransform">The skin that the piece covers.</param>
    public static void SetTransform(
        Node? destination,
        TransformStruct? prm,
        Sprite? source,
        bool mirrorSprite = false,
        Node? backTransform = null,
        bool isDwarf = false
    )
    {
        if (prm is null || destination == null)
        {
            return;
        }

        Show(destination, source, mirrorSprite);
        destination.LocalPosition = prm.m_Position;
        destination.LocalAngles = prm.m_Rotation;
        destination.LocalScale = prm.m_Scale.WithX(prm.m_Scale.X * (isDwarf ? DwarfWidening : 1));
        ShowSkin(backTransform, !prm.m_HideUnder);
    }

    /// <summary>A glove is never mirrored, and its position goes to its pivot, which turns over with the hand.</summary>
    public static void SetTransformHand(
        Node? destination,
        TransformStruct? prm,
        Sprite? source,
        bool mirrorSprite,
        Node? backTransform
    )
    {
        if (prm is null)
        {
            return;
        }

        if (destination != null)
        {
            Show(destination, source, flipped: false);
            destination.Parent!.LocalPosition = prm.m_Position;
            destination.LocalAngles = prm.m_Rotation;
            destination.LocalScale = prm.m_Scale;
        }

        ShowSkin(backTransform, !prm.m_HideUnder);
    }

    /// <summary>Empties a slot and shows the skin under it.</summary>
    public static void UnHideTransform(Node? destination, Node? backTransform = null)
    {
        if (destination != null)
        {
            Show(destination, null, flipped: false);
        }

        ShowSkin(backTransform, true);
    }

    public static void GetSpriteMinMaxUvs(Sprite sprite, out Vec2 min, out Vec2 max)
    {
        min = sprite.UvRect.Min;
        max = sprite.UvRect.Max;
    }

    public static void SetupTexture(
        Material material,
        Texture? texture,
        string materialTextureName,
        Vec2 offset,
        Vec2 tiling
    ) => material.Set(materialTextureName, new TextureSlot(texture, offset, tiling));

    /// <summary>Calls back for each skeleton of the person who owns the clothes, and says whether it is a dwarf's.</summary>
    protected static void ForEachSkeleton(CharacterClothes c, Action<CharacterScelet, bool> dress) =>
        c.Run<Character>(character => c.Run<CharacterScelet>(skeleton => dress(skeleton, character is CharacterDwarf)));

    /// <summary>Dresses a part of a limb, if the skeleton has that part.</summary>
    protected static void SetLimb(Node? slot, Node? skin, TransformStruct prm, Sprite? sprite, bool mirror = false)
    {
        if (skin != null)
        {
            SetTransform(slot, prm, sprite, mirror, skin);
        }
    }

    protected static void SetHand(Node? slot, Node? skin, TransformStruct prm, Sprite? sprite)
    {
        if (skin != null && slot != null)
        {
            SetTransformHand(slot, prm, sprite, mirrorSprite: false, skin);
        }
    }

    protected static void SetUpperBody(CharacterScelet skeleton, string bonePath, TransformStruct prm, Sprite? sprite)
    {
        if (bonePath.Length > 0 && skeleton.Node.Find($"Scaler/Model/{bonePath}") is { } bone)
        {
            skeleton.m_BodySprite.OrNull()?.SetParent(bone);
        }

        SetTransform(skeleton.m_BodySprite, prm, sprite);
    }

    protected void SetBreast(CharacterScelet skeleton, Sprite? breast, bool narrow)
    {
        if (skeleton.m_BodySkin == null)
        {
            return;
        }

        if (breast is not null && skeleton.m_BodySkin.Get<Drawable>() is { OwnMaterial: var material })
        {
            GetSpriteMinMaxUvs(breast, out var min, out var max);
            SetupTexture(material, breast.Texture, MaterialKeys.MainTexture, min, max - min);
            var torso = narrow ? m_NarrowBodyTexture : m_WideBodyTexture;
            SetupTexture(material, torso, MaterialKeys.UnderTexture, Vec2.Zero, Vec2.One);
        }

        skeleton.m_BodySkin.SetActive(breast is not null);
    }

    private static void Show(Node slot, Sprite? sprite, bool flipped)
    {
        slot.SetActive(sprite is not null);
        if (slot.Get<SpriteView>() is { } view)
        {
            view.Sprite = sprite;
            view.FlipX = flipped;
        }
    }

    private static void ShowSkin(Node? skin, bool shown) => skin.OrNull()?.Get<SpriteView>()?.Enabled = shown;
}

/// <summary>How one piece of clothing sits on its bone.</summary>
public class TransformStruct
{
    private const float Depth = 0.01f;

    public Vec3 m_Position;
    public Vec3 m_Rotation;
    public Vec3 m_Scale = Vec3.One;

    /// <summary>Whether the skin under the piece is hidden.</summary>
    public bool m_HideUnder = true;

    public TransformStruct() { }

    public TransformStruct(bool NegativeScale, bool NegativePosition)
    {
        m_Position = new Vec3(0, 0, NegativePosition ? -Depth : Depth);
        m_Scale = new Vec3(NegativeScale ? -1 : 1, 1, 1);
    }

    public TransformStruct(Node t)
    {
        m_Position = t.LocalPosition;
        m_Rotation = t.LocalAngles;
        m_Scale = t.LocalScale;
    }

    internal static TransformStruct OnBody() => new(NegativeScale: false, NegativePosition: true);

    internal static TransformStruct OnArm(bool right) => new(NegativeScale: right, NegativePosition: true);

    internal static TransformStruct OnLeg(bool right) => new(NegativeScale: right, NegativePosition: false);
}
