using Marrowvale.Content.Bathing;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The edge of the witch's forest at dusk: a waterfall, a bubbling pot and the cottage under its hat.</summary>
internal static class ForestShore
{
    public static Floor AddTo(Island island)
    {
        var shore = island.AddShore(
            nameof(WitchHouse),
            Soundscape.WitchHouse,
            life => life.MoveX("Fireflies", 0, 3, 0, -3, 0)
        );
        shore["Falls"].Flows(0.8f);
        shore.SoftLight("MoonPath", Rgba.Hex("#fff4c9").WithAlpha(0.45f));
        shore["Smoke"].Steam();
        shore["Fireflies"].Sparkles();
        shore.Sounds(Soundscape.Brook, at: "Falls");
        shore
            .Prop("CottageDoor")
            .Toggles(new MotionClip("Open", 0.6f).Swings("Leaf"), RovidavSounds.HoleOpen, RovidavSounds.HoleClose);
        shore
            .Prop("TreeOwl")
            .Toggles(
                new MotionClip("Wake", 0.3f).Fade("Awake", 0, 1),
                ForestSounds.Floor1.BushOpen,
                ForestSounds.Floor1.BushClose
            );
        AddPot(shore.Prop("BrewPot"));
        island.InTray(People.Granny, People.Princess, People.Boy, People.Jester);
        return shore;
    }

    /// <summary>The pot takes things that a witch would throw in, but no people.</summary>
    private static void AddPot(Prop pot)
    {
        pot.BurstsOnTouch(ParticleType.MagicDust, ForestSounds.Floor2.SlimySlush).Floats(widest: 1.05f);
        pot["Brew"].Bubbles();
        Liveliness.SetMoving(pot["Fire"], pot.Art["Fire"]);
        pot.Stirs(new MotionClip("Rock", 0.9f).Wobble("Front", 5));
    }
}
