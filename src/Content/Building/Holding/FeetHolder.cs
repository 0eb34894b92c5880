namespace Marrowvale.Content.Building;

/// <summary>What somebody has no use for falls in front of their feet, since it would be lost to sight behind them.</summary>
internal sealed class FeetHolder : ExchangableSnepperHolder
{
    public const string Mark = "Feet";

    /// <summary>What stands out so far above the owner is found again behind it.</summary>
    private const float MuchTaller = 1.4f;

    /// <summary>People are as wide as each other and as a cow, so that even somebody a little taller is lost behind them.</summary>
    private const float Taller = 1.1f;

    /// <summary>Further back than all scenery, since the nearest offer wins.</summary>
    public const float LastOfAll = 60;
    private const float BelowFoot = 0.01f;
    private const float SameTable = 0.1f;

    /// <summary>Of a thing that is to be seen, this share may be behind somebody.</summary>
    private const float MostHidden = 0.35f;

    /// <summary>Of an apple. What is wider falls further aside, or it would hide a small one's face all the same.</summary>
    private const float SmallHalfWidth = 0.25f;

    public float m_Aside;
    public float m_HalfWidth;

    /// <summary>Of somebody who reaches further to one side, as with a tail, how far the middle is from the feet.</summary>
    public float m_Overhang;

    /// <summary>Of a plant, which also hides things while the soil has it. Its own height is how high it lies once picked.</summary>
    public float m_GrownHeight;

    private Node _spot = null!;

    /// <summary>What is worn or held hides things as its wearer does.</summary>
    public Node Owner => GetAbove<CharacterBase>()?.Node ?? GetParentObject()!.Node;

    /// <summary>Whoever lies in a bed, rides a horse or sits on a stone hides things as far in front as that stands.</summary>
    public float Front =>
        !GrowsHere
        && Owner.Parent is { } above
        && StaticGetParentObject(above) is (DynamicObject or StaticObject) and var carrier
            ? Math.Min(FootOf(Owner), FootOf(carrier.Node))
            : FootOf(Owner);

    public override void Init()
    {
        base.Init();
        _spot = new Node("LastOfAll", Node);
    }

    /// <summary>In the world, since below a head depths are scaled to nothing.</summary>
    public override Node GetSnapTransform(int index)
    {
        _spot.Position = Node.Position.WithZ(Owner.Position.Z + LastOfAll);
        return _spot;
    }

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        // What has just been used up may still be found.
        GetParentObject() is not null
        && Owner.Get<ObjectToGUIBase>() is not { m_InGui: true }
        && LandingOf(snapper.Node) > Front - BelowFoot / 2
        && !FallsIntoWater(snapper.Node)
        && (
            snapper.Node.Tag == Figure.Tag
                ? Owner.Has<CharacterBase>() && HeightOf(snapper.Node) < Taller * HeightOf(Owner)
            : snapper is CharacterSnapper ? HeightOf(snapper.Node) < 0.6f * HeightOf(Owner)
            : CanHide(snapper.Node)
        );

    /// <summary>Foot before foot, so that it also stays on the table that the owner stands on.</summary>
    public override void Snap(Snapper snapper)
    {
        var (from, middle) = (snapper.Node.Position, Owner.Position.X);
        var offset = from.X - middle;
        var bottom = snapper.Get<ObjectBottom>()!;
        var wider = Math.Max(0, bottom.m_Width / 2 - SmallHalfWidth);
        var aside = m_Aside == 0 ? 0 : m_Aside + wider;
        // What lies down does so to one side of where it is held.
        var x =
            middle
            + MathF.CopySign(Math.Max(aside, Math.Abs(offset)), offset)
            - bottom.GetOffset(ObjectBottomType.Ground).X;
        var target = new Vec3(x, from.Y + Front - BelowFoot - FootOf(snapper.Node), from.Z);
        var behaviour = snapper.Get<BehaviourModelBase>();
        if (behaviour?.GetCurModel() is StandardGravityPlacementModel fall)
        {
            var isLevel = LandingOf(snapper.Node) < Front + SameTable;
            var arrival = Crowd.ArriveBelow(snapper.Node, fall, target);
            // Right beside the end of the table that both are on, it would miss it.
            arrival =
                isLevel && arrival.Place.Y < target.Y - SameTable
                    ? Crowd.ArriveNear(snapper.Node, fall, fall.Surface)
                    : arrival;
            arrival.MakeRoom();
            target = arrival.Place;
        }
        Drop(snapper, target);
    }

    /// <summary>Lets a thing fall from where it is to another place.</summary>
    public static void Drop(InteractableObject thing, Vec3 place) =>
        thing.Run<BehaviourModelBase>(behaviour =>
        {
            behaviour.UnLockForced();
            behaviour.CreatePlacementModel(
                PlacementStates.UnMountForced,
                parameters: new StandardForcedUnmountPlacementModelParams(place)
            );
        });

    /// <summary>Whether it would hide a thing that stands at a height behind it.</summary>
    public bool Covers(Node thing, float foot)
    {
        var (owner, width, height) = (
            Owner.Position.X + m_Overhang,
            thing.Get<ObjectBottom>()!.m_Width,
            HeightOf(thing)
        );
        var (left, right) = (thing.Position.X - width / 2, thing.Position.X + width / 2);
        var wide = Math.Min(right, owner + m_HalfWidth) - Math.Max(left, owner - m_HalfWidth);
        var high = Math.Min(foot + height, FootOf(Owner) + OwnHeight) - foot;
        return foot > Front && wide > 0 && high > 0 && wide * high > MostHidden * width * height;
    }

    /// <summary>What is let go over water is meant to swim, not to stand before it.</summary>
    private static bool FallsIntoWater(Node thing) =>
        thing.Get<BehaviourModelBase>()?.GetCurModel() is StandardGravityPlacementModel { LandingLayer: { } layer }
        && layer.GetSubLayerType() is SubLayerType.Pool or SubLayerType.Ocean;

    /// <summary>Where its foot will be if nobody takes it.</summary>
    public static float LandingOf(Node thing) =>
        FootOf(thing)
        + (
            thing.Get<BehaviourModelBase>()?.GetCurModel() is StandardGravityPlacementModel fall
                ? fall.Landing.Y - thing.Position.Y
                : 0
        );

    public static float FootOf(Node thing) =>
        thing.Position.Y + thing.GetAll<ObjectBottom>().Sum(it => it.GetOffset(ObjectBottomType.Ground).Y);

    private static float HeightOf(Node thing) => thing.Get<ObjectBottom>()?.GetLeviathanHeight() ?? 0;

    /// <summary>People and animals do so wherever they are; toys only while they lie about, and plants in their beds.</summary>
    private bool CanHide(Node thing) =>
        Owner.Has<CharacterBase>()
        || (
            (GrowsHere || Owner.Get<BehaviourModelBase>()!.GetCurModelType() == PlacementStates.IdleGround)
            && HeightOf(thing) < OwnHeight * MuchTaller
        );

    private float OwnHeight => GrowsHere ? m_GrownHeight : HeightOf(Owner);

    private bool GrowsHere =>
        m_GrownHeight > 0 && Owner.Get<BehaviourModelBase>()!.GetCurModelType() == PlacementStates.IdleAfterSnap;
}
