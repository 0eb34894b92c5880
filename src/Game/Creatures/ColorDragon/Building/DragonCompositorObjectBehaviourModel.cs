namespace Marrowvale.Game.Creatures;

/// <summary>The states of a dragon's part: a real one leaves a ghost behind when it is lifted, and a ghost fades.</summary>
public class DragonCompositorObjectBehaviourModel : CompositorObjectBehaviourModel
{
    public override void OnCreate()
    {
        base.OnCreate();
        if (Get<DragonObjectType>()!.IsTemplatePart())
        {
            Add(PlacementStates.PostDrag, typeof(DragonCompositorFadeAndDestroyPlacementModel));
        }
        else
        {
            Add(PlacementStates.InputDown, typeof(DragonCompositorInputPlacementModel));
        }
    }
}

/// <summary>A ghost that has lost its slot: it fades where it is, and is gone half a second later.</summary>
public class DragonCompositorFadeAndDestroyPlacementModel : StandardDynamicPlacementModel
{
    private float m_Time = 0.5f;

    public override void Construct()
    {
        GetTransform().SetParent(DestinationManager.Instance.m_GameWorldTransform);
        StopOwnTween();
        SetProcessing(true);
    }

    public override void InstantFinalization() => Finalization();

    public override void FixedUpdate()
    {
        RunChilds<ColorDragonTemplatePartMaterial>(static outline => outline.SetVisible(false));
        m_Parent.LockBySession("Destroy_" + this.HashKey());
        m_Time -= Clock.PhysicsDelta;
        if (m_Time < 0)
        {
            AllTweensFinished();
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    public override void AllTweensFinished() => Finalization();

    public virtual void Finalization() => SceneObjectHelper.SafeDestroyObject(GetTransform());
}

/// <summary>A dragon's part on a finger; a ghost takes its slot, and the parts that sat on it.</summary>
public class DragonCompositorInputPlacementModel : CompositorObjectDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        var kit = Part.GetCompositor()?.m_Composition as DragonComposition;
        kit?.RecreatePart(Part, Part.Get<DragonObjectType>()!.m_Type);
    }
}

/// <summary>The fading outline of a ghost in the dragon kit.</summary>
public class ColorDragonTemplatePartMaterial : GhostOutline
{
    public bool m_ShowAlways;

    protected override bool IsWanted => base.IsWanted || m_ShowAlways;
}
