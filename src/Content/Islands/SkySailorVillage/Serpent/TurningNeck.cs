using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>
/// The snake dragon's neck. Its loop changes sides as the head turns round, and would be a spike halfway. So the neck
/// ducks behind the head, and rises again on the other side.
/// </summary>
internal sealed class TurningNeck : SnakeDragonLine
{
    private const float DuckPerSecond = 12;
    private const float RisePerSecond = 4;

    private float _duck;

    public override void OnLateFrame()
    {
        var isTurning = m_Head!.m_LayerWeight is > 0 and < 1;
        _duck = Maths.MoveTowards(_duck, isTurning ? 1 : 0, (isTurning ? DuckPerSecond : RisePerSecond) * Clock.Delta);
        var bones = m_Head.m_DestinationTransforms;
        var first = 1;
        var last = bones.Length - 3;
        for (var i = first + 1; i < last; i++)
        {
            var share = (float)(i - first) / (last - first);
            var straight = Vec3.Lerp(bones[first].LocalPosition, bones[last].LocalPosition, share);
            bones[i].LocalPosition = Vec3.Lerp(bones[i].LocalPosition, straight, _duck);
        }
        base.OnLateFrame();
    }
}
