/*
 * Sets up the sign whose horn calls dragons and whose pointers bring up the hint for a pump. AddTo
 * gives the horn its clip and flight path, then makes one hint with a position for each pump, and
 * then ties the pointers to that hint by number. Pumps and the pointers share one order, which is
 * all that links them.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The sign among the pumps: its horn calls the dragons, and its pointers show where each fuel is had.</summary>
internal static class FuelSign
{
    /// <summary>
    /// The place in this list is the platform's number: 0 is the lava pump, 1 the frost pump, 2 the
    /// lightning pump.
    /// </summary>
    private static readonly string[] Pumps = ["LavaPump", "FrostPump", "LightningPump"];

    public static void AddTo(Floor wing)
    {
        var sign = wing.Prop(ShopToys.Sheet["FuelSign"], at: "SignSpot");
        var horn = sign.Part("Horn");
        horn.EmitsWhileHeld(horn["Toot"].Music().Stream(12).Towards(170, (1.5, 2.5), 50));
        // The clip takes its name from the horn's own constant, so that the component can ask for
        // it by that name.
        var blowing = new MotionClip(Rovidav_GasSignHorn.BlowClip, 1)
            .Squash("Bulb", 1, 0.6, 1, 0.6, 1)
            .Scale("Brass", 1, 1.2, 1, 1.2, 1);
        horn.Add<Rovidav_GasSignHorn>(call =>
        {
            call.Circles(wing["HornCentre"]);
            call.m_Animation = horn.Root.CanPlay(blowing);
            call.m_SoundType = RovidavSounds.FunnyHorn;
        });

        var hints = sign.AddHint<GasStationHints>("GasStationPlatform", HandGesture.Tap, at: "Board");
        hints.m_HintsPositions = [.. Pumps.Select(pump => wing[$"{pump}/Lesson"])];
        // The first "Pointer" gets 0 and so leads to "LavaPump/Lesson"; reordering either the
        // pointers or Pumps would send people to the wrong pump.
        foreach (var (platform, pointer) in sign.All("Pointer").Index())
        {
            sign.Part(pointer.Name)
                .Answers(new MotionClip("Point", 1.1f).Wobble("Body", 12), PickSounds.Wood)
                .Add(() => new GasStationHintClick { m_Hint = hints, m_PlatformID = platform });
        }

        var sway = sign.Root.CanPlay(new MotionClip("Sway", 1).Wobble("", 4));
        sign.Part("Pole").SoundsOnTouch(PickSounds.Wood).Add(() => new ShiverOnTouch { Shiver = sway });
    }
}
