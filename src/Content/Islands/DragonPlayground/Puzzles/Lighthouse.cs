/*
 * Dresses the tower prop as a lighthouse whose lamp holds a snapped thing and whose door opens and
 * shuts. AddTo first gives the part "Lamp" its holder, because the snapping sounds and the dashed
 * guide line that follow need one. While that holder is being built, the local function Shape
 * makes the three figures that go into m_Types. The door and the tower's own creak stand apart
 * from the lamp.
 */
using Marrowvale.Content.Islands.DwarfMountain;
using Marrowvale.Game.Islands.DragonPlayground;
using static Marrowvale.Game.Props.Diamond;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The lighthouse, whose lamp burns diamonds.</summary>
internal static class Lighthouse
{
    public static void AddTo(Prop tower)
    {
        var lamp = tower.Part("Lamp");
        lamp.AddHolder(() =>
            new RovidavLigthhouseSH
            {
                m_SnapTransformName = BottomSnapperHolder.BottomMark,
                m_LightFlickering = lamp["Light"]
                    .Add(() =>
                        new SpriteAlphaFlickering
                        {
                            m_Sprite = lamp["Light"].Get<SpriteView>()!,
                            m_Max = 0.85f,
                            m_RandomInterval = 0.15f,
                        }
                    ),
                m_Particles = lamp["Motes"].Sparkles().Within(0.9).Off(),
                m_Types =
                [
                    Shape("Garland", Liveliness.Every(14).Spin("")),
                    Shape("Beams", Liveliness.Every(6).ScaleX("", 1, 0.25, 1).Sway("", 8)),
                    Shape("Signal", Liveliness.Every(7).Sway("", 9)),
                ],
            }
        );
        // Guides hands the lamp over as the holder from which the dashes are drawn, so this stays
        // below AddHolder.
        lamp.SnapsWith(CastleSounds.MagicDust, ParticleType.MagicDust).Guides();
        lamp.SoundsOnTouch(PickSounds.Glass)
            .Hints("LighthouseHint", Diamonds.Picture(1, DiamondColors.Red), at: "Dish");
        lamp.Stirs(new MotionClip("Rattle", 0.7f).Wobble("Frame", 5));

        tower
            .Part("Door")
            .Toggles(new MotionClip("Open", 0.4f).Swings(""), CastleSounds.DrawerOpen, CastleSounds.DrawerClose);

        tower.Answers(new MotionClip("Creak", 0.9f).Squash("", 1, 0.96, 1.025, 0.99, 1), PickSounds.Stone).LetsScroll();

        RovidavLighthouseEntity Shape(string name, MotionClip motion)
        {
            var shape = PuzzleToys.Sheet[name].Show(lamp["Shapes"]);
            // AsMesh has destroyed the sprite view and put a mesh view in its place; disabled
            // here, the figure stays unseen until something enables that view.
            shape.AsMesh().Enabled = false;
            shape.Loops(motion);
            return shape.Add<RovidavLighthouseEntity>();
        }
    }
}
