namespace Marrowvale.Game.Kits;

/// <summary>The states of a ship's part: a real one leaves a ghost behind when it is lifted, and a ghost fades.</summary>
public class ShipCompositorObjectBehaviourModel : CompositorObjectBehaviourModel
{
    public override void OnCreate()
    {
        base.OnCreate();
        if (Get<CompositorObjectTypeBase>()?.IsTemplatePart() == true)
        {
            Add(PlacementStates.PostDrag, typeof(ShipCompositorFadeAndDestroyPlacementModel));
        }
        else
        {
            Add(PlacementStates.InputDown, typeof(ShipCompositorInputPlacementModel));
        }
    }
}

/// <summary>A ship's ghost that has lost its slot.</summary>
public class ShipCompositorFadeAndDestroyPlacementModel : DragonCompositorFadeAndDestroyPlacementModel
{
    public override void FixedUpdate()
    {
        Run<ShipCompositionTemplatePartMaterial>(static outline => outline.SetVisible(false));
        base.FixedUpdate();
    }
}

/// <summary>A ship's part on a finger, whose slot gets a ghost at once.</summary>
public class ShipCompositorInputPlacementModel : CompositorObjectDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        SceneObjectHelper
            .GetParent<ShipConstructorSH>(GetTransform())
            ?.RecreatePart(Part, Part.Get<ShipObjectType>()!.m_Type, check: false);
    }
}

/// <summary>The fading outline of a ghost in the ship kit.</summary>
public class ShipCompositionTemplatePartMaterial : GhostOutline
{
    public bool IsBody() => Get<ShipObjectType>()?.m_Type == ShipViewType.Body;
}

/// <summary>Says which part of a ship an object is, and knows its own touch shapes.</summary>
public class ShipObjectType : CompositorObjectTypeBase
{
    public ShipViewType m_Type;

    /// <summary>It is a ghost that marks an empty slot.</summary>
    public bool m_Template;

    private readonly List<PhysicsBody> m_OwnedBodies = [];

    public override void OnCreate()
    {
        RunChildsObjectScope<PhysicsBody>(body =>
        {
            if (body.IsShipShape(PhysicsBodyType.Click))
            {
                m_OwnedBodies.Add(body);
            }
        });
        SetRooted();
    }

    public override int GetObjectTypeInt() => (int)m_Type;

    public override bool IsTemplatePart() => m_Template;

    public ShipViewType GetObjectType() => m_Type;

    /// <summary>Makes the part a thing to touch by itself.</summary>
    public void SetRooted() => m_OwnedBodies.ForEach(body => body.SetRoot(Node));
}

/// <summary>Finds the bodies of the ship kit's brand, which stand now for one part and now for the whole ship.</summary>
public static class ShipShapes
{
    public static bool IsShipShape(this PhysicsBody body) =>
        body is ICompositorClickShape shape && shape.GetBrand() == CompositorClickPhysicsType.Ship;

    public static bool IsShipShape(this PhysicsBody body, PhysicsBodyType role) =>
        body.m_BodyType == role && body.IsShipShape();

    /// <summary>Gives all of one role below a ship another root, or none.</summary>
    public static void SetRoots(Node ship, PhysicsBodyType role, Node? root)
    {
        foreach (var body in ship.GetAllBelow<PhysicsBody>().Where(body => body.IsShipShape(role)))
        {
            body.SetRoot(root);
        }
    }
}
