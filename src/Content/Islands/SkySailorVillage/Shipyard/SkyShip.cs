using Marrowvale.Content.Bathing;
using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The root of a flying ship. It has no picture but its floor buttons, and is touched through its parts.</summary>
internal sealed class SkyShip : Toy
{
    /// <summary>In views a second.</summary>
    private const float Speed = 6;

    /// <summary>The ship is too wide for any shelf or basket.</summary>
    private const float Width = 6;

    /// <summary>The ship is so big that it is pulled slowly, and must turn at half the usual pull.</summary>
    private const float TurnsAt = 0.3f;

    public SkyShip(ArtPart art)
        : base(art, typeof(ConstructableShipBehaviourModel))
    {
        Object.m_OnlySelfTracking = true;
        Object.m_MoveSpeed = Speed;
        Bottom.m_Width = Width;
        this.Sounds(PickSounds.Wood, DropSounds.Wood).Body(PhysicsBodyType.Snapper, "Keel");
        this["BodySlot"].AddSlot<ShipCompositorBodySnapperHolder>("BodyPlug");
        Add<ShipCompositionRootSnapper>();
        Add(() => new ShipCompositionRootingCore { BackRoot = this["BackRoot"], FrontRoot = this["FrontRoot"] });
        Add(() =>
            new ConstructableShipFlipDragger
            {
                m_Model = this["Model"],
                m_Invert = true,
                m_Flip = true,
                m_DirrectionChangeThreshold = TurnsAt,
            }
        );
        Add(() => new ConstructableShipAudio { m_Sound = VikingSounds.ShipWings1 });
        Add(() => new ConstructableShipElevator { m_Model = (ConstructableShipBehaviourModel)Behaviour });
        Add(() =>
            new ShipCompositorBoardAnimator
            {
                m_Animation = Root.CanPlay(
                    new MotionClip(ShipClips.Run, 3.4f).Looping().Bob("Float", 0.09).Sway("Float", 1.5).Lagging(0.2),
                    new MotionClip(ShipClips.Idle, 1).Looping()
                ),
            }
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

    /// <summary>The ship is touched through its parts, and needs no body of its own for that.</summary>
    public override Node Finish()
    {
        Get<Snapper>().m_ParameterObject = new DataSnapper();
        var rocking = this["Model"].CanPlay(new MotionClip("Rock", 1.9f).Wobble("", 6));
        Add(() => new ShiverOnTouch { Shiver = rocking });
        return Root;
    }

    private static void AddButtons(Thing buttons)
    {
        var appear = new MotionClip("Appear", 0.3f).Scale("Face1", 0, 1.1, 1).Scale("Face2", 0, 1.1, 1);
        var player = buttons.TwoWay(appear);
        var first = Button("Block1");
        var second = Button("Block2");
        buttons.Add(() =>
            new ShipCompositionButtonControl
            {
                m_Animation = player,
                m_Block1Button = first,
                m_Block2Button = second,
                m_Up = buttons["Up"],
                m_Down = buttons["Down"],
                m_Block2 = second.Node,
            }
        );

        ShipCompositorFloorButton Button(string name) =>
            buttons.Part(name).Touchable().Add(() => new ShipCompositorFloorButton { m_UseScaling = true });
    }
}
