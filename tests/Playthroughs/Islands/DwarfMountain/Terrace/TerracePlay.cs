namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Terrace;

/// <summary>What the terrace's playthroughs share.</summary>
internal static class TerracePlay
{
    private const float FrontEdge = 7;

    public static Playtest Start() => Playtest.OnIsland(Worlds.DwarfMountain, floor: 1);

    /// <summary>A point over the ground in front of a thing.</summary>
    public static Vec2 Before(this Playtest play, string thing, float aside = 0, float height = 0.5f) =>
        new(play.Find(thing).Position.X + aside, FrontEdge + height);

    /// <summary>A new toy, which has landed in front of a thing.</summary>
    public static Node PutBefore(this Playtest play, string toy, string thing, float aside = 0)
    {
        play.ScrollTo(thing);
        return play.Put(toy, play.Before(thing, aside, 0.2f));
    }

    /// <summary>One of the ways in which a sequence is cut short.</summary>
    public static void Interrupt(this Playtest play, string how)
    {
        switch (how)
        {
            case "save":
                play.SaveNow();
                break;
            case "leave":
                play.LeaveAndComeBack();
                break;
            case "floor":
                play.JumpToFloor(2);
                play.Run(0.3f);
                play.JumpToFloor(1);
                break;
        }
    }

    public static Node HandOf(Playtest play, string person) => play.Find(person).GetBelow<CharacterTriggerHand>()!.Node;

    public static int Level(this Node vessel) => vessel.Get<LiquidContainer>()!.GetLiquidFillRate();

    public static bool Emits(this Playtest play, string emitter) => play.Find(emitter).Get<ParticleEmitter>()!.Emitting;
}
