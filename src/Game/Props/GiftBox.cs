namespace Marrowvale.Game.Props;

/// <summary>A wrapped present, which bursts open, leaves its contents and is gone.</summary>
public class GiftBox : InteractableObject
{
    public const string UnpackClip = "GiftUnpack";
    public const float UnpackSeconds = 0.7f;
    private const float FadeSeconds = 0.3f;
    private const float BurstDepth = -30;

    public ClipPlayer m_Animation = null!;

    private bool m_Unpacking;

    private Node Whole => GetParentObject()!.Node;

    public bool IsUnpacking() => m_Unpacking;

    public void Unpack()
    {
        // A doomed box is still under the finger that pulled its ribbon.
        if (m_Unpacking || Whole.IsDoomed)
        {
            return;
        }

        m_Unpacking = true;
        m_Animation.CrossFade(UnpackClip, FadeSeconds);
        StartRoutine(Delayed(Burst, UnpackSeconds));
        (Node.Parent ?? Node).PlaySound(ForestSounds.XMas_Gift_Unpack);
    }

    public override void OnDeactivate() =>
        FinishAtOnce(thing => StaticRunChilds<BehaviourModelBase>(thing, model => model.InstantFinalization()));

    public override void PreSave()
    {
        base.PreSave();
        FinishAtOnce(thing => StaticRunChilds<InteractableObject>(thing, part => part.PreSave()));
    }

    public void SefDestruct()
    {
        m_Unpacking = false;
        StopAllRoutines();
        StaticRun<Snapper>(Whole, snapper => snapper.GetSnapperHolder()?.ReleaseForced(snapper));
        StaticRun<Mount>(Whole, mount => mount.GetTrigger()?.UnMountForcedAll());
        SceneObjectHelper.SafeDestroyObject(Whole);
    }

    private Node[] TakeOutContents() =>
        [.. GetAll<GiftBoxEntity>().SelectMany(contents => contents.Unpack(Whole.Parent!))];

    private void Burst()
    {
        TakeOutContents();
        var place = Whole.Position = Whole.Position.WithZ(BurstDepth);
        StaticRunChildsObjectScope<AchievementMarker>(
            Whole,
            marker =>
            {
                var effect = marker.StartAchievement(AchievementType.XMasGiftUnpack, delay: 0);
                effect?.ResetRoot();
                effect?.GetSceneObject()?.Position = place;
            }
        );
        SefDestruct();
    }

    private void FinishAtOnce(Action<Node> settle)
    {
        if (m_Unpacking)
        {
            Array.ForEach(TakeOutContents(), settle);
            SefDestruct();
        }
    }
}

/// <summary>The contents of a gift box: things that grow out of it, and a character who comes already dressed.</summary>
public class GiftBoxEntity : InteractableObject
{
    private const float ScaleInBox = 0.01f;
    private const float SecondsToLaugh = 1;

    private static readonly Vec3 BehindBox = new(0, 0.05f, 0.1f);

    public Template[] m_Template = [];

    /// <summary>The template name of the thing that receives the others.</summary>
    public string m_MainObject = "";
    public string m_HatObject = "";
    public string m_NeckleObject = "";
    public string m_FaceObject = "";
    public string[] m_SnapObjects = [];
    public Vec3 m_Displacement;

    public virtual Node[] Unpack(Node parent)
    {
        Node[] objects = [.. m_Template.Select(template => Drop(TakeOut(template, parent)))];
        MoveObjects(objects);
        return objects;
    }

    public virtual void MoveObjects(Node[] objects)
    {
        Hand<HatTrigger, HatMount>(objects, m_HatObject, (head, hat) => head.FastMount(hat));
        Hand<CharacterNeckleTrigger, NeckleMount>(objects, m_NeckleObject, (neck, chain) => neck.FastMount(chain));
        Hand<CharacterFaceTrigger, FaceMount>(objects, m_FaceObject, (face, glasses) => face.FastMount(glasses));
        foreach (var name in m_SnapObjects)
        {
            Hand<SnapperHolder, Snapper>(objects, name, (holder, thing) => holder.FastSnap(thing));
        }

        foreach (var face in objects.SelectMany(thing => thing.GetAllBelow<CharacterEmotions>()))
        {
            face.PlayExpressionDelayed(ExpressionType.Laugh, SecondsToLaugh, loop: false, silent: false, cut: true);
        }
    }

