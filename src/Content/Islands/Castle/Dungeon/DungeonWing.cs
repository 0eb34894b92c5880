/*
 * Builds one floor of the castle: AddTo creates it from its drawing, sets the scenery moving, then
 * furnishes it area by area and returns it. Props come from the "Dungeon/Props" sheet and stand at
 * spots named in the floor's drawing, so a new prop needs its spot there too. Where a toy starts
 * in a holder, the holder is made first, and the toy is then Put at its spot and marked Held. The
 * vault and the key's rock are built by the extension methods of Vaults.
 */
using Marrowvale.Content.Magic;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The left of the castle's lowest floor: the cellar with the lift, the cell, the wizard's corner and the grove.</summary>
internal static class DungeonWing
{
    public static ArtSheet Props => Oakhollow.Sheet("Dungeon/Props");

    public static Floor AddTo(Island island)
    {
        var floor = island.AddFloor(Oakhollow.Sheet("Dungeon/Dungeon"));
        Enliven(floor);
        AddCellar(floor);
        AddCell(floor);
        AddStains(floor);
        AddWizardsCorner(floor);
        AddGrove(floor);
        return floor;
    }

    /// <summary>
    /// It runs before any prop is added, so the search for halos covers only what the floor itself
    /// has brought along.
    /// </summary>
    private static void Enliven(Floor floor)
    {
        floor.SetMoving(floor.Art.Descendants());

        Array.ForEach(floor.All("Halo"), halo => halo.Flickers());
        floor["Fireflies"].Sparkles().Within(3, 0.8).Stream(4).Living((1.5, 2.5)).Coloured(Hues.Lemon);
    }

    private static void AddCellar(Floor floor)
    {
        floor.Elevator("Lift", CastleSounds.ElevatorLoop, CastleSounds.ElevatorStop);
        Thing
            .Over(floor, floor.Art["Lift"])
            .Answers(new MotionClip("Flap", 0.7f).Wobble("Canopy", 3), CastleSounds.ElevatorStart)
            .Add<StandardStaticByPassBehaviourModel>();
        floor.GhostBarrel(at: "BarrelSpot");

        // Once the teddy is rescued, the web catches nothing more on this visit.
        var web = floor.Prop(Props["Cobweb"], at: "WebSpot");
        // The web's list of names holds just the teddy, and nameof keeps it in step if the recipe
        // method is renamed.
        web.AddHolder(
            () => new OneTimeSnapperHolder { m_SnapTransformName = BottomSnapperHolder.BottomMark },
            new() { m_SnapNames = [nameof(Nursery.Teddy)] }
        );
        floor.Put(Nursery.Teddy, at: web["Spot"]).Held();
    }

    private static void AddCell(Floor floor)
    {
        // No key is Put in this cell. The rock has the key's template in its list of objects to
        // create, and the vault's lock takes that same toy by name.
        floor.Vault(at: "VaultSpot");
        floor.KeyRock(at: "RockSpot");
        floor.BatWall(at: "BatWallSpot");
        floor.Spider(at: "CellAnchor", DungeonToys.Sheet);

        // The bunk ends up with two holders: its own seat, where the sailor starts, and the
        // Blanket part, which takes things up to 0.9 wide. Each has its own snapping sound.
        var bunk = floor
            .Prop(Props["Bunk"], at: "BunkSpot")
            .Seats(
                CharacterAnimations.Chair,
                () => new SnapperHolderAnimation { m_LooseLegWeight = true, m_AcceptGinats = false }
            )
            .SnapsWith(CastleSounds.Floor1.MattressSnap)
            .Jolts(PickSounds.Chain);
        bunk.Part("Blanket").HoldsAnything(widest: 0.9f).SnapsWith(DropSounds.Clothes);
        floor.Put(People.Sailor, at: bunk["Spot"]).Held().WithHat(Hats.PiratesHat);
    }

