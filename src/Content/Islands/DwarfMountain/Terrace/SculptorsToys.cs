/*
 * Builds the sculptor's hammer, three finished statues, and three blocks that each have a statue
 * inside. Block makes the statue with the same Statue method that serves the finished ones, puts
 * it inside the stone, and links it to a MultiSculpt. AddPart then gives each part of the stone a
 * Sculpt and a target that the hammer can strike. The two public tags are what the workshop's cart
 * and altar use to tell blocks from statues.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The sculptor's hammer, his blocks, and the statues that are in them.</summary>
[ToyBox]
internal static class SculptorsToys
{
    public const string BlockTag = "StoneBlock";
    public const string StatueTag = "Statue";
    /// <summary>
    /// Each Sculpt has a single piece in its list, so this is the count for one piece and not for
    /// the whole block.
    /// </summary>
    private const int BlowsForOnePart = 2;

    internal static Func<Toy>[] Blocks => [BearBlock, OwlBlock, BunnyBlock];

    private static ArtSheet Sheet => TerraceWing.ToySheet;

    /// <summary>
    /// The striking pair of types must match AddPart, which puts a SculptHitTarget on each face.
    /// </summary>
    public static Toy SculptorsHammer() =>
        new Toy(Sheet["SculptorsHammer"])
            .Sounds(PickSounds.Tool, DropSounds.Metal)
            .With(it => it.AddStriking<SculptTool, SculptHitTarget>(new(-0.9f, 0.6f)))
            .InHand()
            .FitsTray();

    public static Toy OwlStatue() => Statue("OwlStatue");

    public static Toy BearStatue() => Statue("BearStatue");

    public static Toy BunnyStatue() => Statue("BunnyStatue");

    /// <summary>
    /// The argument names the statue inside and not the block, since all blocks share the
    /// "StoneBlock" drawing.
    /// </summary>
    public static Toy OwlBlock() => Block("OwlStatue");

    public static Toy BearBlock() => Block("BearStatue");

    public static Toy BunnyBlock() => Block("BunnyStatue");

    private static Toy Statue(string name) =>
        new Toy(Sheet[name])
            .Sounds(PickSounds.Stone, DropSounds.Stone)
            .Tagged(StatueTag)
            .Recycles(TrashType.Material)
            .Snaps()
            .FitsTray()
            .With(it => it.Add(() => new AchievementMarker { m_Root = it.Root.MarkAt("Celebration", new(0, 0.8f)) }))
            .OnPalm();

    private static Toy Block(string statue)
    {
        var block = new Toy(Sheet["StoneBlock"])
            .Sounds(PickSounds.HeavyRock, DropSounds.HeavyRock)
            .Tagged(BlockTag)
            .Snaps()
            .Hints("SculptDynamic", goal: Sheet["SculptorsHammer"], low: true);
        // The statue has to be finished before it can be named and moved under another node. Its
        // name joins the statue's own with the suffix from MultiSculpt, as in "OwlStatue%"
        // followed by InsideSuffix.
        var figure = Statue(statue).Finish();
        figure.Name = $"{statue}%{MultiSculpt.InsideSuffix}";
        // Without the world pose, the statue is placed relative to "Inside" and goes along with
        // the block.
        figure.SetParent(block["Inside"], keepWorldPose: false);

        var whole = block.Add(() =>
            new MultiSculpt { m_ObjectInside = figure.Get<DynamicObject>()!, m_Hint = block.Get<DynamicHint>() }
        );
        // The links run both ways: each Sculpt needs the whole when it is made, so the whole comes
        // first and gets its list afterwards.
        whole.m_Sculpts = [.. block.All("Part").Select(part => AddPart(block.Part(part.Name), whole))];
        AddSpeckles(block);
        return block;
    }

    /// <summary>
    /// The Sculpt sits on the part, but the body that takes the blows is shaped by "Face" and only
    /// points back to it.
    /// </summary>
    private static Sculpt AddPart(Thing part, MultiSculpt whole)
    {
        var sculpt = part.Add(() =>
            new Sculpt
            {
                m_Transforms = [part["Piece"]],
                m_HitsCountForOneSection = BlowsForOnePart,
                m_MultiSculpt = whole,
                m_HitParticles = ParticleType.MNT_Sculpt_Hit,
                m_CrushParticles = ParticleType.RockShards,
            }
        );
        part.Body(PhysicsBodyType.DynamicInteraction, "Face").Add(() => new SculptHitTarget { m_Sculpt = sculpt });
        return sculpt;
    }

    /// <summary>
    /// The pieces wear the stencil material and the grid of speckles the stencilled one, so the two
    /// must be changed together. The grid covers the bounds of the whole block, and SculptTexture
    /// gets both as its layers. Each "Piece" must have a SpriteView, or the loop fails on null.
    /// </summary>
    private static void AddSpeckles(Toy block)
    {
        var pieces = block.All("Piece");
        Array.ForEach(pieces, piece => piece.Get<SpriteView>()!.Material = new(Look.Stencil));
        block["Speckles"]
            .Add(() =>
                new MeshView
                {
                    Mesh = Mesh.Grid(block.Art.Bounds),
                    Material = new(Look.Stencilled) { Texture = Sheet["speckles"].Sprite.Texture },
                }
            );
        block.Add(() => new SculptTexture { m_Layer1 = pieces, m_Layer2 = [block["Speckles"]] });
    }
}
