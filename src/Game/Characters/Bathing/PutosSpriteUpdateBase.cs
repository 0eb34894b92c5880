/*
 * Defines the motion hooks that a Putos slot calls, and the motions built on them. The slot calls
 * Init when a patch appears, Update on each frame of its life, CalcScale whenever its scale is
 * applied, and Destruct before the next patch takes over. One object keeps the resting state of
 * one slot, so it can't be shared between slots.
 */
namespace Marrowvale.Game.Characters;

/// <summary>The small motion of a patch; by itself, none.</summary>
public class PutosSpriteUpdateBase
{
    public virtual void Init(Putos slot) { }

    public virtual void Destruct(Putos slot) { }

    public virtual void Update(Putos slot) { }

    public virtual Vec3 CalcScale(Putos slot, Vec3 scale) => scale;
}

/// <summary>A heart that beats between half and full size.</summary>
public class PutosSpriteHearts : PutosSpriteUpdateBase
{
    private Vec3 _rest;
    private float _phase;
    private float _speed;
    private float _factor = 1;

    public override void Init(Putos slot)
    {
        _rest = slot.Node.LocalScale;
        _phase = Rng.Range(0, 100_000) / 1000f;
        // The speed lies between 1 and 2 radians a second, so a beat takes roughly 3 to 6 seconds,
        // and slots drift out of step.
        _speed = 1 + Rng.Range(0, 100) / 100f;
    }

    public override void Destruct(Putos slot) => slot.Node.LocalScale = _rest;

    public override void Update(Putos slot)
    {
        _phase += _speed * Clock.Delta;
        _factor = 0.75f + 0.25f * MathF.Sin(_phase);
        slot.RefreshScale();
    }

    public override Vec3 CalcScale(Putos slot, Vec3 scale) => scale * _factor;
}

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
            // The two phases alternate: a wait of up to 12 seconds, then 0.3 seconds of shaking.
            _shaking = !_shaking;
            _timeLeft = _shaking ? ShakeSeconds : NextWait();
        }

        if (_shaking)
        {
            slot.Node.LocalPosition = _rest + (Vec3)(Rng.Direction * ShakeDistance);
        }
    }

    private static float NextWait() => Rng.Range(0, 1000) / 1000f * LongestWait;
}