    public static Node? GetObject(Node[] objects, string name) =>
        Array.Find(objects, thing => RegistratorNamesAndIds.TruncateId(thing.Name) == name);

    /// <summary>Creates a thing where the box stands, too small to see.</summary>
    protected Node TakeOut(Template template, Node parent)
    {
        var box = GetParentObject()!.Get<PositionBase>()!;
        var thing = ObjectInstanceCreator.StaticCreateObject(template, box.GetRenderPosition(), Quat.Identity, 1);

        // In a holder or a hand, the game position is still that of the last landing.
        var position = (box.GetHub() == null ? box.Node.Position : box.GetGamePosition()) + BehindBox + m_Displacement;
        thing.SetParent(parent);
        thing.Position = position;
        StaticRun<PositionBase>(thing, depth => depth.SetGamePosition(position));
        thing.LocalScale = Vec3.One * ScaleInBox;
        return thing;
    }

    /// <summary>Lets a thing fall, which also grows it to its size.</summary>
    protected static Node Drop(Node thing)
    {
        thing.Get<BehaviourModelBase>()?.CreatePlacementModel(PlacementStates.PostDrag);
        return thing;
    }

    private void Hand<TPlace, TThing>(Node[] objects, string name, Action<TPlace, TThing> put)
        where TPlace : class
        where TThing : class
    {
        if (GetObject(objects, m_MainObject) is { } main && GetObject(objects, name) is { } given)
        {
            StaticRunChilds<TPlace>(main, place => StaticRunChilds<TThing>(given, thing => put(place, thing)));
        }
    }
}

/// <summary>The end of a present's ribbon: the box swells as it is pulled, and bursts when it is pulled far enough.</summary>
public class ConstructableGiftDraging : InteractableObject
{
    private const float UnpackDistance = 2.9f;
    private const float FullestDistance = 3;
    private const float MostSwell = 0.35f;

    /// <summary>Where the ribbon is tied.</summary>
    public Node m_Root = null!;
    public GiftBox m_box = null!;

    /// <summary>The ribbon's waving, while nobody holds it.</summary>
    public ClipPlayer m_Animation = null!;
    public Node m_ScaleTransform = null!;

    public override void OnActivate() => m_Animation.Play();

    public override void PostLoad()
    {
        base.PostLoad();
        m_Animation.Play();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Animation.Stop();
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        var pull = Vec2.Distance(m_Root.Position.XY, Node.Position.XY);
        if (pull > UnpackDistance)
        {
            m_box.Unpack();
        }

        Swell(1 + MathF.Min(pull, FullestDistance) / FullestDistance * MostSwell, 0.01f);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Animation.Play();
        Swell(1, 0.5f);
    }

    private void Swell(float size, float seconds) =>
        TweenAdaptive.Begin(m_ScaleTransform).LocalScale(Vec3.One * size, seconds).Go();
}

/// <summary>Lets a present be put into a holder, where a touch on its ribbon takes the whole box.</summary>
public class GiftBoxSnapper : Snapper
{
    /// <summary>The ribbon's body.</summary>
    public PhysicsBody m_ExplodeCollider = null!;

    private Node? m_NormalColliderRoot;

    public override void OnCreate()
    {
        base.OnCreate();
        m_NormalColliderRoot = m_ExplodeCollider.GetRoot();
    }

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        m_ExplodeCollider.SetRoot(GetParentObject()!.Node);
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        m_ExplodeCollider.SetRoot(m_NormalColliderRoot);
    }

    /// <summary>Authoring: takes the first round body below for the ribbon's.</summary>
    public void Find() => m_ExplodeCollider = GetBelow<PhysicsSingleCircle>()!;
}
