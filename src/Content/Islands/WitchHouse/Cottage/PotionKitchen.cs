/*
 * Sets up the kitchen where potions are brewed and donuts made. Furnish places flasks in the glass
 * and under the tap, hangs ingredients on three plants through Plant, and adds the donut maker and
 * the enchanted furniture. Ingredients and donuts are looked up as templates by the names of their
 * recipes, so a recipe's name must match a registered toy.
 */
using Marrowvale.Content.Magic;
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The witch's kitchen: every ingredient grows within reach of the glass, and donuts make themselves.</summary>
internal static class PotionKitchen
{
    public static void Furnish(Floor room)
    {
        room.Put(Potions.PotionFlask, room.BrewingGlass(at: "GlassSpot")["Pot/Spot"]).Held();
        room.Put(Potions.PotionFlask, room.UndoTap(at: "TapSpot")["Tray/Spot"]).Held();
        room.Prop("FlaskCrate").Gives(Potions.PotionFlask);
        room.Put(CottageFolk.Apprentice, at: "ApprenticeSpot").WithHat(Hats.WitchsHat);

        // Chunk(1) turns the flat list into rows of one, so each marker bears a single kind. The
        // orbs already come in rows, and one marker bears a whole row.
        Plant(room.Prop("BerryVine"), "Berry", Ingredients.Berries().Chunk(1));
        Plant(room.Prop("CharmRail"), "Charm", Ingredients.Charms().Chunk(1));
        Plant(room.Prop("OrbFlowers"), "Orb", Ingredients.OrbsByKind);
        AddDonutMaker(room.Prop("DonutMaker"));
        room.MagicMirror(at: "MirrorSpot", spiderAt: "SpiderAnchor");
        room.HungryBin(at: "BinSpot");
    }

    /// <summary>Each marker bears the ingredients of one row in turn.</summary>
    private static void Plant(Prop bed, string markers, IEnumerable<IEnumerable<ToyRecipe>> rows)
    {
        // Markers and rows are paired in order, and the longer list's surplus is dropped without
        // an error.
        foreach (var (twig, row) in bed.All(markers).Zip(rows))
        {
            twig.Bears([.. row.Select(recipe => Toys.Template(recipe.Name))]);
        }
    }

    private static void AddDonutMaker(Prop maker)
    {
        Liveliness.SetMoving(maker["Sign"], maker.Art["Sign"]);
        maker["Magic"].Stars(22, 0.9, Hues.Party).Within(1.1, 0.3);
        // The array fixes the order of the icings, since Serve picks from it by the plate's
        // number.
        Template[] donuts = [.. CottageToys.Donuts().Select(recipe => Toys.Template(recipe.Name))];
        maker
            .Answers(new MotionClip("Jiggle", 0.6f).Squash("Body", 1, 0.92, 1.04, 0.99, 1), PickSounds.Shaker)
            .Add(() =>
                new DonotCreator
                {
                    m_Creators = [.. Spots.MakeRoom(maker, maker.All("Plate"), Spots.Room).Select(Serve)],
                    m_Particles = maker["Magic"],
                    m_MagicSound = CastleSounds.MagicDust,
                }
            );

        // Each plate makes just one kind of donut. There must be no more plates than donuts: three
        // icings cover the indices 0 to 2, and a fourth plate would run past the array.
        ObjectInstanceCreator Serve(Node plate, int index) =>
            plate.Add(() =>
                new ObjectInstanceCreator { m_PossibleObjectsToCreate = [donuts[index]], m_InitialScale = 1 }
            );
    }
}
