/*
 * Turns the finished set on the mannequin into a single gift box. CreateBox starts a routine that
 * records the set with CreateData, hangs the body and the box in the animated rig, plays the clip
 * and ends in FinalizationCreation, which destroys the parts and delivers the box. PreSave and
 * OnActivate reach the same ending without waiting for the clip. m_CreatingData links these paths:
 * it holds the contents of the box and, while it is not null, marks a packing as under way.
 */
using Kind = Marrowvale.Game.Characters.ClothesViewType;

namespace Marrowvale.Game.Kits;

public partial class ClothesComposition
{
    /// <summary>
    /// Counted from the start of the clip until the parts are destroyed, so a longer clip would be
    /// cut short. With the 0.4 seconds before it, a packing takes about 4 seconds.
    /// </summary>
    public const float PackingSeconds = 3.6f;

    private const float SecondsBeforePacking = 0.4f;
    private const string CreatingKey = "Creating";

    /// <summary>What has moved into the rig, and where it came from.</summary>
    private readonly Dictionary<Node, Node?> m_Parents = [];
    private string m_CreatingBoxName = "";
    private int m_CreatingBoxColorIndex;
    private ConstructableBoxMicroSaveData? m_CreatingData;

    /// <summary>Ends a packing that stopped when the floor was switched off.</summary>
    public override void OnActivate()
    {
        if (IsBusyCreating())
        {
            this.AtEndOfFrame(() => FinalizationCreation(instant: true));
        }
    }

    /// <summary>A complete set is always saved as a box.</summary>
    public override void PreSave()
    {
        // The routine is stopped first so that it cannot go on with a packing that is finished
        // here. A running packing then keeps the data it has, a complete set is recorded now, and
        // an incomplete one leaves FinalizationCreation nothing to do.
        StopAllRoutines();
        if (!IsBusyCreating() && IsCompleted())
        {
            CreateData();
        }

        FinalizationCreation(instant: true);
    }

    public bool IsBusyCreating() => m_CreatingData is not null;

    public void CreateBox()
    {
        if (!IsBusyCreating())
        {
            StartRoutine(Create_Method());
        }
    }

    /// <summary>
    /// Copies names, ids, colours and models out of the parts, which no longer exist once the box
    /// is filled. It has to run before LoadRig, which renames the body to "B", because ids are
    /// looked up by node name.
    /// </summary>
    public void CreateData()
    {
        (m_CreatingBoxName, m_CreatingBoxColorIndex) = (GetTemplateNameOfType(Kind.Box), ColourOf(Kind.Box));
        var set = new ConstructableClothesMicroSaveData();
        (set.BodyId, set.BodyColor, set.BodyModel) = Describe(Kind.Body);
        (set.LegsId, set.LegsColor, set.LegsModel) = Describe(Kind.Legs);
        (set.HandsId, set.HandsColor, set.HandsModel) = Describe(Kind.Hands);
        (set.ScarfId, set.ScarfColor, set.ScarfModel) = Describe(Kind.Scarf);
        (set.ShuesId, set.ShuesColor, set.ShoesModel) = Describe(Kind.Shoes);
        m_CreatingData = new()
        {
            Clothes = new()
            {
                HatName = GetTemplateNameOfType(Kind.Hat),
                HatColor = ColourOf(Kind.Hat),
                FaceName = GetTemplateNameOfType(Kind.Face),
                FaceColor = ColourOf(Kind.Face),
                ConstructableClothes = set,
            },
        };
    }

    public string GetTemplateNameOfType(Kind type) => PartOf(type)?.GetTemplateName() ?? "";

    public int GetTemplateIdOfType(Kind type) =>
        PartOf(type) is { } part ? ConstructableClothesManager.Instance.GetIdByObjectName(part.Node.Name) : -1;

    public ClothesColoringModel? GetModel(Kind type) => PartOf(type)?.GetColorModel();

