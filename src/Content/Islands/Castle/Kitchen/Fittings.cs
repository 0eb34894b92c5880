using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The drawings, fires and heaps that the dining hall, the kitchen and the bakery share.</summary>
internal static class Fittings
{
    public static ArtSheet Sheet => Oakhollow.Sheet("Kitchen/Fittings");

    /// <summary>Puts one of the fittings at a marker, with its flames and the like in motion.</summary>
    public static Prop Fit(this Floor floor, string name, string at) => floor.Prop(Sheet[name], at).Stirring();

    /// <summary>Starts the loops that the classes in the piece's drawing ask for.</summary>
    public static T Stirring<T>(this T piece)
        where T : Piece
    {
        piece.SetMoving(piece.Art.Descendants());
        return piece;
    }

    /// <summary>Lights a fire on the prop's marker "Fire", which takes logs and hay into the marker named.</summary>
    public static T AddFire<T>(this Prop prop, float size, string spot = "Spot")
        where T : FirePlace, new()
    {
        var grate = Sheet["Fire"].Build(prop["Fire"], "Grate", each: Liveliness.SetMoving);
        grate.LocalScale = new(size, size, 1);
        var flames = grate["Flames"];
        flames.LocalScale = Vec3.One * 0.4f;
        flames.Then("Fire_Lauzas").Flames().At(0, 0.45).Carried().Off();
        flames.Then("Fire_Flame1").Flames().Stream(7).At(-0.42, 0.25).Sized((0.3, 0.5)).Carried().Off();
        flames.Then("Fire_Flame2").Flames().Stream(7).At(0.46, 0.25).Sized((0.3, 0.5)).Carried().Off();
        var holder = prop.AddHolder(
            () =>
                new T
                {
                    m_Flames = flames,
                    m_GroundGlow = grate["Glow"],
                    m_Sparks = grate.Then("Sparks").Sparks().Stream(5).Sized((0.15, 0.25)).At(0, 0.4).Waiting(),
                    m_MomentalSparks = grate.Then("Flare").Sparks().Stream(90, 0.25).At(0, 0.4).Waiting(),
                },
            new()
            {
                m_SnapTags = [Cookware.Firewood],
                m_SnapNames = [Toys.NameOf(Food.Hay)],
                m_SnapSound = CastleSounds.FireSnapAdditive,
            },
            [prop[spot]]
        );
        prop.Touchable("Reach")
            .Answers(new MotionClip("Flare", 0.5f).Squash("Fire", 1, 1.2, 0.95, 1), CastleSounds.FireSnapAdditive)
            .EmitsWhileHeld(grate.Then("Stirred").Sparks().Stream(110).At(0, 0.4));
        return holder;
    }

    /// <summary>
    /// A basket that gives its kinds of food in turn, and shows five, which a finger takes by themselves. Other things
    /// lie on them.
    /// </summary>
    public static Prop Heap(this Floor floor, string at, params Func<Toy>[] foods)
    {
        var heap = floor.Fit("Heap", at).Touchable();
        foreach (var (i, place) in heap.All("Sample").Index())
        {
            place.Shows(foods[i % foods.Length]);
            heap.Part(place.Name).Gives(foods[i % foods.Length]);
        }
        heap.Add(() => new ObjectsListInstanceCreator { m_PossibleObjectsToCreate = [.. foods.Select(Toys.Template)] });
        return heap.Gathers(shown: 3, width: 1.7f, widest: 1f);
    }

    /// <summary>Shows a food's picture, centred on a marker.</summary>
    public static void Shows(this Node marker, Func<Toy> food)
    {
        var picture = Toys.Template(food).Root.Get<SpriteView>()!.Sprite!;
        new Node("Picture", marker) { LocalPosition = -picture.Bounds.Center }.Add(() =>
            new SpriteView { Sprite = picture }
        );
    }

    /// <summary>The part "Stand" takes a cup or a glass, and starts with one.</summary>
    public static T AddCupStand<T>(this Prop prop, Floor floor, Func<Toy> cup)
        where T : SnapperHolder, new()
    {
        var stand = prop.Part("Stand");
        floor.Put(cup, stand["Spot"]).Held();
        return stand.AddHolder(
            () => new T { m_SnapTransformName = BottomSnapperHolder.BottomMark },
            Cookware.ForCups()
        );
    }
}
