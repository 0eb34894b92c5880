namespace Marrowvale.Game.Tests.Characters;

public class SeatRuleTests
{
    private static Sandbox WithElves() =>
        new(_ =>
            Sandbox.AddToy<CharacterBehaviourModel>(
                "Elf",
                elf =>
                {
                    elf.Add<CharacterBase>().SetParameters(new DataCharacterBase());
                    elf.Add<CharacterSnapper>();
                    elf.Add(() => new CharacterScelet { m_Skirt = new Node("Skirt", elf) });
                    elf.Add(() => new FlipObjectDragger { m_Model = new Node("Model", elf) });
                }
            )
        );

    private static T Seat<T>(string id, Action<T>? setUp = null)
        where T : SnapperHolderAnimation, new()
    {
        var prop = Sandbox.AddProp(id, Sandbox.Things);
        return prop.Add<T>(seat =>
        {
            seat.m_SnapTransforms = [new Node("Spot", prop)];
            seat.SetParameters(new DataSnapperHolderAnimation { m_SnapNames = ["Elf"] });
            setUp?.Invoke(seat);
        });
    }

    [Fact]
    public void A_lesser_seat_is_only_offered_once_the_better_one_is_taken()
    {
        using var island = WithElves();
        var best = Seat<SnapperHolderAnimation>("Best%1");
        var lesser = Seat<SnapperHolderAnimationNonPriority>("Lesser%1", seat => seat.m_PrioritySnappers = [best]);
        var first = island.Put("Elf%1", Vec3.Zero).Get<Snapper>()!;
        var second = island.Put("Elf%2", Vec3.Zero).Get<Snapper>()!;
        Assert.False(lesser.CanSnap(second));
        best.FastSnap(first);
        Assert.True(lesser.CanSnap(second));
    }

    [Fact]
    public void A_seat_turns_its_guest_at_once_and_hides_the_skirt_on_arrival()
    {
        using var island = WithElves();
        var seat = Seat<SnapperHolderAnimationDirectional>(
            "Tub%1",
            it =>
            {
                it.m_Direction = HorseSnapDirection.Right;
                it.m_SkirtHide = true;
            }
        );
        var elf = island.Put("Elf%1", new Vec3(1, 1));
        seat.Snap(elf.Get<Snapper>()!);
        Assert.Equal((-1, true), (elf["Model"].LocalScale.X, elf["Skirt"].IsActive));
        island.Run(0.6f);
        Assert.False(elf["Skirt"].IsActive);
        seat.ReleaseForced();
        Assert.True(elf["Skirt"].IsActive);
    }

    [Fact]
    public void The_tray_stills_a_creatures_clips_and_flies_and_lets_them_go_again()
    {
        using var island = WithElves();
        var elf = island.Put("Elf%1", Vec3.Zero);
        var wings = elf.Plays(new MotionClip("Flap", 1).Looping());
        var flies = new Node("Flies", elf).Add(() => new RandomZigZagFlyHub { m_InitialyAlpha1 = true });
        elf.Add<AnimationBasedSelectificator>();
        island.Run(0.1f);

        foreach (
            var (state, alive) in ((string, bool)[])
                [(PlacementStates.Selector, false), (PlacementStates.IdleGround, true)]
        )
        {
            elf.Get<BehaviourModelBase>()!.CreatePlacementModel(state);
            elf.SetParent(Sandbox.Things);
            island.Run(0.6f);
            Assert.Equal((alive, alive), (wings.IsAnyPlaying, flies.IsEnabled()));
        }
    }
}
