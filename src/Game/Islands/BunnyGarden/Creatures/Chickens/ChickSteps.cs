namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The small things that the states of hens, chicks and seeds share.</summary>
public static class ChickSteps
{
    public const string EatClip = "Eat";

    public static void PlayChickClip(this PlacementModelBase model, string clip) =>
        model.m_Parent.Get<VikingsChickenChildAnimator>()?.SetAnimation(clip);

    public static bool IsOnChickenGround(this DynamicPosition? position) =>
        position?.GetHub()?.Node.Has<NoChickenGroundMarker>() == false;
}
