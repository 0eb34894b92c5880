using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>While the mirror holds its spider up, the spider takes no touches itself, but is still ticklish.</summary>
internal sealed class SpiderTickle : InteractableObject
{
    public SpiderDynamicBehaviourModel Spider = null!;
    public PhysicsBody Body = null!;
    public ClipPlayer Wriggle = null!;

    // The spider hangs lower while it is free, and takes the finger itself.
    public override void OnFrame() =>
        Body.EnableBy(Spider.GetCurModelType() == SpiderDynamicBehaviourModel.Animation, nameof(SpiderTickle));

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        var face = Spider.Node.Get<CharacterEmotions>();
        face?.ClearCoolDowns();
        face?.PlayExpression(ExpressionType.Laugh);
        Wriggle.Stop();
        Wriggle.Play();
    }
}
