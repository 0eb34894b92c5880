/*
 * Lays out the whole summit floor, with Furnish as the way in. It prepares the drawn scenery, lets
 * the playground, the hiding places and the loom add themselves through extension methods, and
 * then sees to the gold, the perch, the nest and the loose toys. Art sheets for the summit are
 * found through Sheet, which the toys use as well.
 */
using Marrowvale.Content.Islands.Harbour;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The playground above the clouds, from the swing past the weaver's chalet to the Dragon's gold.</summary>
internal static class SummitWing
{
    public static ArtSheet Drawing => Sheet("Summit");

    public static ArtSheet Props => Sheet("Props");

    /// <summary>
    /// Names are relative to the summit: "Toys" becomes "Summit/Toys".
    /// </summary>
    public static ArtSheet Sheet(string name) => MountainIsland.Sheet($"Summit/{name}");

    public static void Furnish(Floor wing)
    {
        wing.SetMoving(wing.Art.Descendants());
        wing["Smoke"].Steam().Stream(2.5).Full();

        wing.AddPlayground();
        wing.AddHidingPlaces();
        wing.AddLoom();
        AddGoldSand(wing);
        AddRoosts(wing);
        LayOutToys(wing);
    }

    private static void AddGoldSand(Floor wing)
    {
        // What falls on the gold is redirected to this node instead of the floor's common one. It
        // therefore repeats the key of the hub on wing.Things, which must already exist, and
        // carries the marker for the Dragon's sleep.
        var bed = new Node("InGoldSand", wing.Things);
        bed.Add(() => new PositionHub { m_Key = wing.Things.Get<PositionHub>()!.m_Key });
        bed.Add<DragonSleepMarker>();

        var sand = wing["GoldSand"].GetBelow<SandLayer>()!;
        sand.m_DropSound = MountainSounds.Floor2.CoinSplash1;
        sand.m_DropParticle = ParticleType.MNT_Gold_Hit_Width;
        sand.Get<GravityParentRedirect>()!.m_RedirectTransform = bed;
        wing["Glitter"].Sparkles().Stream(4).Within(3, 0.3).Coloured(Hues.Cream);
    }

    private static void AddRoosts(Floor wing)
    {
        const float GriffinRoom = 0.9f;
        var perch = wing.Prop(Props["Perch"], at: "PerchSpot");
        // Only the parrot fits, by name. The name is taken from its factory method, so the two
        // cannot drift apart.
        perch.AddHolder<PrimitiveAnimationSnapperHolder>(
            data: new() { m_SnapNames = [Toys.NameOf(SummitFolk.Parrot)], m_SnapSound = DropSounds.Wood }
        );
        // The perch's holder is added before this, as the parrot starts out held by it.
        wing.Put(SummitFolk.Parrot, at: perch.Jolts(PickSounds.Wood)["Spot"]).Held();

        var nest = wing.Prop(Props["GriffinNest"], at: "NestSpot");
        // Takes creatures by tag, so the eagle may nest here as well as the griffin. There is one
        // spot, so one beast at a time.
        var roost = nest.AddHolder(
            () => new HorseBedSHA { m_UnsnapRiderCharacter = true, m_Emotion = ExpressionType.Pleasure },
            new DataSnapperHolderAnimation { m_StateName = [WingedBeasts.Lay], m_SnapTags = [WingedBeasts.Tag] },
            Spots.MakeRoom(nest, [nest["Spot"]], GriffinRoom)
        );
        nest.SnapsWith(DropSounds.Hay).Jolts(PickSounds.Hay);

        // People may sleep in the nest while the griffin is out.
        var bunk = nest.Part("Bunk").AddBed<SnapperHolderAnimation>(Poses.Lay);
        // Each holder names the other, which can only be done once both exist. With one link
        // missing, one side would not know that the nest is taken.
        roost.m_ConcurentSnapperHolders = [bunk];
        bunk.m_ConcurentSnapperHolders = [roost];
        wing.Put(WingedBeasts.Griffin, at: nest["Spot"]).Held();
    }

    /// <summary>
    /// Toys are passed as factory methods, so the two snowballs are two separate toys. The salmon
    /// starts inside the basket, on its "Spot", and needs no mark of its own.
    /// </summary>
    private static void LayOutToys(Floor wing)
    {
        wing.Put(People.Redhead, at: wing.Mark(13.7f, -4.4f));
        wing.Put(Nursery.Ball, at: wing.Mark(3.4f, -4.4f));
        wing.Put(Nursery.RubberDuck, at: wing.Mark(34.6f, -3.8f));
        wing.Put(Nursery.ToyBoat, at: wing.Mark(27.6f, -4.5f));
        wing.Put(Food.Corn, at: wing.Mark(43.75f, 0.3f));
        wing.Put(Household.Basket, at: wing.Mark(57.4f, -4.5f)).Holding(Food.Salmon, "Spot");
        wing.Put(WinterToys.Snowball, at: wing.Mark(53.2f, -4.2f));
        wing.Put(WinterToys.Snowball, at: wing.Mark(54.1f, -4.5f));
        wing.Put(WinterToys.Sledge, at: wing.Mark(45.8f, -4.6f));
        wing.Put(Handhelds.Pinwheel, at: wing.Mark(20.6f, -4.6f));
        wing.Put(Handhelds.HeartBalloon, at: wing.Mark(8.3f, -2.7f));
        wing.Put(Food.Sausage, at: wing.Mark(68.6f, -4.6f));
    }
}
