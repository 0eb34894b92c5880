using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>However short the tap, its petals stay open long enough to show who is inside.</summary>
internal sealed class WaterLily : TwoStateAnimOnDownUp
{
    private const float LeastOpen = 1.6f;

    private float _openedAt;

    public override void Open()
    {
        StopAllRoutines();
        _openedAt = Clock.Time;
        base.Open();
    }

    public override void Close() => StartRoutine(CloseInTime());

    private IEnumerator CloseInTime()
    {
        yield return Wait.Seconds(MathF.Max(0, _openedAt + LeastOpen - Clock.Time));
        Node.PlaySound(ForestSounds.Floor1.LillyClose);
        base.Close();
    }
}
