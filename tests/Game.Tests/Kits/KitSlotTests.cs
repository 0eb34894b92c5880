/*
 * Checks how snapping a part into a ship's slot affects rival slots, extra nodes and the part's
 * own layers. Slot and Part build the pieces, and the test snaps two parts in turn, letting time
 * run between assertions. The order matters, since the second snap is judged by what it undoes of
 * the first.
 */
using Marrowvale.Game.Kits;

namespace Marrowvale.Game.Tests.Kits;

public sealed class KitSlotTests
{
    [Fact]
    public void A_slot_empties_its_rivals_shows_its_extras_and_gathers_a_parts_layers()
    {
        using var island = new Sandbox(_ => { });
        var station = new Node("Station").Add(() => new Compositor { Enabled = false });
        var ship = new Node("Ship");
        ship.Add<ObjectBase>();
        ship.Add(() => new ShipCompositorRooting { BackRoot = new("Behind", ship), FrontRoot = new("Before", ship) });
        var mast = Slot(ship);
        var funnel = Slot(ship);
        var rigging = new Node("Rigging", ship);
        (mast.m_ShowOnSnap, funnel.m_ConcurentSnapperHolders) = ([rigging], [mast]);
        // The extras are hidden by this step, not by the assignment, because the slot starts out
        // empty.
        island.Step();
        Assert.False(rigging.IsActive);

        var sail = Part(station);
        // Fetched before snapping, as the layer then leaves the sail for the ship's Behind node.
        var back = sail.Node["Back"];
        var own = Slot(sail.Node);
        // This slot sits on the sail itself, and a part must not be snapped into its own slot.
        Assert.False(own.CanSnapNoNeighbouringCheck(sail));
        mast.Snap(sail);
        island.Run(1);
        Assert.Equal((true, "Behind"), (rigging.IsActive, back.Parent!.Name));

        // The funnel names the mast as a rival, so filling it empties the mast at once: the
        // rigging hides and the layer returns to the sail.
        funnel.Snap(Part(station));
        Assert.Equal((false, sail.Node), (rigging.IsActive, back.Parent));
        island.Run(1.5f);
        // The ousted sail is destroyed only after some time, hence the longer run before this
        // check.
        Assert.True(sail == null);
    }

    private static CompositorSnapperHolder Slot(Node on) =>
        new Node("Slot", on).Add<CompositorSnapperHolder>(slot =>
        {
            // The slot offers itself as the snap point, and the name must match the Plug child
            // that Part creates.
            slot.m_SnapTransforms = [slot.Node];
            slot.m_SnapTransformName = "Plug";
        });

    private static ShipCompositorSnapper Part(Compositor station)
    {
        var part = new Node("Part");
        _ = (new Node("Plug", part), new Node("Back", part));
        part.Add<ObjectBase>();
        part.Add<CompositorObjectBehaviourModel>().SetCompositor(station);
        return part.Add<ShipCompositorSnapper>();
    }
}
