/*
 * Makes the toys of the paint meadow and the helpers that join them. A pot carries its colour in
 * Acrylics and a tag by which sockets accept it; AddSocket passes a tool's emitters to the holder
 * that receives the pot. The paintable toys go through TakesPaint, after being given a colouring
 * part that suits sprites or meshes.
 */
using System.Runtime.CompilerServices;
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The paint pot, the sprayer, and white things that wait to be painted.</summary>
[ToyBox]
internal static class PaintToys
{
    /// <summary>
    /// Put on the pot and asked for by the sockets here and by the green hand's holder, so all of
    /// them must go on using this one constant.
    /// </summary>
    public const string PotTag = "Acrylics";

    public static ArtSheet Sheet => PaintworksWing.Sheet("PaintToys");

    public static Toy PaintPot()
    {
        var pot = Toy.Of<AcrylicsBehaviourModel>(Sheet["PaintPot"]).Tagged(PotTag).Snaps();
        // Linear easing keeps the height in step with the position in the clip: at the start the
        // level is 1, halfway 0.53, at the end 0.06, so a thin layer is left.
        var level = pot.Scrubbed(new MotionClip("Empty").ScaleY("Level", 1, 0.06).Eased(Ease.Linear));
        pot.Add<Acrylics>(paint =>
        {
            paint.m_NormalSprite = pot.Picture("Paint");
            paint.m_LightSprite = pot.Picture("Sheen");
            paint.m_FactorAnimation = level;
            // A new pot is full and red; a placement overrides both through FullOf.
            paint.m_FillRate = 1;
            paint.SetColor(Pigments.Red);
        });
        return pot.Sounds(PickSounds.Gel, DropSounds.Gel).Recycles(TrashType.Food).OnPalm().FitsTray();
    }

    public static Toy PaintSprayer()
    {
        var tool = new Toy(Sheet["PaintSprayer"]).Body(PhysicsBodyType.Coloring, "Mist");
        var nozzle = tool["Nozzle"];
        var mist = Mist(nozzle.Then("Wisp")).Stream(14).Sized((0.12, 0.22)).Off();
        var spray = Mist(nozzle.Then("Spray")).Stream(70, 0.8).Sized((0.25, 0.5)).Waiting();
        // The pot's colour goes to the idle mist and the active spray. The cough made below is not
        // passed, so it stays dust-coloured.
        tool.AddSocket(mist, spray);
        tool.Add(() =>
            new AcrylicsSprayer
            {
                m_PassiveParticles = mist,
                m_ActiveParticles = spray,
                m_EndParticles = nozzle.Then("Cough").Poof(Hues.Dust, 0.5).Waiting(),
                m_Sound = GardensSounds.WaterSprinkler,
            }
        );
        return tool.Sounds(PickSounds.Metal, DropSounds.Metal)
            .Hints(AcrylicsSprayer.HintKey, Sheet["PlainCar"], low: true)
            .FitsTray()
            .ByHandle(lean: 0);
    }

    public static Toy PlainBirdhouse() => Plain(PickSounds.Wood, DropSounds.Wood).OnPalm();

    public static Toy PlainTeapot() => Plain(PickSounds.Clay, DropSounds.Clay).OnPalm();

    public static Toy PlainCar() => Plain(PickSounds.Toy, DropSounds.Toy).OnPalm();

    public static Toy PlainDuck() => Plain(PickSounds.Plastic, DropSounds.Toy).OnPalm();

    /// <summary>A plaster rabbit, on which paint dries a little paler.</summary>
    public static Toy PlainRabbit()
    {
        // Built as meshes, so it cannot go through Plain, which colours a SpriteView; it brings
        // its own mesh colouring and joins the others at TakesPaint.
        var rabbit = new Toy(Sheet["PlainRabbit"], typeof(StandardDynamicBehaviourModel), asMeshes: true);
        rabbit.Add(() =>
            new SimpleMultiMeshColoring { m_MeshesToColor = [rabbit["Coat"].Get<MeshView>()], m_Brightness = 0.1f }
        );
        return rabbit.TakesPaint().Sounds(PickSounds.Clay, DropSounds.Clay).OnPalm();
    }

    /// <summary>
    /// Writes the colour as the pot's saved state rather than changing the toy, so the placement
    /// must be of a toy that has Acrylics.
    /// </summary>
    internal static Placement FullOf(this Placement pot, Rgba colour) =>
        pot.With<Acrylics>(new AcrylicsMicroSaveData { Color = ColorConverter.Convert(colour), FillRate = 1 });

    /// <summary>The part "Socket" takes a pot, whose colour the emitters get.</summary>
    internal static GardensPosterGunSH AddSocket(this Thing tool, params ParticleEmitter[] sprays) =>
        tool.Part("Socket")
            .AddHolder(
                () =>
                    new GardensPosterGunSH
                    {
                        m_SnapTransformName = BottomSnapperHolder.BottomMark,
                        m_SprayParticles = sprays,
                    },
                new() { m_SnapTags = [PotTag], m_SnapSound = CastleSounds.Snap }
            );

    /// <summary>
    /// The part must have a SpriteView: the result is not checked, and a missing one shows up only
    /// as a null where it is used.
    /// </summary>
    internal static SpriteView Picture(this Piece piece, string part) => piece[part].Get<SpriteView>()!;

    /// <summary>
    /// The compiler fills in the caller's name, so PlainCar() draws the sheet's "PlainCar".
    /// Renaming such a method, or calling this through another helper, changes which picture is
    /// looked up.
    /// </summary>
    private static Toy Plain(SoundType pick, SoundType drop, [CallerMemberName] string name = "") =>
        new Toy(Sheet[name])
            .With(it => it.Add(() => new SimpleMultiSpriteColoring { m_SpritesToColor = [it.Picture("Coat")] }))
            .TakesPaint()
            .Sounds(pick, drop);

    /// <summary>
    /// Adds what receives paint, not what shows it: the caller must have added a colouring part.
    /// The marker sits at the middle of the art's bounds.
    /// </summary>
    private static Toy TakesPaint(this Toy toy)
    {
        toy.Add<AcrylicsPaintReceiver>();
        toy.Root.MarkAt("Cheer", toy.Art.Bounds.Center).Add<AchievementMarker>();
        return toy.Body(PhysicsBodyType.Coloring).Snaps().FitsTray();
    }

    /// <summary>
    /// Leaves rate and size to the caller: the sprayer uses one stream of 14 small puffs and one of
    /// 70 larger ones.
    /// </summary>
    private static ParticleEmitter Mist(Node node) =>
        node.Emits(Bits.Puff).Towards(180, (2, 3.4), 34).Slowing(2).Living((0.35, 0.6)).Swelling();
}
