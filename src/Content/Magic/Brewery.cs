/*
 * Adds to Floor the two props that fill flasks: a glass that brews ingredients and a tap that
 * pours the antidote. In both, AddFlaskSpot makes the holder that takes the flask, and Jet the
 * stream that runs into it. The brewing glass is made of two linked holders: AddPot builds the one
 * for the flask, and AddGlass the bowl for ingredients, which keeps a reference to the pot. The
 * tap links its handle to the tray in the same way.
 */
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Magic;

/// <summary>The props with which potions are made.</summary>
internal static class Brewery
{
    /// <summary>
    /// The glass brightens its bubbles by 1.4. So they start out white all the same, but with no colour above 1, which would
    /// cost the frame that first shows them a shader of its own.
    /// </summary>
    private static readonly Rgba WhiteOnceBrightened = Rgba.White * (1 / 1.4f);

    extension(Floor floor)
    {
        /// <summary>Brews the ingredients in its bowl, and fills a flask on its right.</summary>
        public Prop BrewingGlass(string at)
        {
            var prop = floor.Prop(Potions.Sheet["BrewingGlass"], at);
            // The pot is built while the arguments are worked out, so it exists before the glass
            // that refers to it.
            AddGlass(
                prop.Part("Glass").Touchable(),
                AddPot(prop.Part("Pot").Touchable()),
                prop["Logo"].Get<SpriteView>()!
            );
            return prop;
        }

        /// <summary>Fills flasks with the potion that turns animals back.</summary>
        public Prop UndoTap(string at)
        {
            var prop = floor
                .Prop(Potions.Sheet["UndoTap"], at)
                .Touchable()
                .Body(PhysicsBodyType.DynamicInteraction, "Under");
            var tray = AddFlaskSpot<MagicGlassContainerSH>(prop.Part("Tray"));
            // Narrowing the handle twice looks like a turn seen from the side. It comes to rest at
            // 0.8, so an open tap differs a little from a closed one.
            var handle = prop.TwoWay(new MotionClip("Turn", 0.4f).ScaleX("Handle", 1, 0.3, 1, 0.3, 0.8));
            tray.m_Handle = prop.Add<MagicGlassHandle>(tap =>
            {
                tap.m_LiquidStream = prop["Stream"];
                tap.m_Flow = Jet(prop["Flow"]);
                tap.m_HandleAnim = handle;
                tap.m_GlassSnapper = tray;
                tap.m_LoopSoundType = CastleSounds.WaterLoop;
                tap.m_OpenSoundType = CastleSounds.Floor3.HandleSqueakOpen;
                tap.m_CloseSoundType = CastleSounds.Floor3.HandleSqueakClose;
                // ReversePotion is filled with this same colour, so the tap's liquid matches the
                // ready-made flask.
                tap.SetColor(Potions.Antidote);
            });
            return prop.LetsScroll();
        }
    }

    private static ParticleEmitter Jet(Node node) => node.Pour().Living(0.36).Sized((0.16, 0.22));

    /// <summary>
    /// The holder type is the caller's choice, but the rule is the same: it takes things tagged
    /// Potions.Tag and snaps them to the bottom mark.
    /// </summary>
    private static T AddFlaskSpot<T>(Thing place)
        where T : SnapperHolder, new() =>
        place.AddHolder(
            () => new T { m_SnapTransformName = BottomSnapperHolder.BottomMark },
            new() { m_SnapTags = [Potions.Tag] }
        );

    private static MagicPotSnapperHolder AddPot(Thing spout)
    {
        var pot = AddFlaskSpot<MagicPotSnapperHolder>(spout);
        pot.m_FillAnimation = spout.TwoWay(new MotionClip("Open", 0.25f).Turn("Valve", 0, -144));
        // The stream is switched off here, whereas the tap hands its stream over as Jet makes it.
        pot.m_LiquidParticles = Jet(spout["Flow"]).Off();
        pot.SetLiquidColor(Rgba.White);
        return pot;
    }

    private static void AddGlass(Thing bowl, MagicPotSnapperHolder pot, SpriteView logo)
    {
        var glass = bowl.AddHolder<MagicGlassSH>(data: new() { m_SnapTags = [Ingredients.Tag] });
        glass.m_GlassHolder = pot;
        glass.m_LogoMesh = [logo];
        glass.m_AcceptableWidth = 1;
        glass.m_Distance = 0.05f;
        glass.m_Speed = 1.8f;
        // The first depth is read from the marker "Spot1", so moving that marker in the drawing
        // moves the start too; the step from there is negative.
        glass.m_IniZet = bowl["Spot1"].LocalPosition.Z;
        glass.m_StepZet = -Spots.Room;
        // Three separate materials, so that a colour set on one leaves the others alone. They pair
        // with the mesh lists below: D with "Brew", D2 with "Veil" and L with "Glow".
        glass.m_MaterialD = new();
        glass.m_MaterialD2 = new();
        glass.m_MaterialL = new();
        glass.m_MaterialDMeshes = ViewsOf("Brew");
        glass.m_MaterialD2Meshes = ViewsOf("Veil");
        glass.m_MaterialLMeshes = ViewsOf("Glow");
        glass.m_MainColorTarget = Rgba.White;
        glass.m_LightColorTarget = WhiteOnceBrightened;
        // The clips are played from the bowl's root, which is why their path names "Bowl". Their
        // names come from MagicGlassSH, so that it can find them.
        glass.m_Animation = bowl.Root.CanPlay(
            new MotionClip(MagicGlassSH.BrewClip, 0.9f).Squash("Bowl", 1, 0.92, 1.07, 0.96, 1.02, 1),
            new MotionClip(MagicGlassSH.PressClip, 0.6f).Squash("Bowl", 1, 0.92, 1.04, 0.99, 1)
        );

        // The three effects share the place of the marker "Top" and are made waiting, so none runs
        // when the prop appears.
        var top = bowl["Top"];
        glass.m_ParticlesSplash = top.Then("Splash").Splash(Hues.Ice).Waiting();
        glass.m_ParticleSteam = top.Then("Steam").Poof(Hues.Cream, 0.7).Upwards((1.5, 3), 70).Waiting();
        glass.m_ParticleStars = top.Then("Stars").Stars(14, 1, Hues.Party).Waiting();

        bowl.SoundsOnTouch(PickSounds.Glass);

        Drawable[] ViewsOf(string part) => bowl[part].GetAll<Drawable>();
    }
}