    /// <summary>Exchanges the dressed mannequin for the gift box that is being made, if one is.</summary>
    public void FinalizationCreation(bool instant)
    {
        if (m_CreatingData is not { } contents)
        {
            return;
        }

        // Parts in the rig no longer hang from the mannequin, so destroying the mannequin below
        // would not remove them. When no clip was played the dictionary is empty and they go with
        // the mannequin.
        foreach (var packed in m_Parents.Keys)
        {
            SceneObjectHelper.SafeDestroyObject(packed, immediate: true);
        }

        m_Parents.Clear();
        Deliver(contents, instant);
        if (m_FullCompositor is ClothesCompositor station && station.GetComposition() == this)
        {
            station.StopCompositorOwn();
        }

        SceneObjectHelper.SafeDestroyObject(m_Holder.GetAnySnappedSnapper()?.Node, immediate: true);
        Node.EnableBodies(true, CreatingKey);
        // Cleared last, so that IsBusyCreating stays true while the box is delivered and the
        // station closes.
        m_CreatingData = null;
    }

    private IEnumerator Create_Method()
    {
        CreateData();
        yield return Wait.Seconds(SecondsBeforePacking);
        Node.EnableBodies(false, CreatingKey);
        foreach (var ghost in GetAllBelow<ClothesObjectType>().Where(part => part.m_Template))
        {
            ghost.Run<BehaviourModelBase>(model => model.CreatePlacementModel(PlacementStates.PostDrag));
        }

        RunChilds<DynamicObject>(part => part.Disable());
        LoadRig();
        m_PackTransform.Get<ClipPlayer>()!.Play();
        yield return Wait.Seconds(PackingSeconds);
        FinalizationCreation(instant: false);
    }

    private Node Arm(string name) => FindInObject(m_PackTransform, name)!;

    private void ResetRig()
    {
        m_PackTransform.Get<ClipPlayer>()!.Stop();
        foreach (var name in (string[])["A", "B", "C"])
        {
            var arm = Arm(name);
            arm.LocalPosition = Vec3.Zero;
            arm.LocalAngles = Vec3.Zero;
            arm.LocalScale = Vec3.One;
        }
    }

    private void LoadRig()
    {
        m_Parents.Clear();
        foreach (var part in GetAllBelow<ClothesObjectType>())
        {
            if (part.m_Type == Kind.Body)
            {
                MoveIntoRig(part.Node, "B");
            }
            else if (part.m_Type == Kind.Box)
            {
                MoveIntoRig(part.Node, "A");
                MoveLidIntoRig(FindInObject(part.Node, "Top")!);
            }
        }
    }

    private void MoveIntoRig(Node part, string name)
    {
        // The right side of the tuple is read in full before anything is assigned, so the old
        // parent is recorded and the arm jumps to where the part stands before the part is
        // attached to it.
        var arm = Arm(name);
        (part.Name, m_Parents[part], arm.Position) = (name, part.Parent, part.Position);
        part.SetParent(arm);
    }

    private void MoveLidIntoRig(Node top)
    {
        var hinge = Arm("CC");
        // "C" takes the place of the lid's parent and "CC" the lid's offset from it, so that the
        // hinge lies at the lid itself.
        Arm("C").Position = top.Parent!.Position;
        hinge.LocalPosition = top.LocalPosition;
        m_Parents[top] = top.Parent;
        top.SetParent(hinge);
    }

    private void Deliver(ConstructableBoxMicroSaveData contents, bool instant)
    {
        var template = TemplatesManager.Instance.GetTemplate(m_CreatingBoxName)!;
        var box = ObjectInstanceCreator.StaticCreateObject(template, m_BoxPosition.Position, Quat.Identity, 1);
        foreach (var model in box.GetAll<BehaviourModelBase>())
        {
            model.CreatePlacementModel(PlacementStates.PostDrag);
            if (instant)
            {
                model.InstantFinalization();
            }
        }

        StaticRun<ConstructableGiftVisualization>(box, paper => paper.SetColors(m_CreatingBoxColorIndex));
        StaticRunChilds<ConstructableBoxEnity>(box, gift => gift.SetData(contents));
    }

    private ClothesObjectType? PartOf(Kind type) =>
        m_Holder.GetAnySnappedSnapper()?.GetAllBelow<ClothesObjectType>().LastOrDefault(part => part.m_Type == type);

    private int ColourOf(Kind type) => GetColorIndex((int)type);

    private (int Id, int Colour, ClothesColoringModel? Model) Describe(Kind type) =>
        (GetTemplateIdOfType(type), ColourOf(type), GetModel(type));
}
