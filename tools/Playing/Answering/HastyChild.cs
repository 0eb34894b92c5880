namespace Marrowvale.Playing;

/// <summary>A child who waits for nothing: it goes for the middle of what it sees, again and again, at its own pace.</summary>
/// <param name="asked">The question that it answers.</param>
/// <param name="pace">The seconds between two moves.</param>
/// <param name="finger">The one that it plays with.</param>
internal sealed class HastyChild(AskedQuestion asked, float pace, int finger = 0)
{
    private const float DragSeconds = 0.25f;
    private const float Patience = 40;

    private readonly IAnswerer _answerer = AnswerRun.AnswererOf(asked.Data.SdkTemplateIndentifier);

    public AskedQuestion Asked => asked;

    public void MakeMistake() => Play(right: false, () => asked.Wrongs.Count > 0);

    public void AnswerRight() => Play(right: true, () => asked.Ends > 0);

    public void Tap(Node node)
    {
        if (Sees(node))
        {
            asked.Glass.Tap(node.UiRect.ScreenArea.Center, finger);
        }
    }

    public void TapTwice(Node node)
    {
        Tap(node);
        Tap(node);
    }

    /// <summary>Drags what is seen onto another node, and lets go a little beside its middle.</summary>
    public void Drag(Node node, Node onto) =>
        Drag(node, () => onto.UiRect.ScreenArea.Center + onto.UiRect.ScreenArea.Size * new Vec2(0.2f, -0.2f));

    public void Drag(Node node, Func<Vec2> to)
    {
        if (Sees(node))
        {
            asked.Glass.FingerDown(node.UiRect.ScreenArea.Center, finger);
            asked.Glass.FingerMove(to(), DragSeconds, finger);
            asked.Glass.FingerMove(to(), 0.05f, finger);
            asked.Glass.FingerUp(finger);
        }
    }

    private static bool Sees(Node node) => node.IsActive && !node.UiRect.IsCollapsed && UiGroup.AlphaOf(node) > 0;

    private void Play(bool right, Func<bool> until)
    {
        for (var start = Clock.Time; !until(); asked.Play.Run(MathF.Max(pace, TestWorld.FrameSeconds)))
        {
            if (Clock.Time - start > Patience)
            {
                throw new TimeoutException(
                    $"{asked.Data.SdkTemplateIndentifier}: {pace} s apart, no {(right ? "right" : "wrong")} answer gets through."
                );
            }
            _answerer.Hurry(this, right);
        }
    }
}
