/*
 * Furnishes the dining hall, with Furnish calling one helper for each larger piece. The helpers
 * place a prop, describe its movements as clips and hand both to the game class that runs it.
 * Several of these classes refer to each other, such as the samovar and its glass stand or the
 * brazier's grill and hob, so one side is built first and the link back is set afterwards. Clip
 * and trigger names come from the game classes' constants where those classes have to start them.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The dining hall: the laid table, the dresser, the mouse, the samovar and the fireside.</summary>
internal static class DiningHall
{
    /// <summary>
    /// How far the dresser's drawer slides down when it opens, in the drawer's local units.
    /// </summary>
    private const float DrawerTravel = 0.62f;

    /// <summary>
    /// Colour of the drops that run from the samovar.
    /// </summary>
    private static Rgba Tea => Rgba.Hex("#d98a45");

    public static void Furnish(Floor wing)
    {
        LayTable(wing);
        AddDresser(wing);
        AddMouse(wing.Fit("MouseHole", at: "MouseSpot"));
        AddSamovar(wing);
        AddBrazier(wing.Fit("Brazier", at: "BrazierSpot"));
        wing.Prop("Hearth").AddFire<FirePlace>(size: 1.1f);
    }

    private static void LayTable(Floor wing)
    {
        // A touch makes the runner flutter: it is flattened to 0.45 at 0.18 seconds, billows to
        // 1.3 at 0.48 and settles back at 1.
        wing.Fit("LongTable", at: "TableSpot")
            .Answers(
                new MotionClip("Flutter", 1.2f).ScaleY("Runner", 1, (0.15, 0.45), (0.4, 1.3), (0.65, 0.8), 1),
                PickSounds.Clothes
            )
            .LetsScroll();
        wing.Put(Cookware.Platter, at: "HeadPlace").Holding(Larder.RoastChicken, "Spot");
        wing.Put(Household.Bowl, at: "GuestPlace").Holding(Food.Grapes, "Spot1").Holding(Food.Pear, "Spot2");
        wing.Put(Seats.Chair, at: "HeadChair").Holding(People.Netmender, "Spot");
        wing.Put(Seats.Chair, at: "GuestChair");
        wing.Put(Seats.Stool, at: "LeftSeat");
        wing.Put(Seats.Chair, at: "RightSeat");
        wing.Put(Seats.Cushion, at: "CushionSpot");
    }

    private static void AddDresser(Floor wing)
    {
        var dresser = wing.Fit("Dresser", at: "DresserSpot").Touchable();
        // Asks for three times the room that the soup pot's spot gets.
        Spots.MakeRoom(dresser, [dresser["Drawer/Front"]], 3 * Spots.Room);
        var drawer = dresser.Part("Drawer").HoldsAnything(widest: 0.95f).Root;
        // Both ends are worked out from where the drawer stands when the tween is made, so it has
        // to be shut then. The tween starts disabled, which keeps the drawer still until it is
        // switched on.
        var slide = drawer.Add(() =>
            new TweenLocalPosition
            {
                m_From = drawer.LocalPosition,
                m_To = drawer.LocalPosition + Vec3.Down * DrawerTravel,
                duration = 0.35f,
                method = UITweener.Method.EaseInOut,
                Enabled = false,
            }
        );
        dresser.Add(() =>
            new BedsideTable
            {
                m_OpenSoundType = CastleSounds.DrawerOpen,
                m_CloseSoundType = CastleSounds.DrawerClose,
                m_Tween = slide,
                m_ComponentsToToggle = [drawer],
            }
        );
        dresser.Part("Rack").Answers(new MotionClip("Clink", 0.4f).Squash("", 1, 0.98, 1.01, 1), PickSounds.Clay);
        // The sweets are placed by markers looked up on the drawer's own node, not on the dresser.
        wing.Put(Food.Cookie, drawer["Spot1"]).Held();
        wing.Put(Food.Strawberry, drawer["Spot2"]).Held();
    }

    private static void AddMouse(Prop hole)
    {
        // The peepers give way to the mouse at 0.1 of the clip, 0.04 seconds in, while the mouse
        // is still small. It grows from 0.3 to 1.1 at 0.28 seconds and then settles at 1. Both
        // switches share one time, so that eyes and mouse are not shown together.
        var peek = new MotionClip("Peek", 0.4f)
            .Hide("Peepers", from: 0.1)
            .Show("Mouse", from: 0.1)
            .Scale("Mouse", 0.3, (0.7, 1.1), 1)
            .MoveY("Mouse", 0.2, 0);
        var lips = hole["Lips"];
        // The mouth takes food within 0.4 of the lips but no drinks.
        lips.AddMouth("MouseEater", reach: 0.4f, drinks: false);
        // The MouseHole is kept in a local because MouseEmotions, added further down, needs it.
        var home = hole.Touchable()
            .Add(() =>
                new MouseHole
                {
                    m_Animator = hole.TwoWay(peek),
                    m_EaterTransform = lips.Add(() => new PhysicsSingleCircle { m_BodyType = PhysicsBodyType.Others }),
                    m_Sounds =
                    [
                        CastleSounds.Floor2.MouseVocals1,
                        CastleSounds.Floor2.MouseVocals2,
                        CastleSounds.Floor2.MouseVocals3,
                        CastleSounds.Floor2.MouseVocals4,
                    ],
                }
            );
        hole.Add(() =>
            new CharacterBase { m_ParameterObject = new DataCharacterBase { m_EmotionSound = Voice.Critter.Takes() } }
        );
        hole.Add<CharacterSound>();
        // The faces play on the node "Mouse", so "Head" and "Jaw" in MouseFaces are names within
        // the mouse's drawing.
        hole.Add(() => new MouseEmotions { m_Hole = home, m_Animation = hole["Mouse"].Plays(MouseFaces()) });
        hole.Stirs(new MotionClip("Scurry", 0.5f).Squash("", 1, 0.9, 1.06, 1));
    }

    /// <summary>
    /// All three clips loop, and each track ends on the value it began with, so repeats do not
    /// jump. Only the open and lively faces move the jaw: the first keeps it wide, between 1.7 and
    /// 1.9, and the second snaps between 0.4 and 1.6 every 0.35 seconds.
    /// </summary>
    private static MotionClip[] MouseFaces() =>
        [
            new MotionClip(MouseEmotions.IdleClip, 1.8f).Looping().Sway("Head", 7),
            new MotionClip(MouseEmotions.OpenClip, 0.8f).Looping().Scale("Jaw", 1.7, 1.9, 1.7).MoveY("Head", 0.04),
            new MotionClip(MouseEmotions.LivelyClip, 0.35f)
                .Looping()
                .ScaleY("Jaw", 0.4, 1.6, 0.4)
                .Squash("Head", 1, 0.93, 1),
        ];

    private static void AddSamovar(Floor wing)
    {
        var samovar = wing.Fit("Samovar", at: "SamovarSpot")
            .Touchable()
            .Body(PhysicsBodyType.DynamicInteraction, "Under");
        var blink = new MotionClip("Idle", 4.3f).Looping().ScaleY("Eyes", 1, (0.92, 1), (0.96, 0.1), 1);
        // The smile is swapped for the round mouth from the very start, while the teapot hops to
        // 0.25, lands, and hops again to 0.08.
        var ooh = new MotionClip("Ooh", 0.9f)
            .Hide("Smile", from: 0)
            .Show("Ooh", from: 0)
            .Scale("Eyes", 1, 1.2, 1.2, 1)
            .Squash("", 1, 0.94, 1.04, 1)
            .MoveY("Teapot", 0, 0.25, 0, 0.08, 0)
            .Wobble("Teapot", 14);
        var turn = new MotionClip("Turn", 0.5f).ScaleX("Key", 1, 0.2, 1, 0.2, 1);
        // The stand comes first because the samovar's initializer reads it. The samovar can only
        // be stored in the stand once it exists, hence the assignment on the next statement.
        var stand = samovar.AddCupStand<SamovarasGlassSnapper>(wing, Vessels.Glass);
        // Handle and face follow separate graphs with their own triggers, so the key can turn
        // while the face keeps blinking or pulls its surprised look.
        stand.m_Samovaras = samovar.Add(() =>
            new Samovaras
            {
                m_LiquidStream = samovar["Stream"],
                m_LoopSoundType = CastleSounds.WaterLoop,
                m_Flow = samovar["Flow"].Drops().Stream(14).Living(0.32).Sized((0.12, 0.18)).Coloured(Tea),
                m_OpenSoundType = CastleSounds.Floor3.HandleSqueakOpen,
                m_CloseSoundType = CastleSounds.Floor3.HandleSqueakClose,
                m_HandleAnim = samovar["Handle"]
                    .Follows(new StateGraph().State("Idle").OnTrigger(Samovaras.Turn, turn)),
                m_FaceAnim = samovar["Body"]
                    .Follows(new StateGraph().State(blink).OnTrigger(Samovaras.Expression, ooh)),
                m_GlassSnapper = stand,
            }
        );
    }

    /// <summary>The brazier keeps a kettle or a pan hot, unless food lies on its grill.</summary>
    private static void AddBrazier(Prop brazier)
    {
        // The grill is made first so that the hob can check whether it is vacant.
        var grill = brazier.Part("Grill").HoldsTagged(FoodParameters.Tag).Get<SnapperHolder>();
        var hob = brazier
            .Part("Hob")
            .AddHolder(() =>
                new KaitlenteAlways { m_SnapTransformName = Cookware.HobMark, m_VacansyCheckHolder = grill }
            );
        // This closes the circle: the hob already knows the grill, and now the grill counts the
        // hob among its rivals.
        grill.m_ConcurentSnapperHolders = [hob];
        brazier.Jolts(CastleSounds.FireSnapAdditive).BurstsOnTouch(ParticleType.SparksHit, CastleSounds.Null);
    }
}
