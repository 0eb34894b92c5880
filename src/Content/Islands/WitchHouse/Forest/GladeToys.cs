/*
 * Builds the feathers, the sweets, the floppy sword and the conker flail. Feathers share one
 * drawing that is recoloured, while each sweet has its own drawing, found by the name of the
 * calling method. The two weapons get their softness from linked atoms: the sword's blade is bent
 * by a spine from ForestWords, and the flail's conker follows the end of a trailing chain.
 */
using System.Runtime.CompilerServices;
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Content.Islands.WitchHouse.ForestWing;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The forest's toys: feathers, the volcano's sweets, and two weapons that hurt nobody.</summary>
[ToyBox]
internal static class GladeToys
{
    /// <summary>
    /// The colour in which the feather is drawn. It is the one that Feather replaces, so for
    /// PinkFeather the swap changes nothing.
    /// </summary>
    private const string Pink = "#f78fc0";

    public static Toy PinkFeather() => Feather(Pink);

    public static Toy TealFeather() => Feather("#45c8c5");

    public static Toy GoldFeather() => Feather("#ffd45e");

    public static Toy TwistSweet() => Sweet("#45c8c5");

    public static Toy HeartSweet() => Sweet("#f2608f");

    public static Toy Gumdrop() => Sweet("#ffa040");

    public static Toy Peppermint() => Sweet("#a68cf0");

    public static Toy FloppySword()
    {
        var sword = new Toy(ToySheet["FloppySword"])
            .Sounds(PickSounds.Gel, DropSounds.Gel)
            .InHand()
            .LiesDown()
            .FitsTray();
        const float Length = 1.8f;
        var spine = sword.Root.MarkAt("Spine", sword["Blade"].Position);
        // Four links make five atoms, at heights 0, 0.45, 0.9, 1.35 and 1.8. The lowest is stable
        // and goes with the hilt.
        var atoms = spine.AddSpine(Length, links: 4, inertia: 0.92f);

        // Each joint springs back to the line from the hilt to where a stiff blade's point would be, the last one least.
        var point = new Node("Point", spine) { LocalPosition = Vec3.Up * Length };
        point.Add(() => new VerletAtom { Stable = true, TransformPositioning = true });
        // Starts at 1 because the atom at the hilt is fixed. The joints aim at 0.25, 0.5, 0.75 and
        // 1 of the way to the point, with a pull of 0.16, 0.04, about 0.018 and 0.01, so the blade
        // is firm near the hilt and loose at the tip.
        for (var i = 1; i < atoms.Length; i++)
        {
            atoms[i]
                .Add(() =>
                    new VerletInBetweanTwoAtomsConstrain
                    {
                        m_Atom = atoms[i].Get<VerletAtom>()!,
                        m_TA = atoms[0],
                        m_TB = point,
                        m_Proc = atoms[i].LocalPosition.Y / Length,
                        m_Tensile = 0.16f / (i * i),
                    }
                );
        }

        // The default state is saved only now, when the atoms and their constraints are all in
        // place.
        spine
            .Add(() =>
                new VerletSwordDynamicSystem
                {
                    m_Compensation = 0.8f,
                    m_Iterations = 4,
                    m_InitialScaleOne = true,
                }
            )
            .SaveDefaultState();
        sword.Bends("Blade", atoms);
        return sword.With(it => it.Add<DynamicVerletSystemSelectificator>());
    }

    /// <summary>With its chain rolled up, the conker sits on the tip of the stick.</summary>
    public static Toy ConkerFlail()
    {
        var flail = new Toy(ToySheet["ConkerFlail"])
            .Sounds(PickSounds.Wood, DropSounds.Wood)
            .InHand(() => new ChainWeaponMount(), lean: 55)
            .HeldAt(-55)
            .LiesDown()
            .FitsTray();
        // The trail comes with a line of its own. The lines below give it the picture of a chain
        // link and take its width and repeat length from that picture, so the links keep their
        // proportions.
        var chain = flail["Chain"].Trails(length: 1.1f, Rgba.White);
        var line = chain.Node.GetBelow<LineView>()!;
        var link = ToySheet["ChainLink"].Sprite;
        line.Material = new() { Texture = link.Texture };
        line.Width = link.Bounds.Height;
        line.TextureLength = link.Bounds.Width;

        // The last atom is the free end of the chain, and the conker copies its position.
        var end = chain.GetAllBelow<VerletAtom>()[^1].Node;
        flail["Conker"].Add(() => new TransformPositionCopy { m_Transform = end, m_PassZet = false });
        flail.Get<ChainWeaponMount>().m_Chain = flail.Add(() =>
            new CatBall { m_ScaleTransform = chain.Node, m_System = chain }
        );
        flail.Add(() => new MaceFlySelctificator { m_Flies = flail["Fireflies"].Sparkles().Stream(2).Node });
        return flail;
    }

    private static Toy Feather(string colour) =>
        Toy.Of<FederBehaviourModel>(ToySheet.Recoloured((Pink, colour))["Feather"])
            .Sounds(PickSounds.Clothes, PickSounds.Hay)
            .Recycles(TrashType.Material)
            .InHand()
            .LiesDown()
            .FitsTray()
            .With(it => it.Get<FederBehaviourModel>().m_Model = it["Model"]);

    /// <summary>
    /// The colour is for the crumbs only. The drawing comes from the caller's name, so Gumdrop
    /// needs an entry "Gumdrop" in the toy sheet.
    /// </summary>
    private static Toy Sweet(string crumbs, [CallerMemberName] string name = "") =>
        Toy.Of<SweetsBehaviourModel>(ToySheet[name]).Sounds(PickSounds.Toy, DropSounds.Toy).Dish(crumbs);
}
