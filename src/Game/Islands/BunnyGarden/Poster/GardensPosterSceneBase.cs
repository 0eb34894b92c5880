namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>One of the poster's scenes, with a place named "Object" for the egg that acts in it.</summary>
public class GardensPosterSceneBase : AdvancedBehaviour_Old
{
    public string m_EggAnimName = AnimalSteps.IdleClip;

    private Node? m_ObjectTransform;

    public override void OnCreate() => Stop();

    public virtual void Play() { }

    public virtual void Stop() { }

    public Node GetObjectTransform() => m_ObjectTransform ??= InteractableObject.FindInObject(Node, "Object")!;

    public void MoveInObject(DynamicObject obj)
    {
        obj.Node.SetParent(GetObjectTransform());
        obj.Run<BehaviourModelBase>(behaviour => behaviour.Force(SuperEggBehaviourModel.SlightMoveIn));
        Act(obj);
    }

    public void MoveInObjectInstant(DynamicObject obj)
    {
        obj.Node.SetParent(GetObjectTransform());
        SceneObjectHelper.Identity(obj.Node);
        Act(obj);
    }

    private void Act(DynamicObject egg) => egg.RunChilds<BeeAnimator>(body => body.Play(m_EggAnimName));
}
