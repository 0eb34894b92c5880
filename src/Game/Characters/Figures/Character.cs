namespace Marrowvale.Game.Characters;

/// <summary>The standard two-legged figure, which tints its skin and puts on its head when it starts.</summary>
public class Character : CharacterBase
{
    public const string HeadPath = CharacterScelet.ChestPath + "/Head 1";

    [Transient]
    public string m_HeadName = "";

    public new DataCharacter Parameters => GetConvertedParameters<DataCharacter>()!;

    public override void Init()
    {
        base.Init();
        if (Parameters.m_ReplaceHandsAndFoots)
        {
            SetDwarf(this is CharacterDwarf);
        }

        ApplyCharacterColor();
        ApplyCharacterHead();
    }

    public void SetDwarf(bool value)
    {
        var data = Parameters;
        var (hand, foot, body) = value
            ? (data.m_DwarfHand, data.m_DwarfFoot, data.m_DwarfBody)
            : (data.m_Hand, data.m_Foot, data.m_Body);
        Run<CharacterAnimator>(animator => animator.EnableDistortionLayer(value));
        Run<CharacterScelet>(skeleton =>
        {
            ViewsOf(skeleton.m_LegR3, skeleton.m_LegL3).ForEach(view => view.Sprite = foot);
            ViewsOf(skeleton.m_ArmLHand, skeleton.m_ArmRHand).ForEach(view => view.Sprite = hand);
            skeleton.m_BodySkin.OrNull()?.Get<MeshView>()?.Mesh = body;
        });
    }

    public void ApplyCharacterColor() =>
        Run<CharacterScelet>(skeleton =>
        {
            skeleton.m_BodySkin.OrNull()?.Get<MeshView>()?.OwnMaterial.Colour = Parameters.m_BodyColor;
            ViewsOf(skeleton.BareLimbs).ForEach(view => view.Tint = Parameters.m_BodyColor);
        });

    public virtual void ApplyCharacterHead()
    {
        if (Parameters.m_HeadObject is { } head)
        {
            head.Get<CharacterHead>()?.ApplyHeadNormal(Node[HeadPath], this);
            m_HeadName = head.Name;
        }
    }

    private static List<SpriteView> ViewsOf(params Node?[] limbs) =>
        [.. limbs.Select(limb => limb.OrNull()?.Get<SpriteView>()).OfType<SpriteView>()];
}

/// <summary>What every character is made of: its place in the tray, its mouth shapes, its voice and its head.</summary>
public class DataCharacterBase : DataObject
{
    public float m_WidthInGUI = 1.5f;
    public float m_ScaleInGUI = 0.75f;
    public Vec3 m_PositionInGUICorrection;
    public Sprite[] m_MouthSprites = [];
    public Mesh[] m_MouthSVG = [];

    /// <summary>The voice, by <see cref="ExpressionType"/>.</summary>
    public SoundList?[] m_EmotionSound = [];

    /// <summary>The same by resource name, for expressions that have no clip above.</summary>
    public SoundNameList?[] m_EmotionSoundNames = [];

    /// <summary>A template that carries a <see cref="CharacterHead"/>.</summary>
    public Template? m_HeadObject;
}

/// <summary>What a standard figure adds: its first outfit, its skin, and its hands, feet and body in both builds.</summary>
public class DataCharacter : DataCharacterBase
{
    public int m_InitialClothesID;
    public Rgba m_BodyColor = Rgba.White;
    public Sprite? m_DwarfHand;
    public Sprite? m_DwarfFoot;
    public Mesh? m_DwarfBody;
    public Sprite? m_Hand;
    public Sprite? m_Foot;
    public Mesh? m_Body;
    public bool m_ReplaceHandsAndFoots = true;
}

/// <summary>A short, stout figure whose arms and legs are pinned to its wider body, whatever the clips say.</summary>
public class CharacterDwarf : Character
{
    public Vec2 m_ArmRightPos;
    public Vec2 m_ArmLeftPos;
    public Vec2 m_LegRightPos;
    public Vec2 m_LegLeftPos;
    public CharacterScelet m_Scelet = null!;

    // The dwarf's proportions come from its animator, so they are only known once that has run.
    private int m_Refreshed = 2;

    public override void OnLateFrame()
    {
        if (m_Refreshed > 0)
        {
            m_Refreshed--;
            Run<DynamicScaler>(scaler => scaler.RescalePreservedTransforms());
        }

        Pin(m_Scelet.m_ArmL1_Bone, m_ArmLeftPos);
        Pin(m_Scelet.m_ArmR1_Bone, m_ArmRightPos);
        Pin(m_Scelet.m_LegL1_Bone, m_LegLeftPos);
        Pin(m_Scelet.m_LegR1_Bone, m_LegRightPos);
    }

    private static void Pin(Node? bone, Vec2 at) => bone?.LocalPosition = at.WithZ(bone.LocalPosition.Z);
}

/// <summary>A harpy, who keeps the colours, claws and head that her template has.</summary>
public class CharacterHarpy : Character
{
    public override void Init() { }
}

/// <summary>A giant, whom some seats and toys treat differently.</summary>
public class GiantCharacter : CharacterBase;

/// <summary>The living rock of the giants' harbour.</summary>
public class GiantRock : GiantCharacter;

/// <summary>An ordinary figure among the giants, which keeps the look that its template has.</summary>
public class NotGiantCharacter : Character
{
    public override void Init() { }
}
