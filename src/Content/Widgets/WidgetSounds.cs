namespace Marrowvale.Content.Widgets;

/// <summary>The sound of a pressed control. It has a source of its own, so it rings out when the screen closes.</summary>
public static class WidgetSounds
{
    public const string PressName = "ButtonPress";

    private const float Volume = 0.6f;

    private static SoundSource? _source;

    public static void Press()
    {
        if (_source == null)
        {
            _source = new Node("WidgetSounds").Add<SoundSource>();
            _source.Clip = SoundClip.FromRecipe(PressName, Foley.Pop(520) + Foley.Click(820) * 0.5);
            Stage.Keep(_source.Node);
        }

        _source.PlayOnce(_source.Clip, Volume);
    }
}
