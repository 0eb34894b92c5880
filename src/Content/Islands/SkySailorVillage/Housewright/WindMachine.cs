using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The tower whose mast lifts the wind machine into the open sky, and its station.</summary>
internal static class WindMachine
{
    private const float Zoom = 4.8f;
    private const float Rise = 8.8f;
    private const float SmallReach = 0.8f;

    /// <summary>How far the big wheel reaches, and how much further the things on its rim do.</summary>
    private const float WheelReach = 1.5f;
    private const float HangerReach = 0.7f;

    private const float ArmWidth = 0.3f;

    /// <summary>The share of the mast that shows when it is down.</summary>
    private const float MastDown = 1 / 45f;

    public static void AddTo(Floor wing)
    {
        var machine = wing.Prop(WindParts.Sheet[nameof(WindMachine)], at: "WindSpot").WithSlots();
        var lift = machine.TwoWay(
            new MotionClip("Lower", 2).MoveY("Lift", Rise, 0).ScaleY("Pole", 1, MastDown).Turn("Cog", 0, 720)
        );
        lift.m_MentDirection = true;
        var composition = machine.Add(() => new WindComposition { m_Animation = lift });

        // The machine's own parts can be touched only while it is up, so its spot takes the touches.
        var turning = new MotionClip("Turn", 0.9f).Turn("Cog", 0, 360).Wobble("Tower", 2).Wobble("Lift", 4);
        wing["WindSpot"].AnswersAt(new(0, 1), machine.Root.CanPlay(turning), VikingSounds.WoodSpin);
        Vec2[] tower = [new(-1.06f, -0.06f), new(1.06f, -0.06f), new(0.76f, 2), new(-0.76f, 2)];
        Bodies.Polygon(wing["WindSpot"], tower, PhysicsBodyType.Click, wing["WindSpot"]);
        AnswerFor("LeftSocket", SmallReach);
        AnswerFor("TopSocket", WheelReach, HangerReach);
        AnswerFor("RightSocket", SmallReach);
        Bodies.Capsule(
            wing["WindSpot"],
            InSpot("LeftSocket", 0),
            InSpot("RightSocket", 0),
            ArmWidth,
            PhysicsBodyType.Click,
            wing["WindSpot"]
        );

        var station = new Station<WindCompositor>(wing.Island, WindCompositor.GuiKey, Zoom);
        station.Compositor.m_CompositionDestination = machine["Lift"];
        var row = station.AddTab(
            WindParts.Sheet["WindWhirler"],
            () => new WindViewButton { m_Type = WindViewType.Stick }
        );
        foreach (var name in WindParts.Names)
        {
            row.Offer(name, WindParts.Sheet[name]);
        }

        var button = wing.Prop(Station.Drawing["ComposeButton"], at: "WindButtonSpot", name: "WindButton");
        station.AddButton<WindCompositorButton>(button, composition, wing["WindCameraPoint"]);

        Plug("WindWhirler", "LeftSocket");
        Plug("WindWheel", "TopSocket").Holding("WindGondola", "Socket1").Holding("WindLampion", "Socket3");

        Vec2 InSpot(string name, float above) => wing["WindSpot"].ToLocal(machine[name].ToWorld(Vec3.Up * above)).XY;

        void AnswerFor(string name, float reach, float further = 0)
        {
            var spot = wing["WindSpot"];
            var socket = machine[name].Get<SnapperHolder>()!;
            var body = Bodies.Circle(spot, InSpot(name, reach), reach + further, PhysicsBodyType.Click, spot);

            // The sky above an empty socket is no part of the tower.
            body.Node.EachFrame(() => body.EnableBy(socket.GetAnySnappedSnapper() is not null, "Plugged"));
        }

        Placement Plug(string part, string socket) => wing.Island.FirstState.Add(part, machine[socket], wing).Held();
    }
}
