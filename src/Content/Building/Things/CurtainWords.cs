using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Building;

/// <summary>Makes a curtain of a prop whose part "Cloth" gathers towards its origin.</summary>
internal static class CurtainWords
{
    private const float Gathered = 0.24f;

    /// <summary>A curtain of 2 by 2.8 units, with its origin in the middle of its left edge.</summary>
    /// <param name="curtain">The prop.</param>
    /// <param name="behind">The things that cannot be reached while the curtain is shut.</param>
    public static CurtainToggle AddCurtain(this Prop curtain, Node behind)
    {
        curtain.Add(() => new HideCandidates { Transforms = [behind] });
        return Hang<CurtainToggle>(curtain, curtain.Add(() => new BoxCollider { Enabled = false }));
    }

    /// <summary>A curtain of any size, touched by its markers "Spread" and "Gathered".</summary>
    public static CurtainToggle AddFittedCurtain(this Prop curtain)
    {
        return Hang<CurtainToggleWithColliderExchange>(
            curtain,
            ShapeOf("Spread"),
            toggle => toggle.m_ColliderClosed = ShapeOf("Gathered")
        );

        Collider ShapeOf(string marker) =>
            curtain.Add(() => new PolygonCollider { Points = curtain.Art.OutlineOf(marker), Enabled = false });
    }

    private static T Hang<T>(Prop curtain, Collider shape, Action<T>? setUp = null)
        where T : CurtainToggle, new()
    {
        foreach (var role in (PhysicsBodyType[])[PhysicsBodyType.Click, PhysicsBodyType.InteractionBlock])
        {
            curtain.Add(() => new PhysicsPolygon { m_BodyType = role, m_Collider = shape });
        }

        return curtain.Add<T>(toggle =>
        {
            toggle.m_Animator = curtain.Root.Follows(Drawing());
            toggle.m_Collider = shape;
            setUp?.Invoke(toggle);
        });
    }

    private static StateGraph Drawing()
    {
        const float Seconds = 0.35f;
        var open = When.On(CurtainToggle.OpenFlag);
        var shut = When.Off(CurtainToggle.OpenFlag);
        return new StateGraph()
            .State(Hanging("Shut", 1), entered: animator => Arrive(animator, HideState.NoPhysics))
            .State(Hanging("Aside", Gathered), entered: animator => Arrive(animator, HideState.Normal))
            .LinkAny("Aside", When.Trigger(CurtainToggle.FastOpenTrigger) & open, fade: 0)
            .LinkAny("Shut", When.Trigger(CurtainToggle.FastCloseTrigger) & shut, fade: 0)
            .Link("Shut", "Aside", open, Seconds)
            .Link("Aside", "Shut", shut, Seconds);
    }

    private static MotionClip Hanging(string name, double width) =>
        new MotionClip(name, 3.4f).Looping().ScaleX("Cloth", width, width + 0.02, width);

    private static void Arrive(StateAnimator animator, HideState contents)
    {
        // Loading sets both triggers, and the one left over would make the next touch jump.
        animator.ResetTrigger(CurtainToggle.FastOpenTrigger);
        animator.ResetTrigger(CurtainToggle.FastCloseTrigger);
        animator.Node.Get<HideCandidates>()?.SetState(contents);
    }
}
