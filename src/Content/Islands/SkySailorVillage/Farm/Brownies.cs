/*
 * Builds three house spirits from the farm's toy sheet: two are toys of their own, and the third
 * is fixed to a roof prop. The bowl and the roof each build their spirit as a child node, then
 * pass it with marker nodes to a component that moves it. Haunt returns nothing because it changes
 * the prop it is given, which must already have the markers read there.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The farm's house spirits: one to carry about, one that follows the porridge, and one that flits over the roof.</summary>
[ToyBox]
internal static class Brownies
{
    /// <summary>
    /// This point lies about 0.83 from the brownie's origin, just beyond the 0.8 reach of its main
    /// touch circle, so it gets a small circle of its own.
    /// </summary>
    private static readonly Vec2 DandelionClock = new(0.5f, 0.66f);

    private static ArtSheet Sheet => FarmToys.Sheet;

    private static MotionClip Dangling => new MotionClip("Dangle", 2.4f).Looping().Sway("Body", 9).Bob("Body", 0.07);

    public static Toy PocketBrownie() =>
        new Toy(Sheet["PocketBrownie"])
            .Sounds(VikingSounds.BabyYes1, DropSounds.Clothes)
            .Moves(new MotionClip("Jig", 1.4f).Looping().Sway("Body", 7).Squash("Body", 1, 1.06, 1, 1.06, 1))
            .With(it => it.Add<BrownieSelectificator>())
            .Pocketable();

    public static Toy PorridgeBowl()
    {
        var bowl = new Toy(Sheet["PorridgeBowl"]).Sounds(PickSounds.Clay, DropSounds.Clay).Snaps().OnPalm();
        var follower = Sheet["HungryBrownie"].Build(bowl["Beside"]);
        follower.Plays(Dangling);
        // The dangling clip moves "Body" and this one moves "Body/Hop" below it, so a touch adds
        // the jump to the sway instead of replacing it.
        var hop = follower["Body/Hop"].CanPlay(new MotionClip("Hop", 0.7f).MoveY("", 0, 0.3, 0, 0.1, 0));
        follower.AnswersAt(Vec2.Up * 0.6f, hop, VikingSounds.BabyYes2);
        follower.Add<BrowniePhysicsAutoRefresh>();
        bowl.Add(() => new VikingBrownieMover { m_Target = bowl["Beside"], m_Cur = follower });
        return bowl;
    }

    /// <summary>Sends a brownie round and round over a prop that has the markers "Round" and "Caught".</summary>
    public static void Haunt(Prop roof)
    {
        const float Reach = 0.8f;
        var brownie = Sheet["FlittingBrownie"].Build(roof);
        brownie.Plays(Dangling);
        brownie.Then("Trail").Sparkles().Stream(3);
        Bodies.Circle(brownie, Vec2.Zero, Reach, PhysicsBodyType.Click, roof);
        Bodies.Circle(brownie, DandelionClock, Bodies.SmallestRadius, PhysicsBodyType.Click, roof);
        brownie.Add<BrowniePhysicsAutoRefresh>();

        // The marker goes once right and left while it rises and falls twice, which draws a lying
        // figure of eight. Both tracks end at 0, where they began, so the loop has no jump.
        roof.Moves(
            new MotionClip("Flit", 18)
                .Looping()
                .MoveX("Round", 0, 2.8, 0, -2.8, 0)
                .MoveY("Round", 0, 0.6, 0, -0.6, 0, 0.6, 0, -0.6, 0)
        );
        roof.Add(() =>
            new VikingsBrowniesSwitch
            {
                m_FinalPosition = brownie,
                m_AnimationPosition = roof["Round"],
                m_DragPosition = roof["Caught"],
            }
        );
        roof.SoundsOnTouch(VikingSounds.BabyYes2);
    }
}
