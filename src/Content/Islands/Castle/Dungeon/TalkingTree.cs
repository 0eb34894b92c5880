/*
 * Builds the grove's tree as a character toy whose crown can turn into a portal with a screen of
 * tips. MagicTree sets up the voice, poses and snapping, then calls AddWarp, which registers the
 * portal's clips and joins their player to the tips. The node that AddWarp returns carries the
 * second of the two click bodies handed to the behaviour model.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The magic tree of the grove, whose crown opens on a tip.</summary>
[ToyBox]
internal static class TalkingTree
{
    /// <summary>
    /// The clips are registered under this folder and the player is told to look in it, so both
    /// uses must keep the same value.
    /// </summary>
    private const string ClipFolder = "MagicTree";
    /// <summary>
    /// Both head bodies use this radius with the same end points, so the crown and the portal offer
    /// equal areas to click.
    /// </summary>
    private const float CrownRadius = 1.45f;

    public static Toy MagicTree()
    {
        var tree = Toy.Of<MagicTreeBehaviourModel>(DungeonToys.Sheet["MagicTree"])
            .Sounds(PickSounds.Hay, DropSounds.Wood)
            .Touchable()
            .Body(PhysicsBodyType.Snapper, "Roots")
            .Speaks<Toy, CharacterNoGuiBase>(Voice.Giant with { Pitch = 120 })
            .Lives(
                new MotionClip(CharacterAnimations.Idle, 3.6f)
                    .Looping()
                    .Flapping(6)
                    .Sway("Crown", 1.5)
                    .Squash("Model", 1, 1.015, 1),
                new MotionClip(MagicTreeWarp.Pose, 1.2f).Looping().Flapping(8, raised: 24)
            );
        tree.Add<CharacterBehaviourDecision>();
        tree.Add<CharacterSnapper>();

        var states = tree.Get<MagicTreeBehaviourModel>();
        // The warp comes before the bodies because the second capsule is built on its node and
        // belongs to it, while the first belongs to the tree.
        var warp = AddWarp(tree.Part("Warp"));
        states.m_HeadNormalBody = Bodies.Capsule(
            tree["Crown"],
            Vec2.Left * 0.4f,
            Vec2.Right * 0.4f,
            CrownRadius,
            PhysicsBodyType.Click,
            tree
        );
        states.m_HeadWarpBody = Bodies.Capsule(
            warp,
            Vec2.Left * 0.4f,
            Vec2.Right * 0.4f,
            CrownRadius,
            PhysicsBodyType.Click,
            warp
        );
        return tree;
    }

    private static Node AddWarp(Thing warp)
    {
        // Opening overshoots to 1.08 at 0.8 of its 1.1 seconds and then settles at 1, which is
        // where Closing begins. Closing ends at 0, the scale that Shut keeps.
        MotionClip[] clips =
        [
            new MotionClip(MagicTreeWarp.Shut, 0.1f).Scale("Portal", 0),
            new MotionClip(MagicTreeWarp.Opening, 1.1f)
                .Scale("Portal", 0, (0.8, 1.08), 1)
                .Turn("Portal", -200, (0.8, 6), 0),
            new MotionClip(MagicTreeWarp.Closing, 0.6f).Scale("Portal", 1, 0),
        ];
        foreach (var clip in clips)
        {
            // Each clip holds its last frame, so the portal stays open or shut after the motion
            // ends.
            Catalog.AddTemplate(
                $"Animations/{ClipFolder}/{clip.Name}",
                () =>
                    new Node(clip.Name)
                        .Add(() => new OptiListAnimationTemplate { Clip = clip.Ending(ClipEnd.Hold) })
                        .Node
            );
        }

        var tips = warp.AddTips(screen: "Screen");
        var player = warp.Add(() =>
            new OptiListAnimation { m_Animation = warp.Root.CanPlay(), m_FolderName = ClipFolder }
        );
        warp.Add(() => new MagicTreeWarp { m_Animation = player, m_MagicTips = tips });
        warp.Add(() => new AudioOnDown { m_RandomSoundFromArray = [PickSounds.Hay] });
        return warp;
    }
}
