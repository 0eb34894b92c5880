/*
 * Alternates between a random wait and a short shake, both timed by the one countdown in
 * _timeLeft. Init stores the resting position, and Destruct puts it back.
 */
namespace Marrowvale.Game.Characters;

/// <summary>A web or a fly that trembles now and then.</summary>
public class PutosSpriteWeb : PutosSpriteUpdateBase
{
    private const float LongestWait = 12;
    private const float ShakeSeconds = 0.3f;
    private const float ShakeDistance = 0.012f;

    private Vec3 _rest;
    private bool _shaking;
    private float _timeLeft;

    public override void Init(Putos slot) => (_rest, _timeLeft) = (slot.Node.LocalPosition, NextWait());

    public override void Destruct(Putos slot) => slot.Node.LocalPosition = _rest;

    public override void Update(Putos slot)
    {
        _timeLeft -= Clock.Delta;
        if (_timeLeft < 0)
        {
            _shaking = !_shaking;
            _timeLeft = _shaking ? ShakeSeconds : NextWait();
        }

        if (_shaking)
        {
            // Each offset is taken from the resting position and not from the last one, so the
            // patch can't wander off.
            slot.Node.LocalPosition = _rest + (Vec3)(Rng.Direction * ShakeDistance);
        }
    }

    private static float NextWait() => Rng.Range(0, 1000) / 1000f * LongestWait;
}
