using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>At home it moves a little aside, so that two in one den both show their faces.</summary>
internal sealed class Snuggles : AdvancedBehaviour_Old
{
    private const float Speed = 1.5f;

    public float Aside;

    private float Place => Node.Get<BehaviourModelBase>()!.GetCurModelType() == AnimalStates.HomeIdle ? Aside : 0;

    public override void OnLateFrame()
    {
        if (Place is not 0 and var place && Node.LocalPosition.X is var x && x != place)
        {
            Node.LocalPosition = Node.LocalPosition with { X = Maths.MoveTowards(x, place, Speed * Clock.Delta) };
            RunChilds<PhysicsBody>(body => body.Refresh());
        }
    }
}
