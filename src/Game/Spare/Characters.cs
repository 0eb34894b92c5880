namespace Marrowvale.Game.Characters;

// Classes that add nothing to those that they extend.

/// <summary>A two-handed thing that brings a pose of its own.</summary>
public class AnimatingMount : BodyMount;

/// <summary>For a movable seat, which looks the same in the tray.</summary>
public class CharSnapSelectificator : SelificatorBase;

// Converters of sprites into meshes, which this renderer does not need.

/// <summary>Turns a character's sprites into meshes.</summary>
public class CharacterSpriter : SpriteToMeshOptimization;

/// <summary>Marks a sprite as part of a character's body.</summary>
public class CharacterSpriterEntity : AdvancedBehaviour_Old;

// Corrections for bones whose clips do not fit them; here they do.

/// <summary>Gives a bone another length than the clips were made for.</summary>
public class CharacterJointRetransform : Component
{
    public Node? m_Transform;
    public float m_Length;

    private Vec3 m_InitialLocalPosition;
    private Vec2 m_Direction;

    public override void OnCreate()
    {
        m_InitialLocalPosition = m_Transform.OrNull()?.LocalPosition ?? Vec3.Zero;
        m_Direction = m_InitialLocalPosition.XY.Normalized;
    }

    public override void OnLateFrame()
    {
        if (m_Transform != null)
        {
            m_Transform.LocalPosition = (m_Direction * m_Length).WithZ(m_Transform.LocalPosition.Z);
        }
    }
}

/// <summary>Lets a part follow another without leaving its own layer.</summary>
public class CharacterPositionRetransform : Component
{
    public Node m_Cur = null!;
    public Node m_Target = null!;

    public override void OnLateFrame()
    {
        var depth = m_Cur.Position.Z;
        m_Cur.LocalPosition = m_Target.LocalPosition;
        m_Cur.Position = m_Cur.Position.WithZ(depth);
    }
}

/// <summary>Keeps a left arm beside the spine, wherever the clips would take it.</summary>
public class CharacterRetransform : Component
{
    private static readonly Vec3 ArmOffset = new(0.6f, 0, 0);

    public Node m_Spine1 = null!;
    public Node m_ArmL = null!;

    public override void OnLateFrame() => m_ArmL.Position = m_Spine1.Position + ArmOffset;
}

// Helpers for making content, which is drawn and written by now.

/// <summary>Authoring: lays out every animal with every head, to be looked over.</summary>
public class MagicAnimalBuild : Component
{
    private const float Spacing = 3;

    public Template[] m_Animals = [];
    public Template[] m_Heads = [];

    public void Build()
    {
        foreach (var (row, animal) in m_Animals.Index())
        {
            foreach (var (column, head) in m_Heads.Index())
            {
                var record = new MagicAnimalMicroSaveData
                {
                    NewTemplate = animal.Name,
                    HeadName = head.Name,
                    Clothes = new CharacterClothesMicroSaveData(-1),
                };
                if (MagicAnimalManager.Instance.CreateMagicAnimal(record) is { } made)
                {
                    made.Node.Position = new Vec3(column, row) * Spacing;
                    made.Name = head.Name;
                }
            }
        }
    }
}

// Makers of what the game's start and an island's first state bring.

/// <summary>A placeholder that replaces itself with a character made from a template and its parameter assets.</summary>
public class CharacterPreparator : AdvancedBehaviour_Old
{
    public bool m_Auto;
    public DataDynamicObject? m_DynamicObjectParameters;
    public DataCharacter m_Parameters = null!;
    public Template m_Source = null!;

    public override void OnFirstFrame()
    {
        if (m_Auto && !Node.IsDoomed)
        {
            Create();
        }
    }

    public void CreateObject() => Create();

    public Node Create()
    {
        var character = m_Source.Spawn(Node.Position, Node.Rotation, Node.Parent);
        StaticRun<DynamicObject>(
            character,
            movable =>
            {
                movable.SetParameters(m_DynamicObjectParameters);
                movable.SetId(m_Parameters.Name);
            }
        );
        StaticRun<CharacterBase>(character, figure => figure.SetParameters(m_Parameters));
        SceneObjectHelper.SafeDestroyObject(Node);
        return character;
    }
}

// Markers and records that nothing reads.

/// <summary>A marker for outfits that has no behaviour: their art is baked like any other.</summary>
public class ClothesOptimizator : Component;

// Parts of creatures that live on no island or have clips of their own here.

/// <summary>The eyes of a sleepy creature, whose first frame is the closed one: now and then it peeks.</summary>
public class CharacterEyesInverted : CharacterEyes
{
    protected override int ClosedFrame => 0;

    protected override float BlinkSeconds => Rng.Range(0.2f, 0.4f);
}

/// <summary>On a mouth: shows the shape from the character's parameters that a face clip asks for.</summary>
public class CharacterMouthSpriteChanger : Component
{
    /// <summary>Used when the character has no parameters.</summary>
    public DataCharacterBase? m_DynamicDataAlternative;

