/*
 * Builds the pedestal for a snowman and the station where its parts are chosen. AddTo makes the
 * lift, the holder and the dome, ties them into one SnowmanComposition and hands that to
 * AddStation, which fills a tab for each SnowmanViewType and wires the button. Bodies after the
 * first get a timer, and these are gathered in one SS_TimerController. A finished snowman, made of
 * the first part of each type, is put in the yard as well.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Harbour;
using Marrowvale.Game.Kits;
using Tumbo.Helpers.Timers;

namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The pedestal on which snowmen are built, and its station, whose last bodies wait for their day.</summary>
internal static class SnowmanStation
{
    private const float Zoom = 4;
    private const float Rise = 1.6f;
    /// <summary>
    /// Has to match the height of the drawn column. Raised, the column is scaled by 1 + 1.6 / 0.44,
    /// about 4.64, which makes it 2.04 tall: its own 0.44 plus the 1.6 of the lift. With a wrong
    /// height the column would end above or below the lift.
    /// </summary>
    private const float ColumnHeight = 0.44f;

    public static void AddTo(Floor yard)
    {
        var pedestal = yard.Prop("Pedestal");
        // The clip starts raised and ends at rest, so its end is the lift as drawn.
        var lift = pedestal.TwoWay(
            new MotionClip("Lower", 1.8f).MoveY("Lift", Rise, 0).ScaleY("Column", 1 + Rise / ColumnHeight, 1)
        );
        lift.m_MentDirection = true;

        var berth = pedestal.Part("Berth");
        var stand = berth.AddHolder(
            () => new SnowmanConstructorSH { m_Source = Toys.Template(SnowmanParts.Snowman) },
            new() { m_SnapTags = [XmasJacuzziHub.SnowmanTag], m_SnapSound = DropSounds.Hay },
            Spots.MakeRoom(berth, [berth["Spot"]], 0.6f)
        );
        // One clip on the root serves both the base and the shield, so a touch on either shakes
        // the whole pedestal.
        var jolt = pedestal.Root.CanPlay(new MotionClip("Jolt", 0.7f).Squash("", 1, 0.92, 1.04, 0.98, 1));
        Shakes(pedestal.Part("Base"), PickSounds.Ice);
        Shakes(pedestal.Part("Dome").Part("Shield"), PickSounds.Glass);
        var dome = pedestal["Dome"]
            .Add(() => new SnowmanDome { m_DomeGraphics = pedestal["Glass"], m_DomePhysics = pedestal["Shield"] });
        // The holder and the composition point at each other. The holder is made first, and gets
        // its composition once that exists; AddStation below needs it to be set.
        stand.m_Composition = pedestal.Add(() =>
            new SnowmanComposition
            {
                m_Animation = lift,
                m_Holder = stand,
                m_Dome = dome,
            }
        );
        AddStation(yard, stand.m_Composition);

        var snowman = yard.Put(SnowmanParts.Snowman, at: "SnowmanSpot");
        // The slot is named after the enum value, so SnowmanClassicBody goes to BodySlot. A new
        // type needs a slot of that name in the frame's art.
        foreach (var type in Enum.GetValues<SnowmanViewType>())
        {
            snowman.Holding(SnowmanParts.NamesOf(type)[0], $"{type}Slot");
        }

        void Shakes(Thing part, SoundType sound) =>
            part.SoundsOnTouch(sound).With(it => it.Add(() => new ShiverOnTouch { Shiver = jolt }));
    }

    private static void AddStation(Floor yard, SnowmanComposition composition)
    {
        var station = new Station<SnowmanCompositor>(yard.Island, SnowmanCompositor.GuiKey, Zoom);
        // Lift is the node that the pedestal's clip moves, not the pedestal's root.
        station.Compositor.m_CompositionDestination = composition.Node["Lift"];
        var calendar = station.Root.Add<SS_TimerController>();
        foreach (var type in Enum.GetValues<SnowmanViewType>())
        {
            var names = SnowmanParts.NamesOf(type);
            var row = station.AddTab<SnowmanViewButton, SnowmanCompositorViewBase>(
                SnowmanParts.Sheet[names[0]],
                () => new() { m_Type = type }
            );
            foreach (var name in names)
            {
                var picture = row.Offer(
                    name,
                    SnowmanParts.Sheet[name],
                    () => new SnowmanCompositorTemplateEntity { m_Template = Toys.Template(name) }
                );
                // The first body goes without a timer, so there is one that does not wait; Round,
                // Berry, Ice and Bear each get one.
                if (type == SnowmanViewType.Body && name != names[0])
                {
                    // AddTimer puts the timer on the parent of the node it is given, so the
                    // picture needs two levels above it.
                    calendar.timers.Add(AddTimer(picture.Root.Parent!));
                }
            }
        }

        var button = yard.Prop(Station.Drawing["ComposeButton"], at: "SnowmanButtonSpot", name: "SnowmanButton");
        station.AddButton<SnowmanCompositorButton>(button, composition, yard["SnowmanCameraPoint"]);
    }

    /// <param name="middle">The middle of an entry's picture.</param>
    private static EventTimer AddTimer(Node middle) =>
        middle.Parent!.Add<EventTimer>(timer =>
        {
            // The lock sits 0.2 above the middle and the plate 0.6 below it, both 0.2 nearer the
            // viewer so that the picture does not cover them.
            timer._imgLock = SnowmanParts.Sheet["Lock"].Show(middle);
            timer._objTimerBg = SnowmanParts.Sheet["TimerPlate"].Show(middle);
            timer._imgLock.LocalPosition = new(0, 0.2f, -0.2f);
            var digits = new Node("Digits", middle);
            timer._objTimerBg.LocalPosition = digits.LocalPosition = new(0, -0.6f, -0.2f);
            timer._txtTimerLHS = Text("Hours", -0.3f);
            timer._txtTimerMID = Text("Colon", 0);
            timer._txtTimerRHS = Text("Minutes", 0.3f);
            // Hiding the plate does not hide the digits, which hang on a node of their own. They
            // start as empty text, so they show nothing yet.
            timer._objTimerBg.SetActive(false);

            WorldText Text(string name, float x)
            {
                var text = digits.AddText(name, "", 0.38f, Rgba.White);
                text.Node.LocalPosition += Vec3.Right * x;
                return text;
            }
        });
}
