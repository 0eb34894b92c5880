/*
 * Builds the winners' cup and fits a prop to hand out such cups. WinnersCup wires the animator,
 * balloons and stickers to parts which it finds by name in the drawing. PresentsCups gives its
 * creator a template of that same cup, along with the confetti, the flight and the table of
 * scores.
 */
using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The cup, and the ceremony in which it is won.</summary>
[ToyBox]
internal static class Trophies
{
    private const float ShowSeconds = 11;
    private const float AboveTheView = 8;

    public static Toy WinnersCup()
    {
        var cup = Toy.Of<RovidavCupBehaviourModel>(PitchToys.Sheet["WinnersCup"]);
        // The glitter is left off here and handed to the animator below, as are the rays.
        cup["Glitter"].Sparkles().Within(1.1).Stream(10).Off();
        cup["Rays"].Plays(new MotionClip("Shine", 8).Looping().Spin("", 1));
        // The animator's constants name both clips, so the idle one must exist although it moves
        // nothing.
        cup.Add(() =>
            new RovidavCupAnimator
            {
                m_CupRays = cup["Rays"],
                m_CupParticles = cup["Glitter"],
                m_FlyAnimation = cup.Root.CanPlay(
                    new MotionClip(RovidavCupAnimator.IdleClip),
                    new MotionClip(RovidavCupAnimator.FlyClip, 2.2f).Looping().Sway("Sway", 6).Bob("Sway", 0.1)
                ),
            }
        );
        cup.Add(() =>
            new RovidavCupBaloons
            {
                m_BaloonsRoot = cup.All("Balloon"),
                m_Colors = Hues.Party,
                m_Baloons = [.. cup.All("Skin").Select(skin => skin.Get<SpriteView>()!)],
            }
        );
        cup.Touchable();
        foreach (var skin in cup.All("Skin"))
        {
            // The touch node is a child of the balloon's skin, so the touch circle goes along with
            // the skin, while m_Root names the whole cup.
            new Node("Touch", skin).Add(() =>
                new BalloonTouch
                {
                    m_BodyType = PhysicsBodyType.Click,
                    m_Root = cup,
                    m_Radius = 0.45f,
                }
            );
        }

        cup.Add(() => new RovidavCupStickers { m_Stickers = cup.All("Sticker") });
        // Both heights come from the top of the bowl, so balloons and rays above it do not add to
        // them.
        cup.Bottom.m_DrawnHeight = cup.Bottom.m_LeviathanHeight = cup.Art["Bowl"].Bounds.Top;
        return cup.Sounds(PickSounds.Treasure, DropSounds.Metal).InBothHands().Recycles(TrashType.Metal);
    }

    /// <summary>A cup floats down to the marker "Destination" and up again, while "Confetti" rains.</summary>
    /// <param name="ceremony">A prop with those two markers.</param>
    /// <param name="table">The scores, which are cleared afterwards.</param>
    /// <param name="cheers">The clips for a goal on the right, and for one on the left.</param>
    public static RovidavCupInstanceCreator PresentsCups(
        this Prop ceremony,
        NumberTableBase table,
        params ClipPlayer[] cheers
    )
    {
        ceremony["Confetti"]
            .Emits(Bits.Confetti, Bits.Confetti, Bits.Streamer)
            .Stream(45)
            .Within(7, 0.03)
            .Towards(-90, (2, 3.5), 30)
            .Living((2.6, 3.2))
            .Sized((0.18, 0.34))
            .Spinning()
            .Fluttering()
            .Coloured(Hues.Party)
            .Off();
        // Times are fractions of ShowSeconds: the cup starts 8 units up, arrives after 0.2 * 11 =
        // 2.2 seconds, stays until 8.8, and is back up at 11.
        var flight = new MotionClip("Present", ShowSeconds).MoveY(
            "Destination",
            AboveTheView,
            (0.2, 0, Ease.OutQuad),
            (0.8, 0),
            (1, AboveTheView, Ease.InQuad)
        );
        return ceremony.Add(() =>
            new RovidavCupInstanceCreator
            {
                m_PossibleObjectsToCreate = [Toys.Template(WinnersCup)],
                m_InitialScale = 1,
                m_Destination = ceremony["Destination"],
                m_Confetti = ceremony["Confetti"],
                m_Animation = ceremony.TwoWay(flight),
                m_NumberTable = table,
                m_GoalAnimations = cheers,
            }
        );
    }
}
