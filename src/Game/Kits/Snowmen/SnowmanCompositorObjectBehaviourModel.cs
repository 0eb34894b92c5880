namespace Marrowvale.Game.Kits;

/// <summary>The states of a snowman's part: a real one leaves a ghost behind when it is lifted, and a ghost fades.</summary>
public class SnowmanCompositorObjectBehaviourModel : CompositorObjectBehaviourModel
{
    public override void OnCreate()
    {
        base.OnCreate();
        if (Get<CompositorObjectTypeBase>()?.IsTemplatePart() == true)
        {
            Add(PlacementStates.PostDrag, typeof(SnowmanCompositorFadeAndDestroyPlacementModel));
        }
        else
        {
            Add(PlacementStates.InputDown, typeof(SnowmanCompositorInputPlacementModel));
        }
    }
}

/// <summary>A snowman's ghost that has lost its slot.</summary>
public class SnowmanCompositorFadeAndDestroyPlacementModel : DragonCompositorFadeAndDestroyPlacementModel
{
    public override void FixedUpdate()
    {
        Run<SnowmanCompositionTemplatePartMaterial>(static outline => outline.SetVisible(false));
        base.FixedUpdate();
    }
}

/// <summary>A snowman's part on a finger, whose slot gets a ghost at once.</summary>
public class SnowmanCompositorInputPlacementModel : CompositorObjectDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        SceneObjectHelper
            .GetParent<SnowmanConstructorSH>(GetTransform())
            ?.RecreatePart(Part, Part.Get<SnowmanObjectType>()!.m_Type, check: false);
    }
}

/// <summary>The fading outline of a ghost in the snowman kit.</summary>
public class SnowmanCompositionTemplatePartMaterial : GhostOutline
{
    public bool IsBody() => Get<SnowmanObjectType>()?.m_Type == SnowmanViewType.Body;
}

/// <summary>Says which part of a snowman an object is, and knows its own touch shapes.</summary>
public class SnowmanObjectType : CompositorObjectTypeBase
{
    public SnowmanViewType m_Type;

    /// <summary>It is a ghost that marks an empty slot.</summary>
    public bool m_Template;

    private readonly List<PhysicsBody> m_OwnedBodies = [];

    public override void OnCreate()
    {
        RunChildsObjectScope<PhysicsBody>(body =>
        {
            if (body.IsSnowmanShape(PhysicsBodyType.Click))
            {
                m_OwnedBodies.Add(body);
            }
        });
        SetRooted();
    }

    public override int GetObjectTypeInt() => (int)m_Type;

    public override bool IsTemplatePart() => m_Template;

    public SnowmanViewType GetObjectType() => m_Type;

    /// <summary>Makes the part a thing to touch by itself.</summary>
    public void SetRooted() => m_OwnedBodies.ForEach(body => body.SetRoot(Node));
}

/// <summary>Finds the bodies of the snowman kit's brand, which stand now for one part and now for the whole snowman.</summary>
public static class SnowmanShapes
{
    public static bool IsSnowmanShape(this PhysicsBody body) =>
        body is ICompositorClickShape shape && shape.GetBrand() == CompositorClickPhysicsType.Snowman;

    public static bool IsSnowmanShape(this PhysicsBody body, PhysicsBodyType role) =>
        body.m_BodyType == role && body.IsSnowmanShape();

    /// <summary>Gives all of one role below a snowman another root, or none.</summary>
    public static void SetRoots(Node snowman, PhysicsBodyType role, Node? root)
    {
        foreach (var body in snowman.GetAllBelow<PhysicsBody>().Where(body => body.IsSnowmanShape(role)))
        {
            body.SetRoot(root);
        }
    }
}
