using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>Where nothing else calls a snail out of its shell, as on the sea, it comes out by itself.</summary>
internal sealed class PeepsOut : AdvancedBehaviour_Old
{
    private const float LongestHidden = SnailBehaviourModel.SecondsInShell + 0.5f;

    private float _hidden;

    public override void OnLateFrame()
    {
        var animator = Node.GetBelow<BeeAnimator>()!;
        _hidden = animator.GetLastAnimation() == SnailBehaviourModel.HideInClip ? _hidden + Clock.Delta : 0;
        if (_hidden > LongestHidden)
        {
            animator.Play(SnailBehaviourModel.HideOutClip);
        }
    }
}
