namespace Marrowvale.Content.Features;

/// <summary>The stickers, each named after the toy or outfit that earns it. Its slot is the marker of that name in Book.svg.</summary>
internal enum Prize
{
    FlameSword,
    FrostAxe,
    ThunderHammer,
    MoonStaff,
    QueensGown,
    PrincessDress,
    WitchsDress,
    SunDress,
    EmberDragon,
    PuddleDragon,
    CloverDragon,
    BerryDragon,
    SunBloom,
    HeartBloom,
    StarBloom,
    FireBloom,
}
