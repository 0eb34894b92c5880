/*
 * Checks the books that turn a reader to stone or gold, and back when the same book is read again.
 * A statue is looked at from several sides: the spell on the reader, the materials it is drawn
 * with, the bodies still enabled and the decision it is held by. Give hands over a book, and the
 * test then waits for the change, since reading takes time. A book has to be dragged away before
 * it can be given anew.
 */
using Marrowvale.Content.Dragons;
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage.Farm;

public sealed class StatueTests
{
    private const string Reader = "Milkmaid";

    [Fact]
    public void The_books_turn_their_reader_to_stone_to_gold_and_back_again()
    {
        using var play = FarmPlay.Start();
        var before = Materials(play);
        var bodies = BodiesOn(play);
        Give(play, "StoneBook");
        play.RunUntil(() => IsAll(play, Look.Stone), 6);
        Assert.True(play.Find(Reader).Get<CharacterBase>()!.IsDecided<StonedDecisionType>());
        // A statue keeps at least one body and at most half of them, rounded down: of 9, no more
        // than 4.
        Assert.InRange(BodiesOn(play), 1, bodies / 2);

        play.Drag("StoneBook", onto: play.Lawn());
        Give(play, "GoldBook");
        // Gold is laid straight over stone, without a return to the living look in between.
        play.RunUntil(() => IsAll(play, Look.Gold), 6);
        play.Run(1);

        play.Drag("GoldBook", onto: play.Lawn() + Vec2.Right * 1.5f);
        Give(play, "GoldBook");
        // A second reading of the gold book lifts the spell, and the materials must match those
        // noted at the start, in the same order.
        play.RunUntil(() => Spell(play) is null, 6);
        Assert.Equal(before, Materials(play));
        Assert.Equal(CharacterEyesState.Auto, play.Find(Reader).Get<CharacterEyes>()!.State);
        // The first count was made with empty hands, so the book is taken away before this one.
        play.Drag("GoldBook", onto: play.Lawn() + Vec2.Right * 1.5f);
        Assert.Equal(bodies, BodiesOn(play));
    }

    [Fact]
    public void Taking_the_book_away_breaks_off_the_reading()
    {
        using var play = FarmPlay.Start();
        Give(play, "GoldBook");
        play.Drag("GoldBook", onto: play.Lawn());
        // Long enough for a reading that had not been broken off to show its spell.
        play.Run(4);

        Assert.Null(Spell(play));
    }

    [Fact]
    public void A_statue_is_still_one_after_visits_that_never_came_to_its_floor()
    {
        using var play = FarmPlay.Start();
        Give(play, "StoneBook");
        // Waits only until the spell has begun, not until the stone is complete, so the visits cut
        // into the change.
        play.RunUntil(() => Spell(play) is not null, 6);
        play.RideToFloor(1);
        play.LeaveAndComeBack();
        play.LeaveAndComeBack();
        play.JumpToFloor(0);

        // Nobody was on the reader's floor during two visits, yet the stone must be whole within a
        // second of coming back.
        play.RunUntil(() => IsAll(play, Look.Stone), 1);
        // Restoring the statue twice must not pile up a second spell.
        Assert.Single(play.Find(Reader).Get<CharacterMaterializer>()!.m_Materializers);
    }

    [Fact]
    public void A_dragon_of_stone_falls_and_hears_no_gong_until_it_reads_again()
    {
        using var play = FarmPlay.Start();

        // By its id, since the gong calls others too.
        var dragon = play.Find(nameof(ColorDragons.ColorDragon)).Name;
        var sand = play.Find("Heap").Position.XY;
        play.Drag("StoneBook", onto: sand + Vec2.Right * 5);
        // Clear of the heap, which would take the book.
        play.Drag(dragon, onto: sand + Vec2.Right * 2.7f);
        play.Drag("StoneBook", onto: $"{dragon}/HandsTrigger");
        play.RunUntil(() => play.Find(dragon).Get<CharacterBase>()!.IsDecided<StonedDecisionType>(), 6);
        // Let go 2 above the sand, where a living dragon could fly but one of stone has to come
        // down.
        play.Drag(dragon, onto: sand + new Vec2(3, 2));
        play.LeaveAndComeBack();
        play.Tap("DragonGong");
        play.Run(1);
        // The gong left it lying. After the second reading below, the same tap sends it flying.
        Assert.Equal(PlacementStates.IdleGround, play.Find(dragon).State);

        play.Drag("StoneBook", onto: $"{dragon}/HandsTrigger");
        play.RunUntil(() => !play.Find(dragon).Get<CharacterBase>()!.IsDecided<StonedDecisionType>(), 6);
        play.Run(0.5f);
        play.Tap("DragonGong");
        play.Run(1);
        Assert.Equal(ColorDragonBehaviourModel.AutoFly, play.Find(dragon).State);
    }

    private static void Give(Playtest play, string book)
    {
        // The book is dropped on the body trigger, and the check that follows makes a failed
        // hand-over show here and not in a later wait.
        play.Drag(book, onto: play.Find(Reader).Get<CharacterScelet>()!.m_BodyTrigger!.Node);
        Assert.True(play.Find(book).IsInside(Reader));
    }

    /// <summary>
    /// Null while no spell lies on the reader.
    /// </summary>
    private static MaterializerBase? Spell(Playtest play) =>
        play.Find(Reader).Get<CharacterMaterializer>()!.GetCurientMaterializer();

    private static int BodiesOn(Playtest play) =>
        play.Find(Reader).GetAllBelow<PhysicsBody>().Count(body => body.IsEnabled());

    private static List<Material?> Materials(Playtest play)
    {
        var materials = new List<Material?>();
        AdvancedBehaviour_Old.StaticRunChildsObjectScope<Drawable>(
            play.Find(Reader),
            view =>
            {
                // Nodes with Putos or a particle emitter are left out, so that these do not count
                // towards the look of the figure.
                if (!view.Node.Has<Putos>() && !view.Node.Has<ParticleEmitter>())
                {
                    materials.Add(view.Material);
                }
            }
        );
        return materials;
    }

    /// <summary>
    /// Each material must carry the look and have its factor at exactly 1, so a change half done
    /// does not count. A drawable without a material makes the answer false.
    /// </summary>
    private static bool IsAll(Playtest play, Look look) =>
        Materials(play)
            .TrueForAll(material =>
                material?.Look.HasFlag(look) == true && material.GetNumber(MaterialKeys.Factor) == 1
            );
}
