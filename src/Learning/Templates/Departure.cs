namespace Brindle.MathsTemplate;

/// <summary>The two tweens with which a part of a panel leaves the screen.</summary>
internal readonly record struct Departure(ScreenTween Scale, ScreenTween Fade)
{
    public (int Scale, int Fade) Ids => (Scale.Id, Fade.Id);

    /// <summary>When the fade has ended.</summary>
    public Departure Then(Action done) => this with { Fade = Fade.Then(done) };
}
