namespace Brindle.Utility;

/// <summary>The hint hand: it appears, presses, slides to a second place if it has one, fades and starts over.</summary>
public sealed class BrindleHoverHandHandler : Component
{
    public const int Endless = -1;

    private const float FadeSeconds = 0.25f;
    private const float TiltSeconds = 0.5f;
    private const float SlideSeconds = 0.7f;
    private const float RestSeconds = 0.5f;
    private const float Tilt = 20;

    /// <summary>The picture of the hand, with a <see cref="UiGroup"/>.</summary>
    public Node HandOB = null!;
    public Vec3 startPos;
    public Vec3 endPos;

    /// <summary>The loops still to play, or <see cref="Endless"/>.</summary>
    public int loopCount;

    public void StartHandPathMovement(Vec3 start, Vec3 end, int loopCount)
    {
        if (start == Vec3.Zero || end == Vec3.Zero)
        {
            return;
        }
        startPos = start;
        endPos = end;
        this.loopCount = loopCount;

        // Two loops at once would pull the hand to and fro.
        CancelCall(nameof(RotateHand));
        ScreenTween.CancelAll(Node);
        ScreenTween.CancelAll(HandOB);
        RotateHand();
    }

    public void StartHandInPlace(Vec3 pos, int loopCount) => StartHandPathMovement(pos, pos, loopCount);

    /// <summary>The loop in progress still plays to its end.</summary>
    public void EndHandAnimation() => loopCount = 0;

    public void SetStartPosition(Vec2 pos) => startPos = pos;

    public void SetEndPosition(Vec2 pos) => endPos = pos;

    public Vec2 GetStartPos() => startPos.XY;

    public Vec2 GetEndPos() => endPos.XY;

    public void RotateHand()
    {
        var endless = loopCount == Endless;
        if (!endless && loopCount < 1)
        {
            return;
        }
        if (!endless)
        {
            loopCount--;
        }
        Node.Position = startPos;
        FadeTo(1).Then(() => TiltTo(Tilt).Then(endless && startPos == endPos ? Lift : Slide));
    }

    private void Slide() => ScreenTween.Move(Node, endPos, SlideSeconds).Then(Lift);

    private void Lift() =>
        TiltTo(0)
            .Then(() =>
            {
                FadeTo(0);
                CallLater(RotateHand, RestSeconds);
            });

    private ScreenTween FadeTo(float alpha) => ScreenTween.Fade(HandOB.Get<UiGroup>()!, alpha, FadeSeconds);

    private ScreenTween TiltTo(float degrees) => ScreenTween.TurnTo(HandOB, new(0, 0, degrees), TiltSeconds);
}
