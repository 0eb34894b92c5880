/*
 * Sets the loom and its basket of yarn on a floor; AddLoom is the way in. The loom gets room for a
 * finished dress, then its inside is turned from a picture into a mask, and last comes the holder
 * that ties the loom's nodes, the clip from Weaving and the thread's line together. The clip's
 * tracks find what they move by node name, so those names must match the loom's art.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Content.Islands.DwarfMountain.SummitWing;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The loom before the chalet, and the basket of yarn beside it.</summary>
internal static class Loom
{
    public static void AddLoom(this Floor wing)
    {
        wing.Prop(Props["YarnBasket"], at: "BasketSpot")
            .Gives(SummitToys.RedYarn, SummitToys.GoldYarn, SummitToys.TealYarn);

        var loom = wing.Prop(Props["Loom"], at: "LoomSpot");
        Spots.MakeRoom(loom, [loom["Dress"]], SeatWords.Room);
        MaskWhatIsNotWovenYet(loom["Inside"]);
        // The thread's points come from the outline in the loom's art, so the line is kept in its
        // node's own space and goes along when the loom moves.
        loom.AddHolder(() =>
            new DressMashine
            {
                m_ClothesPosition = loom["Dress"],
                m_ParticlePositions = loom.All("Sparkle"),
                m_InstanceCreator = loom["Feed"].Add(() => new ObjectInstanceCreatorNoClick { m_InitialScale = 1 }),
                m_Animator = loom.TwoWay(Weaving()),
                m_LineRenderer = loom["Thread"]
                    .Add(() =>
                        new LineView
                        {
                            UsesWorldSpace = false,
                            Width = 0.06f,
                            Points = [.. loom.Art["Thread"].Outline.Select(point => (Vec3)point)],
                        }
                    ),
            }
        );
        loom.SoundsOnTouch(PickSounds.Wood).HintsOnTouch(DressMashine.LoomHint, HandGesture.Tap, at: "BasketHint");
        loom.Stirs(
            new MotionClip("Shake", 0.9f).ScaleX("", 1, (0.2, 1.13), (0.5, 0.92), (0.75, 1.04), 1).Wobble("", 3)
        );
    }

    private static void MaskWhatIsNotWovenYet(Node inside)
    {
        // The sprite is handed to the mask before the picture is destroyed, so the shape survives
        // while the picture itself is no longer drawn.
        var picture = inside.Get<SpriteView>()!;
        inside.Add(() => new MaskView { Sprite = picture.Sprite });
        picture.DestroyNow();
    }

    /// <summary>
    /// Pairs are a share of the three seconds and a value: the thread is visible from 0.09 s,
    /// begins to fade at 2.76 s and is gone by 2.88 s, just before "Spot" has shrunk to 0.05 at
    /// 2.91 s.
    /// </summary>
    private static MotionClip Weaving() =>
        new MotionClip("Weave", 3)
            .MoveY("Feed", 1.3, 0)
            .Eased(Ease.Linear)
            .Scale("Spot", 1, (0.85, 0.45), (0.97, 0.05), 0.05)
            .Turn("Spindle", 0, 5, -5, 5, -5, 5, -5, 5, -5, 0)
            .Spin("Wheel", -4)
            .MoveX("Shuttle", 0, 0.7, -0.7, 0.7, -0.7, 0.7, -0.7, 0.7, -0.7, 0.7, -0.7, 0)
            .Squash("Housing", 1, 0.97, 1.02, 0.97, 1.02, 0.97, 1.02, 0.97, 1.02, 0.97, 1)
            .Fade("Thread", 0, (0.03, 1), (0.92, 1), (0.96, 0), 0);
}
