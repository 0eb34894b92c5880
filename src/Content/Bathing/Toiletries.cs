using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Bathing;

/// <summary>The things that make a character dirty, foamy, clean and dry.</summary>
[ToyBox]
internal static class Toiletries
{
    private const float SecondsPerPatch = 0.16f;
    private const float Reach = 0.75f;

    private static ArtSheet Sheet => Art.Sheet("Bathing/Toiletries");

    public static Toy Soap() =>
        new Toy(Sheet["Soap"])
            .Smears(PutosSpriteType.Putos)
            .Sounds(PickSounds.Gel, DropSounds.Gel)
            .Snaps()
            .FitsTray()
            .OnPalm();

    public static Toy MudBucket() =>
        new Toy(Sheet["MudBucket"])
            .Smears(PutosSpriteType.DirtLeaves)
            .Sounds(PickSounds.Tesla, DropSounds.Tesla)
            .Snaps()
            .FitsTray()
            .OnPalm();

    public static Toy Sponge() =>
        new Toy(Sheet["Sponge"])
            .Wipes()
            .With(it => it.Add<DirtCleaner>())
            .Sounds(PickSounds.Clothes, DropSounds.Clothes)
            .Snaps()
            .FitsTray()
            .OnPalm();

    public static Toy Towel()
    {
        var toy = new Toy(Sheet["Towel"]).Sounds(PickSounds.Clothes, DropSounds.Clothes);
        var towel = toy.AddRubbing<Towel>(CastleSounds.Floor1.SpongeLoop);
        towel.m_OpenedTransform = toy["Open"];
        towel.m_ClosedTransform = toy["Folded"];
        foreach (var look in (string[])["Open", "Folded"])
        {
            toy.Touchable(look);
        }

        Bodies.Circle(toy, new(0, 0.6f), 0.6f, PhysicsBodyType.Snapper, toy);
        toy.Add<TowelSnapper>();
        return toy.FitsTray().OnPalm();
    }

    /// <summary>Lets a toy leave patches of a kind on a body that it is rubbed on.</summary>
    public static T Smears<T>(this T toy, PutosSpriteType kind)
        where T : Toy => toy.With(it => AddTool<Soap>(it, CastleSounds.Floor1.SoapLoop).m_SoapingType = kind);

    /// <summary>Lets a toy take patches off a body that it is rubbed on.</summary>
    public static T Wipes<T>(this T toy)
        where T : Toy => toy.With(it => AddTool<Sponge>(it, CastleSounds.Floor1.SpongeLoop));

    /// <summary>A hook for the wall, on which a towel hangs open.</summary>
    public static Prop TowelHook(this Floor floor, string at) =>
        floor.Prop(Sheet["TowelHook"], at).Hooks(TowelSnapper.HookMark).Jolts(PickSounds.Metal);

    private static T AddTool<T>(Toy toy, SoundType loop)
        where T : BathTool, new()
    {
        var tool = toy.AddRubbing<T>(loop, PhysicsBodyType.BubblesSource);
        tool.m_AddTime = SecondsPerPatch;
        tool.m_Radius = Reach;
        tool.m_Center = toy.Root.MarkAt("Centre", toy.Art.Bounds.Center);
        return tool;
    }
}
