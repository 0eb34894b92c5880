namespace Marrowvale.Game.Tests.Characters;

public class DecisionTests
{
    [Theory]
    [InlineData("", "Idle", "Dragging")]
    [InlineData("Snapped Chained Eat", "Idle", "Dragging")]
    [InlineData("Stoned BowSpear", "Hold", "Hold")]
    [InlineData("BowSpear SnakeFlute", "BowLeft", "BowLeft")]
    [InlineData("Instrument SnakeFlute", "Idle", "Idle")]
    [InlineData("SnakeFlute Fakir", "SingDuda", "SingDuda")]
    [InlineData("Fakir JugglingBalls WalkingStilts", "FakyroLazda", "JugglingBalls")]
    [InlineData("WalkingStilts ToyShaker", "Kojukai", "Kojukai")]
    [InlineData("ToyShaker BothHands", "PlayTambourine", "PlayTambourine")]
    [InlineData("BothHands", "Hold", "Hold")]
    public void The_first_flag_that_is_on_decides_the_pose(string flags, string idle, string drag)
    {
        using var world = new TestWorld();
        var decisions = new Node().Add<CharacterBehaviourDecision>();
        foreach (var flag in flags.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            ((BoolDecisionType)decisions.Get(flag + "DecisionType")!).SetOn(true);
        }

        var central = decisions.Get<CentralBehaviourDecisionTypeBase>()!;
        Assert.Equal((idle, drag), (central.GetAnimationForIdle(), central.GetAnimationForDrag()));
        decisions.ResetState();
        Assert.Equal("Dragging", central.GetAnimationForDrag());
    }

    [Fact]
    public void Only_the_magic_size_is_saved_and_strange_entries_are_skipped()
    {
        using var world = new TestWorld();
        var decisions = new Node().Add<CharacterBehaviourDecision>();
        decisions.ApplyState(
            new ListMicroSaveData { Type = ["Unknown", "MagicSizeDecisionType", "Short"], Data = ["x", "-7"] }
        );
        Assert.Equal(
            """{"Type":["MagicSizeDecisionType"],"Data":["-1"]}""",
            RecordJson.Write((ListMicroSaveData)decisions.GetState()!)
        );
        Assert.Null(new Node().Add<PrimitiveCharacterBehaviourDecision>().GetState());
    }

    [Fact]
    public void A_pose_asked_for_while_hidden_is_taken_up_afterwards_and_a_drag_lays_over_it()
    {
        using var world = new TestWorld();
        var graph = new StateGraph()
            .Layer("Idle")
            .Layer("Base", 0)
            .State("None")
            .While("Chair", new MotionClip("Sit", 1));
        graph.Layer("Legs").Layer("Dragging", 0).Layer("RightArm", 0).Layer("LeftArm", 0);
        var node = new Node();
        var player = node.Follows(graph);
        var animator = node.Add(() => new CharacterAnimator { m_Animator = player });
        node.SetActive(false);
        animator.SetMainAnimation("Chair");
        node.SetActive(true);
        world.Run(0.3f);
        Assert.Equal(("Sit", 1), (player.Current(1).Name, player.GetLayerWeight(1)));

        animator.SetMainAnimation("Dragging");
        animator.AddSecondAnimation("LeftArm", 0.5f);
        world.Run(0.3f);
        Assert.False(player.GetBool("Chair"));
        Assert.Equal([1, 1, 0, 0.5f], ((int[])[1, 3, 4, 5]).Select(player.GetLayerWeight));
    }
}
