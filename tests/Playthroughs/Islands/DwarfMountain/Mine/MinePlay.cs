using static Marrowvale.Game.Props.Diamond;

namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Mine;

/// <summary>What the mine's playthroughs share.</summary>
internal static class MinePlay
{
    public static Playtest Start() => Playtest.OnIsland(Worlds.DwarfMountain, floor: 0);

    /// <summary>Lays a diamond on the ground in front of a prop.</summary>
    public static Node PutDiamond(
        this Playtest play,
        string before,
        DiamondColors colour = DiamondColors.Purple,
        int shape = 1,
        DiamondSize size = DiamondSize.Normal
    )
    {
        var node = play.Put(Diamonds.CutDiamond, play.GroundBefore(before));
        node.Get<Diamond>()!.CreateDiamond(shape, colour);
        node.Get<Diamond>()!.ChangeSize(size);
        return node;
    }

    public static Vec2 GroundBefore(this Playtest play, string prop, float aside = 0) =>
        new(play.Find(prop).Position.X + aside, -4.5f);

    public static Diamond DiamondIn(this Playtest play, string holder) => play.Find(holder).GetBelow<Diamond>()!;

    public static (int Shape, DiamondColors Colour, DiamondSize Size) Cut(this Diamond diamond) =>
        (diamond.GetShape(), diamond.GetColor(), diamond.GetSize());

    /// <summary>A save, or a look at the floor above, in the middle of something.</summary>
    public static void Interrupt(this Playtest play, bool bySaving)
    {
        if (bySaving)
        {
            play.SaveNow();
            return;
        }

        play.JumpToFloor(1);
        play.Run(0.3f);
        play.JumpToFloor(0);
    }
}
