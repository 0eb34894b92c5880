/*
 * Defines the winter toys as small factory methods, which draw their art and then add how the toy
 * sounds, is carried, ridden or eaten. Drawn picks the art by the calling method's name. The
 * private helpers add what several toys share and build on one another: a bauble is a trinket with
 * the sound of glass, and a harnessed reindeer is a ridden toy that also eats and nods. Other
 * classes pass the methods around rather than finished toys, so that a toy is made when it is
 * needed.
 */
using System.Runtime.CompilerServices;
using Marrowvale.Content.Horses;
using Marrowvale.Game.Islands.Harbour;
using static Marrowvale.Content.Building.EverydayWords;

namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The animals, rides, treats and trimmings of Santa's Workshop.</summary>
[ToyBox]
internal static class WinterToys
{
    /// <summary>
    /// Measured from the bottom of the art, so it affects only toys taller than 0.8, whose middle
    /// lies higher than this.
    /// </summary>
    private const float HighestPitMark = 0.4f;

    /// <summary>
    /// The tree in SantasWorkshop takes its accepted names from this array, so a new trimming has
    /// to be listed here besides having its own method.
    /// </summary>
    public static readonly Func<Toy>[] Trimmings =
    [
        RedBauble,
        BlueBauble,
        PinkBauble,
        StarBauble,
        CandyCane,
        Gingerbread,
    ];

    /// <summary>
    /// Has the same body as RedNosedReindeer, yet the two look different, because Drawn is called
    /// in each and so finds each one's own art.
    /// </summary>
    public static Toy Reindeer() => Harnessed(Drawn());

    public static Toy RedNosedReindeer() => Harnessed(Drawn());

    public static Toy RockingHorse() =>
        Ridden(Drawn(), Poses.Ride).Answers(new MotionClip("Rock", 1.6f).Wobble("Body", 10), PickSounds.Wood);

    public static Toy Sledge() => Ridden(Drawn(), CharacterAnimations.SitGround);

    public static Toy Penguin() => Drawn().Pocketable().Answers(Flap(), CallOnTouch.Penguin).Fed("DuckEater");

    public static Toy Nutcracker() => Trinket(Drawn().Sounds(PickSounds.Wood, DropSounds.Wood));

    public static Toy Snowball() =>
        Drawn().Sounds(PickSounds.Ice, DropSounds.Hay).Pocketable().Recycles(TrashType.Food);

    public static Toy ToySnowman() => Trinket(Drawn().Sounds(PickSounds.Ice, DropSounds.Hay));

    public static Toy SnowGlobe()
    {
        var globe = Drawn().Sounds(PickSounds.Glass, DropSounds.Glass).Pocketable();
        var flurry = globe["Flurry"].Sparkles().Stream(24).Within(0.26).Sized((0.08, 0.16)).Coloured(Rgba.White);
        // The glow hangs below the Flurry node, so it stays with the snow.
        var glow = globe["Flurry"].Then("Glow").Sparkles().Within(0.4).Carried().Off();
        // Both emitters are handed over switched off, with the rates that XMasBall is to use for
        // them. The upward speed runs from -0.15 to 0, so the flakes sink slowly or hover.
        globe.Add(() =>
            new XMasBall
            {
                m_Snow = flurry.Upwards((-0.15, 0)).Carried().Off(),
                m_SnowEmition = 60,
                m_Glow = glow,
                m_GlowEmition = 12,
            }
        );
        return globe;
    }

    public static Toy Gingerbread() => Drawn().Dish("#d99246");

    public static Toy CandyCane() => Drawn().Dish("#ea5a4f");

    public static Toy RedBauble() => Bauble(Drawn());

    public static Toy BlueBauble() => Bauble(Drawn());

    public static Toy PinkBauble() => Bauble(Drawn());

    public static Toy StarBauble() => Bauble(Drawn());

    public static Toy SleighBells() =>
        Drawn()
            .FitsTray()
            .InHand()
            .Answers(new MotionClip("Shake", 0.8f).Wobble("Body", 18), ForestSounds.Brom_XMas_Start);

    public static Toy ElfHat() => Drawn().Sounds(PickSounds.Clothes, DropSounds.Clothes).Hat().SinksBack();

    public static Toy Earmuffs() => Drawn().Sounds(PickSounds.Clothes, DropSounds.Clothes).Hat();

    public static Toy Letter() =>
        Drawn().Sounds(PickSounds.Book, DropSounds.Book).Pocketable().Recycles(TrashType.Material);

    /// <summary>
    /// The compiler fills in the name of the calling method, so SnowGlobe gets the art called
    /// SnowGlobe. A factory therefore has to call this itself: called from a shared helper, it
    /// would look up the helper's name.
    /// </summary>
    private static Toy Drawn([CallerMemberName] string name = "") => new(HarbourIsland.Sheet("WinterToys")[name]);

    /// <summary>
    /// Takes a toy that is already drawn, so that the art's name still comes from the bauble's own
    /// method.
    /// </summary>
    private static Toy Bauble(Toy toy) => Trinket(toy.Sounds(PickSounds.Glass, DropSounds.Glass));

    /// <summary>A small thing that comes out of the stocking without end, and that fits the pit.</summary>
    private static Toy Trinket(Toy toy)
    {
        // A tall thing is held low down in the shallow pit, or its feet would show below the rim.
        var middle = toy.Art.Bounds.Center;
        var bottom = toy.Art.Bounds.Bottom;
        // With its bottom at 0, a toy 1.2 tall has its middle at 0.6 and is marked at 0.4, while
        // one 0.5 tall keeps its middle, 0.25.
        var mark = new Vec2(middle.X, Math.Min(middle.Y, bottom + HighestPitMark));
        return toy.Pocketable()
            .Recycles(TrashType.Material)
            .With(it => it.Root.MarkAt(XmasSurprisePitSnapperHolder.Mark, mark));
    }

    /// <summary>
    /// The seat has the same holder settings as Santa's armchair; only the pose differs from toy to
    /// toy.
    /// </summary>
    private static Toy Ridden(Toy toy, string pose) =>
        toy.Sounds(PickSounds.Wood, DropSounds.Wood)
            .Seats(pose, () => new SnapperHolderAnimation { m_AcceptGinats = false });

    /// <summary>
    /// Ridden comes first and gives the wooden sounds and the seat; the rest is added to the toy it
    /// returns.
    /// </summary>
    private static Toy Harnessed(Toy reindeer) =>
        Ridden(reindeer, Poses.Ride)
            .Sheds(Hues.Soil)
            .EatsLikeAHorse(lipsScale: 0.7f)
            .Answers(new MotionClip("Nod", 1).Wobble("Head", 12), ForestSounds.Brom_XMas_Start)
            .With(it =>
            {
                // In the sea, water covers the reindeer's legs and belly.
                it.Bottom.m_DrawnHeight = 0.6f;
                it.Add<CharacterGroundSubLayerComponent>();
            });
}
