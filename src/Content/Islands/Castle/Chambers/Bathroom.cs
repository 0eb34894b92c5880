/*
 * Furnishes the bathroom by placing props and giving them water, holders and first contents. The
 * tub, the pail hook and the chest each have parts that must know of one another, so their helpers
 * make the components first and then link them. Things that start in place are recorded in the
 * first state once their holders exist, which is why the shower, with its bathing places, is set
 * up before Goldie is put in the tub.
 */
using Marrowvale.Content.Bathing;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The bathroom: the tub with its shower, the washstand, the hooks, the linen chest and the bubble bath.</summary>
internal static class Bathroom
{
    public static ArtSheet Sheet => RoyalChambers.Sheet("Bathroom");

    public static void Furnish(Floor floor)
    {
        var bath = floor.Prop(Sheet["Bath"], at: "BathSpot");
        AddShower(bath);
        bath.Touchable("Tub").BurstsOnTouch(ParticleType.WaterSplashEffect, CastleSounds.WaterSplash).LetsScroll();
        bath.Stirs(new MotionClip("Slosh", 0.8f).Squash("", 1, 0.95, 1.03, 1));
        bath.Part("Head").Answers(new MotionClip("Rattle", 0.7f).Wobble("", 5), PickSounds.Metal);
        floor.Island.FirstState.Add(Toys.NameOf(ChamberFolk.Goldie), bath["Right/Spot"], floor).Held();
        AddTap(floor.Prop(Sheet["Washstand"], at: "WashstandSpot").Part("Tap"));
        AddChest(floor, floor.Prop(Sheet["LinenChest"], at: "ChestSpot"));
        AddPailHook(floor.Prop(Sheet["PailHook"], at: "PailHookSpot"));
        HangTowel(floor, "TowelSpot1");
        HangTowel(floor, "TowelSpot2");
        floor["PoolBubbles"].Bubbles().Within(2.2, 0.1).Stream(3);
    }

    /// <summary>
    /// Makes the towel hook at the given mark and records a towel on its first spot in one step, so
    /// the hook needs no variable.
    /// </summary>
    private static void HangTowel(Floor floor, string at) =>
        floor.Island.FirstState.Add(Toys.NameOf(Toiletries.Towel), floor.TowelHook(at).All("Spot")[0], floor).Held();

    /// <summary>The hook takes a pail, which tips over, or a towel.</summary>
    private static void AddPailHook(Prop hook)
    {
        hook.Hooks(ChamberToys.TippedMark).Jolts(PickSounds.Metal);
        // Hooks has just made this holder, so it must be called first.
        var pails = hook.Get<HookSnapperHolder>();
        var peg = hook.Part("Hook");
        // The second holder sits on the peg and has a spot at the same position as the pails' one.
        // It differs in the mark by which it hangs its toy.
        var towels = peg.AddHolder(
            () => new HookSnapperHolder { m_SnapTransformName = TowelSnapper.HookMark },
            spots: [peg.Root.MarkAt("Spot", hook["Spot"].Position)]
        );
        // The two holders share one peg, so each is told of the other; the link has to be set in
        // both directions.
        pails.m_ConcurentSnapperHolders = [towels];
        towels.m_ConcurentSnapperHolders = [pails];
    }

