namespace Marrowvale.Game.Props;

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
