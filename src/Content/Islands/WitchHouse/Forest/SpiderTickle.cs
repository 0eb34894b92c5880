namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>While the mirror holds its spider up, the spider takes no touches itself, but is still ticklish.</summary>
internal sealed class SpiderTickle : InteractableObject
{
    public Node Spider = null!;
    public ClipPlayer Wriggle = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        var face = Spider.Get<CharacterEmotions>();
        face?.ClearCoolDowns();
        face?.PlayExpression(ExpressionType.Laugh);
        Wriggle.Stop();
        Wriggle.Play();
    }
}
