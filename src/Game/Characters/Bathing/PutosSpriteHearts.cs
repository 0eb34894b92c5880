/*
 * Pulses a patch by a sine wave: Update advances the phase and asks the slot to rescale, and the
 * slot calls back CalcScale for the factor.
 */
namespace Marrowvale.Game.Characters;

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
        _speed = 1 + Rng.Range(0, 100) / 100f;
    }

    public override void Destruct(Putos slot) => slot.Node.LocalScale = _rest;

    public override void Update(Putos slot)
    {
        _phase += _speed * Clock.Delta;
        // The sine runs from -1 to 1, so the factor runs from 0.5 to 1.
        _factor = 0.75f + 0.25f * MathF.Sin(_phase);
        slot.RefreshScale();
    }

    public override Vec3 CalcScale(Putos slot, Vec3 scale) => scale * _factor;
}