    private static void AddShower(Prop bath)
    {
        // The water and both bathing places draw on one shared room instead of having one each.
        Spots.MakeRoom(bath, [bath["Water"], bath["Left"], bath["Right"]], SeatWords.Room);
        bath.Part("Water").Floats(widest: 1.2f).Get<WaterSnapperHolder>().m_SnapToClosest = true;
        var rain = bath.Part("Rain").NeverRunsDry(Drinks.Water);
        var drops = rain
            .Root.Then("Drops")
            .Drops()
            .Stream(110)
            .Within(1.2, 0)
            .Towards(-90, (2.4, 3), 14)
            .Living(0.78)
            .Sized((0.16, 0.26))
            .Off();
        // The steam hangs from the drops' node, 3.8 below it, so it moves along if the shower head
        // is moved. Both start switched off.
        drops.Node.Then("Steam").Steam().At(0, -3.8).Within(1.5, 0.1).Off();

        var handle = bath.Part("Handle").Touchable();
        // A whole turn ends in the pose where it began, so going back to Idle shows no jump.
        var spin = new MotionClip("Spin", 0.7f).Turn("Wheel", 0, -360).Eased(Ease.OutBack);
        handle.Root.Follows(
            new StateGraph().State(new MotionClip("Idle")).OnTrigger(DusoRankena.SpinTrigger, spin, fade: 0)
        );
        // Links the handle to the drops, to the body of the rain's container and to both bathing
        // places. AddPlace builds those places while this list is being filled, so they do not
        // exist before this call.
        handle.Add(() =>
            new DusoRankena
            {
                m_Water = drops,
                m_WaterCollBody = rain.Get<LiquidContainer>().m_PhysicsBody,
                m_OpenSoundType = CastleSounds.Floor3.HandleSqueakOpen,
                m_CloseSoundType = CastleSounds.Floor3.HandleSqueakClose,
                m_LoopSoundType = CastleSounds.Floor3.ShowerLoop,
                m_SnapperHolders = [AddPlace(bath.Part("Left")), AddPlace(bath.Part("Right"))],
            }
        );
    }

    private static BathtubSH AddPlace(Thing place) =>
        place.AddHolder(
            () => new BathPlace { m_OnlyStandartChars = true, m_SnapTransformName = BottomSnapperHolder.BottomMark },
            new() { m_SnapSound = CastleSounds.WaterSplashStronger, m_Effect = ParticleType.WaterSplashEffect }
        );

    private static void AddTap(Thing tap)
    {
        // The knob narrows twice, as if seen turning, and stops at 0.8 instead of 1, so a turned
        // tap looks different from one at rest.
        var turn = new MotionClip("Turn", 0.4f).ScaleX("Knob", 1, 0.3, 1, 0.3, 0.8);
        tap.Runs(Drinks.Water)
            .Toggles(turn, CastleSounds.Floor3.HandleSqueakOpen, CastleSounds.Floor3.HandleSqueakClose);
        // Runs has made the stream by now; a life of 0.3 keeps its flow short.
        tap.Get<WaterStream>().m_Flow.Living(0.3);
    }

    private static void AddChest(Floor floor, Prop chest)
    {
        Spots.MakeRoom(chest, [chest["Contents"]], SeatWords.Room);
        var contents = chest.Part("Contents");
        var holder = contents.AddGathering<SkryniosUnlimitedSH>(shown: 4, width: 1.5f, widest: 1.3f);
        // Two drawings take turns. The open lid folds to nothing in the first half, 0.225 seconds,
        // and the shut lid appears at that point and grows past its height to 1.1 before it
        // settles.
        var lid = chest.TwoWay(
            new MotionClip("Shut", 0.45f)
                .ScaleY("OpenLid", 1, (0.5, 0), 0)
                .Show("ShutLid", from: 0.5)
                .ScaleY("ShutLid", 0, (0.5, 0), (0.85, 1.1), 1)
        );
        // The chest's state and its holder need each other, so the holder is made first and gets
        // this reference when the state exists.
        holder.m_ChestState = chest
            .Touchable()
            .Touchable("OpenLid")
            .Add(() =>
                new BathroomChestState
                {
                    m_ObjectsSH = contents,
                    m_Animator = lid,
                    m_Holder = holder,
                }
            );
        chest.LetsScroll();

        // The bucket lies on the left, in front of the duck.
        Func<Toy>[] inside = [Toiletries.MudBucket, Nursery.RubberDuck];
        foreach (var (i, toy) in inside.Index())
        {
            // The order of places is reversed: the bucket, number 0, takes place 1 and is shifted
            // by -0.4, and the duck, number 1, takes place 0 and is shifted by 0.4. The sums suit
            // exactly two toys, as a third would ask for place -1.
            floor
                .Island.FirstState.Add(Toys.NameOf(toy), holder.m_SnapTransforms[1 - i], floor)
                .Held()
                .Shifted(0.8f * i - 0.4f);
        }
    }
}