    private MeshView? _vectorView;
    private SpriteView? _spriteView;
    private CharacterBase? _character;
    private int m_LastId = int.MinValue;

    public override void OnFirstFrame()
    {
        _vectorView = Get<MeshView>();
        _spriteView = Get<SpriteView>();
        _character = GetAbove<CharacterBase>(includeInactive: true);
    }

    public void SetMouthSprite(int id)
    {
        if (id == m_LastId)
        {
            return;
        }

        // A clip that starts in the frame in which the head is built gets here first.
        if (m_LastId == int.MinValue)
        {
            OnFirstFrame();
        }

        m_LastId = id;
        if ((_character.OrNull()?.Parameters ?? m_DynamicDataAlternative) is not { } data)
        {
            Log.Warning("Character base not found " + Name);
        }
        else if (data.m_MouthSprites.Length > 0)
        {
            _spriteView?.Sprite = Nearest(data.m_MouthSprites, id);
        }
        else
        {
            ShowVectorMouth(data.m_MouthSVG, id);
        }
    }

    private static T? Nearest<T>(T[] shapes, int id)
        where T : class => shapes.Length == 0 ? null : shapes[Math.Clamp(id, 0, shapes.Length - 1)];

    private void ShowVectorMouth(Mesh[] shapes, int id)
    {
        if (id >= shapes.Length)
        {
            Log.Warning($"mouth svg index too much {id} >= {shapes.Length}");
        }

        _vectorView?.Mesh = Nearest(shapes, id);
    }
}

/// <summary>The faces of a creature with several heads, which all eat and drink but take turns at the rest.</summary>
public class CharacterMultipleHeadEmotions : CharacterEmotions
{
    public ClipPlayer[] m_SecAnimations = [];
    public string m_NeutralAnimationName = "";

    public override ClipPlayer? GetAnimation() => m_SecAnimations[Rng.Range(0, 100_000) % m_SecAnimations.Length];

    public override void PlayAnimation(ClipPlayer animation, MotionClip clip, ExpressionType type)
    {
        var together =
            type is ExpressionType.Neutral_NoSound or ExpressionType.Open or ExpressionType.Eat or ExpressionType.Drink;
        foreach (var head in m_SecAnimations)
        {
            head.Play(together || head == animation ? clip.Name : m_NeutralAnimationName);
        }
    }
}

/// <summary>The animator of a sheep (avis): like the horse's, but it also switches while it is off.</summary>
public class AvisAnimator : HorseAnimator
{
    public override void SetMainAnimation(string animation)
    {
        if (animation == m_LastAnimationName)
        {
            return;
        }

        StopLastAnimation();
        Switch(animation, true);
        m_LastAnimationName = animation;
    }
}

/// <summary>Stills a simple creature, which goes into the tray and comes out in its normal animation.</summary>
public class AnimationAnimatorBasedSelectificator : AnimationBasedSelectificator
{
    public PrimitiveCharacterAnimator m_Animator = null!;

    public override void SetGui()
    {
        m_Animator.SetMainAnimation(m_Animator.GetNormalAnimation());
        base.SetGui();
    }

    public override void SetGame()
    {
        base.SetGame();
        m_Animator.SetMainAnimation(m_Animator.GetNormalAnimation());
    }
}

/// <summary>Stills a character together with parts that move by themselves, such as wings and a tail.</summary>
public class CharacterAltAnimationsSelectificator : CharacterSelectificator
{
    public ClipPlayer[] m_Animations = [];

    public void AddAnimation(ClipPlayer animation) => m_Animations = [.. m_Animations, animation];

    public override void SetGui()
    {
        base.SetGui();
        SetPlaying(m_Animations, false);
    }

    public override void SetGame()
    {
        base.SetGame();
        SetPlaying(m_Animations, true);
    }

    public override void ResetState()
    {
        base.ResetState();
        SetPlaying(m_Animations, true);
    }
}

// Seats that turn their guest, or that stand within another's reach; none does.

/// <summary>A seat that turns its guest to one side.</summary>
public class SnapperHolderAnimationDirectional : SnapperHolderAnimation
{
    public HorseSnapDirection m_Direction;

    public void Flip(Snapper snapper) => m_Direction.Turn(snapper);

    public override void Snap(Snapper snapper)
    {
        Flip(snapper);
        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        Flip(snapper);
        RestBees(snapper);
        base.SnapSilent(snapper);
    }
}

/// <summary>A seat that is only offered when the better ones beside it will not have the guest.</summary>
public class SnapperHolderAnimationNonPriority : SnapperHolderAnimation
{
    public SnapperHolderAnimation[] m_PrioritySnappers = [];

    public override bool CanSnap(Snapper snapper) =>
        Array.FindAll(m_PrioritySnappers, seat => seat.CanSnap(snapper)).Length == 0 && base.CanSnap(snapper);

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        RestBees(snapper);
    }
}
