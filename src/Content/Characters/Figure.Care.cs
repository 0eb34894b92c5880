/*
 * Builds a figure stripped of its drawn parts, and gives figures their patch slots and the capsule
 * for washing. The constructor calls AddWashing, so a figure from Bare has its slots before its
 * views are destroyed.
 */
using Marrowvale.Content.Bathing;

namespace Marrowvale.Content.Characters;

// Washing and magic.
internal sealed partial class Figure
{
    /// <summary>A figure without skin or head, for a magic animal's body to be put on.</summary>
    public static Figure Bare(Person person, Type kind)
    {
        var figure = new Figure(person, kind, typeof(CharacterAnimator));
        foreach (
            var view in figure["Model"]
                .GetAllBelow<SpriteView>(includeInactive: true)
                .Where(view => !view.Node.Has<Putos>())
        )
        {
            view.DestroyNow();
        }

        // The constructor has already read this view's mesh into the character's data, so the view
        // can go only now.
        figure._body.DestroyNow();
        return figure;
    }

    /// <summary>Patches stay off the eyes and the mouth.</summary>
    private void AddWashing()
    {
        // The square root lets patches grow more slowly than the figure: a height of 0.74 gives
        // 0.86, and 1.7 gives 1.3.
        var size = MathF.Sqrt(_height);
        Patches.AddSlots(
            this["Head 1"],
            -0.045f,
            size,
            new(0, 1.14f),
            new(-0.36f, 1.02f),
            new(0.36f, 1.02f),
            new(-0.63f, 0.68f),
            new(0.63f, 0.68f),
            new(-0.48f, 0.2f),
            new(0.48f, 0.2f)
        );
        Patches.AddSlots(
            this["Spine2"],
            -0.1f,
            size,
            new(-0.17f, 0.16f),
            new(0.18f, 0.1f),
            new(-0.14f, -0.24f),
            new(0.17f, -0.28f)
        );
        // The names in Side become part of the bones' names, as in "RightArm2 1", so renaming one
        // breaks the lookup.
        foreach (var side in Enum.GetValues<Side>())
        {
            Patches.AddSlots(this[$"{side}Arm2 1"], -0.008f, 0.75f * size, Vec2.Zero);
            Patches.AddSlots(this[$"{side}Leg2 1"], -0.08f, 0.8f * size, new Vec2(0, -0.1f));
        }

        Patches.MakeWashable(
            this,
            role => Bodies.Capsule(this["Body1"], Vec2.Zero, new(0, 1.25f), 0.65f * _height, role, Root)
        );
    }
}
