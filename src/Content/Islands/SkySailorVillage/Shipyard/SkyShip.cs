using Marrowvale.Content.Bathing;
using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The root of a flying ship. It has no picture but its floor buttons, and is touched through its parts.</summary>
internal sealed class SkyShip : Toy
{
    /// <summary>In views a second.</summary>
    private const float Speed = 6;

    /// <summary>Too wide for any shelf or basket.</summary>
    private const float Width = 6;

    /// <summary>So big a thing is pulled slowly, and must turn at half the usual pull.</summary>
    private const float TurnsAt = 0.3f;

    public SkyShip(ArtPart art)
        : base(art, typeof(ConstructableShipBehaviourModel))
    {
        (Object.m_OnlySelfTracking, Object.m_MoveSpeed, Bottom.m_Width) = (true, Speed, Width);
        this.Sounds(PickSounds.Wood, DropSounds.Wood).Body(PhysicsBodyType.Snapper, "Keel");
        this["BodySlot"].AddSlot<ShipCompositorBodySnapperHolder>("BodyPlug");
        Add<ShipCompositionRootSnapper>();
        Add<ShipCompositionRootingCore>(core =>
            (core.BackRoot, core.FrontRoot) = (this["BackRoot"], this["FrontRoot"])
        );
        Add<ConstructableShipFlipDragger>(flip =>
        {
            (flip.m_Model, flip.m_Invert, flip.m_Flip) = (this["Model"], true, true);
            flip.m_DirrectionChangeThreshold = TurnsAt;
        });
        Add<ConstructableShipAudio>(engine => engine.m_Sound = VikingSounds.ShipWings1);
        Add<ConstructableShipElevator>(lift => lift.m_Model = (ConstructableShipBehaviourModel)Behaviour);
        Add<ShipCompositorBoardAnimator>(board =>
            board.m_Animation = Root.CanPlay(
                new MotionClip(ShipClips.Run, 3.4f).Looping().Bob("Float", 0.09).Sway("Float", 1.5).Lagging(0.2),
                new MotionClip(ShipClips.Idle, 1).Looping()
            )
        );
        AddButtons(Part("Buttons"));
        Patches.MakeWashable(
            this,
            role =>
            {
                // For everything but soap and sponge, the hull's own bodies stand for the ship.
                if (role == PhysicsBodyType.BubblesTarget)
                {
                    AddBodies(role, "Whole");
                }
            }
        );
    }

    /// <summary>It needs no body of its own to be touched.</summary>
    public override Node Finish()
    {
        Get<Snapper>().m_ParameterObject = new DataSnapper();
        var rocking = this["Model"].CanPlay(new MotionClip("Rock", 1.9f).Wobble("", 6));
        Add<ShiverOnTouch>(touch => touch.Shiver = rocking);
        return Root;
    }

    private static void AddButtons(Thing buttons)
    {
        var appear = new MotionClip("Appear", 0.3f).Scale("Face1", 0, 1.1, 1).Scale("Face2", 0, 1.1, 1);
        var (player, first, second) = (buttons.TwoWay(appear), Button("Block1"), Button("Block2"));
        buttons.Add<ShipCompositionButtonControl>(control =>
        {
            (control.m_Animation, control.m_Block1Button, control.m_Block2Button) = (player, first, second);
            (control.m_Up, control.m_Down, control.m_Block2) = (buttons["Up"], buttons["Down"], second.Node);
        });

        ShipCompositorFloorButton Button(string name) =>
            buttons.Part(name).Touchable().Add<ShipCompositorFloorButton>(button => button.m_UseScaling = true);
    }
}
