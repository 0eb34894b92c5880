namespace Marrowvale.Game.Features;

/// <summary>The states of a sticker, which flies into the book and never falls to any ground.</summary>
public class StickerBehaviourModel : StandardDynamicBehaviourModel
{
    public const string StickerFlyIn = "StickerFlyIn";

    public StickerBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(StickerDraggingPlacementModel));
        Add(PlacementStates.PostDrag, typeof(StickerPostDragPlacementModel));
        Add(StickerFlyIn, typeof(StickerFlyInPlacementModel));
    }
}

/// <summary>A sticker under the finger, which leaves the island's camera alone.</summary>
public class StickerDraggingPlacementModel : StandardDraggingPlacementModel
{
    public override void InputActionStay(Vec2 worldPos)
    {
        m_LastPosition = worldPos;
        ProcessMovement(worldPos, instant: false);
        RefreshOwnBodies();
        Run<InteractableObject>(part => part.ActionStay(worldPos));
    }
}

/// <summary>A sticker that was let go: unless its slot takes it at once, it goes back among the waiting ones.</summary>
public class StickerPostDragPlacementModel : StandardStandardPostDragPlacementModel
{
    public override void Construct() => SetProcessing(true);

    public override void Update() =>
        StickerBook.Instance.m_UnusedStickersSH.SnapFalling(m_Parent.Get<Snapper>()!, GetTransform().Position.X);

    /// <summary>A sticker that lay loose would be saved with the island, and be missing from the book.</summary>
    public override void InstantFinalization()
    {
        Update();
        FinalizeSuccessor();
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}

/// <summary>Earns a sticker when its object is made for the first time.</summary>
public class StickerCaller : Component
{
    public Template m_StickerTemplate = null!;
    public float m_DelayTime = 0.5f;

    public void ProcessStickerCall()
    {
        var things = RegisterManager.Find<DynamicObjectsRegistrator>()?.GetObjects().Keys ?? [];
        if (things.Any(id => RegistratorNamesAndIds.TruncateId(id) == m_StickerTemplate.Root.Name))
        {
            return;
        }

        ObjectInstanceCreator
            .StaticCreateObject(m_StickerTemplate, Node.Position, Quat.Identity, 1)
            .Get<BehaviourModelBase>()!
            .CreatePlacementModel(
                StickerBehaviourModel.StickerFlyIn,
                "",
                new StickerFlyInPlacementModelParams(m_DelayTime, Node)
            );
    }
}
