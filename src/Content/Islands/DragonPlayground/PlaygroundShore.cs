namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The dragons' beach: a slide that giggles, a sand pit and a ball court under the volcano.</summary>
internal static class PlaygroundShore
{
    public static Floor AddTo(Island island)
    {
        var shore = island.AddShore(
            nameof(DragonPlayground),
            Soundscape.DragonPlayground,
            life => life.Turn("Wing", 0, 9, 0, 9, 0, 9, 0).Turn("Head", 0, -4, 3, 0)
        );
        shore["Fumes"].Steam().Node.LocalScale = new(2, 2, 1);
        shore.Prop("Slide").Part("Head").BurstsOnTouch(ParticleType.MagicDustRed, RovidavSounds.FunnyHorn);
        shore.Prop("Hoop").HoldsAnything(widest: 1).SnapsWith(RovidavSounds.Goal, ParticleType.MagicDust);
        shore.DragonNest(at: shore.Mark(18.2f, -4.6f));
        island.InTray(People.Redhead, People.Princess, People.Knight, People.Jester);
        return shore;
    }
}
