/*
 * Dresses the landing under the mountain and returns it, so that MountainIsland.Build can attach
 * the mine to it as a wing. AddTo gets the shore from the island, then finds parts of its drawing
 * by name and gives them motion, effects and switches.
 */
using Marrowvale.Content.Features;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The landing under Dwarf Mountain: the mine's doors, its rails and a bench for sorting gems.</summary>
internal static class MountainShore
{
    public static Floor AddTo(Island island)
    {
        var shore = island.AddShore(nameof(DwarfMountain), Soundscape.Mountain);

        // Clouds come out behind the peak, not before the mine's dark wall.
        shore["Clouds"].Get<CloudsMover>()!.m_R = shore["RockSpot"];
        // Opposite signs turn the two cogs in opposite directions, as meshing cogs must. The rates
        // 30 and 48 suit cogs whose sizes are as 8 to 5.
        shore["BigCog"].Spins(30);
        shore["SmallCog"].Spins(-48);
        shore["Steam"].Steam().Puffs((5, 0.5f), (5, 0.5f), (14, 2.5f));
        shore["Steam"].OnlyWhileSeen(shore["SmallCog"]);
        shore["Glint"].Glints();
        shore.ShowsOnly("Ore", within: "Hatch");
        // The ore moves 1.8 in 4 seconds at an even speed and then jumps back to 0. It shows only
        // within the hatch, so the jump goes unseen as long as both ends lie outside the opening.
        shore["Ore"].Plays(new MotionClip("Pass", 4).Looping().MoveX("", 0, 1.8).Eased(Ease.Linear));
        shore.Beam("Cone", Rgba.Hex("#ffe9a0").WithAlpha(0.55f));
        shore
            .Prop("MineDoors")
            .Toggles(
                new MotionClip("Open", 0.6f).Swings("LeftDoor").Swings("RightDoor"),
                RovidavSounds.HoleOpen,
                RovidavSounds.HoleClose
            );
        // The clip runs from dark to lit, and the lantern starts on, so the first touch puts it
        // out.
        shore
            .Prop("MineLantern")
            .Toggles(
                new MotionClip("Light", 0.25f)
                    .Scale("Light/Halo", 0, 1)
                    .ScaleY("Light/Beam", 0, 1)
                    .Fade("Light/Flame", 0, 1),
                MountainSounds.ButtonPush,
                MountainSounds.ButtonPushAgain,
                startsOn: true
            )
            .DrawsMoths(around: new(0, -0.8f));
        shore.TipMirror(at: shore.Mark(11.8f, -2));
        shore.MagicAnvil(at: shore.Mark(21.3f, -4.3f));
        shore["Halo"].Flickers();
        shore.CrystalRock(at: "RockSpot", Diamond.DiamondColors.Purple);
        island.InTray(People.Smith, People.Grandpa, People.Girl, People.Knight);
        return shore;
    }
}
