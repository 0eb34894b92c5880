namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The landing under Dwarf Mountain: the mine's doors, its rails and a bench for sorting gems.</summary>
internal static class MountainShore
{
    public static void Build(Island island)
    {
        var shore = island.AddShore(
            nameof(DwarfMountain),
            Soundscape.Mountain,
            life => life.Turn("BigCog", 0, 360).Eased(Ease.Linear).Turn("SmallCog", 0, -720).Eased(Ease.Linear)
        );
        shore["Steam"].Steam();
        shore
            .Prop("MineDoors")
            .Toggles(
                new MotionClip("Open", 0.6f).Swings("LeftDoor").Swings("RightDoor"),
                RovidavSounds.HoleOpen,
                RovidavSounds.HoleClose
            );
        shore
            .Prop("MineLantern")
            .Toggles(
                new MotionClip("Light", 0.25f).Fade("Light", 0, 1),
                MountainSounds.ButtonPush,
                MountainSounds.ButtonPushAgain,
                startsOn: true
            );
        shore.CrystalRock(at: "RockSpot");
        island.InTray(People.Smith, People.Grandpa, People.Girl, People.Knight);
    }
}
