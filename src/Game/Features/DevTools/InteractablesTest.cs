namespace Marrowvale.Game.Features;

/// <summary>Finds parts that belong to no object, and whose state is therefore never saved.</summary>
public class InteractablesTest : ObjectTestBase
{
    public override void Do()
    {
        foreach (var part in Stage.FindAll<InteractableObject>())
        {
            var path = part.GetPathToParentObjectIncludingThis(addObjectId: true);
            WarnIf(
                !path.StartsWith('('),
                $"Interactable object on {SceneObjectHelper.GetSceneObjectPath(part.Node)}   {part.Name} has no object base"
            );
        }
    }
}
