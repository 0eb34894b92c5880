/*
 * Spawns a sticker at its own node and starts its flight into the book, unless the registry
 * already holds an object made from the same template.
 */
namespace Marrowvale.Game.Features;

/// <summary>Earns a sticker when its object is made for the first time.</summary>
public class StickerCaller : Component
{
    public Template m_StickerTemplate = null!;
    public float m_DelayTime = 0.5f;

    public void ProcessStickerCall()
    {
        // Without a registrator the list is empty, so the sticker is made.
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