    private static void AddStains(Floor floor)
    {
        // The pail accepts both cleaning tools, but only the mop is put into it at the start.
        var pail = floor.Prop(Props["Pail"], at: "PailSpot").Holds(DungeonToys.Mop, DungeonToys.ScrubbingBrush);
        pail.SnapsWith(CastleSounds.WaterSplash, ParticleType.FRS_WaterSplashForSnap).Jolts(CastleSounds.WaterSplash);
        floor.Put(DungeonToys.Mop, at: pail["Spot"]).Held();

        // DirtPositions gets the stain's template and the floor's places, while one stain is put
        // separately at Place1, so the floor has dirt from the start.
        floor
            .Prop("Stains")
            .Add(() =>
                new DirtPositions
                {
                    m_PossibleObjectsToCreate = [Toys.Template(DungeonToys.Stain)],
                    m_Positions = floor.All("Place"),
                    m_InitialScale = 1,
                }
            );
        floor.Put(DungeonToys.Stain, at: "Place1").Held();
    }

    private static void AddWizardsCorner(Floor floor)
    {
        floor.BrewingGlass(at: "GlassSpot");
        floor.UndoTap(at: "TapSpot");
        AddJar(floor, "BerryJar", Ingredients.Berries());
        AddJar(floor, "CharmJar", Ingredients.Charms());
        AddJar(floor, "OrbJar", Ingredients.Orbs());
        floor.Put(People.Witch, at: "WitchSpot");

        var sleeper = floor.Prop(Props["Sleeper"], at: "SleeperSpot").SoundsOnTouch(CastleSounds.Floor1.BatBlink);
        // The breathing loops on the Body, swelling it by 6 percent and back, while the swing on
        // touch plays on the root. The two motions therefore drive different nodes.
        sleeper["Body"].Loops(Liveliness.Every(3).Squash("", 1, 1.06, 1));
        sleeper.Add(() =>
            new ShiverOnTouch { Shiver = sleeper.Root.CanPlay(new MotionClip("Swing", 1.6f).Wobble("", 28)) }
        );
    }

    /// <summary>
    /// One name serves twice: "BerryJar" picks the drawing and also gives the spot "BerryJarSpot".
    /// The ingredients are turned into templates through their recipe names, so each name must be
    /// one that Toys.Template can find.
    /// </summary>
    private static void AddJar(Floor floor, string name, IEnumerable<ToyRecipe> ingredients) =>
        floor
            .Prop(Props[name], at: $"{name}Spot")
            .Touchable()
            .With(it =>
                it.Add(() =>
                    new ObjectInstanceCreator
                    {
                        m_PossibleObjectsToCreate = [.. ingredients.Select(recipe => Toys.Template(recipe.Name))],
                    }
                )
            );

    private static void AddGrove(Floor floor)
    {
        var bed = floor.Prop(Props["TreeBed"], at: "TreeBedSpot");
        // The bed takes only the magic tree, by name, and its single spot is passed through
        // MakeRoom before the tree is put there.
        bed.AddHolder<BottomSnapperHolder>(
            data: new() { m_SnapNames = [nameof(TalkingTree.MagicTree)] },
            spots: Spots.MakeRoom(bed, [bed["Spot"]], SeatWords.Room)
        );
        bed.SnapsWith(CastleSounds.MagicDust, ParticleType.GARD_LeafShake).Add<MagicTreePlaceMarker>();
        floor.Put(TalkingTree.MagicTree, at: bed["Spot"]).Held();

        var toadstool = floor
            .Prop(Props["Toadstool"], at: "ToadstoolSpot")
            .Seats(CharacterAnimations.Chair)
            .Jolts(PickSounds.Toy);
        floor.Put(People.Elf, at: toadstool["Spot"]).Held();
        floor.Prop(Props["Stump"], at: "StumpSpot");
        // This spider shares the cell spider's drawing, with three violet shades swapped for
        // oranges and brown. The first colour of each pair has to match the drawing, so repainting
        // the sheet means changing these pairs as well.
        floor.Spider(
            at: "GroveAnchor",
            DungeonToys.Sheet.Recoloured(("#8f7bd1", "#f79a3e"), ("#7a66c0", "#e8832e"), ("#4a3a8c", "#8f4a24"))
        );
    }
}
