/*
 * Keeps one of two nodes active: the animated one in the InputDown, MountSnap and IdleAfterMount
 * states, the still one in any other state. GlassesOpenCalc makes the choice after loading, from
 * the current model type, and again from the requested type before CreatePlacementModel hands over
 * to the base.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Glasses that come alive while they are carried or worn, and lie folded otherwise.</summary>
public class AnimatedGlassesBehaviourModel : StandardDynamicBehaviourModel
{
    public Node m_AnimationTransform = null!;
    public Node m_NoAnimationTransform = null!;

    public override void PostLoad()
    {
        base.PostLoad();
        GlassesOpenCalc(GetCurModelType());
    }

    public override PlacementModelBase? CreatePlacementModel(
        string type,
        string session = "",
        PlacementModelBaseParams? parameters = null
    )
    {
        GlassesOpenCalc(type);
        return base.CreatePlacementModel(type, session, parameters);
    }

    public void GlassesOpenCalc(string state)
    {
        var open = state is PlacementStates.InputDown or PlacementStates.MountSnap or PlacementStates.IdleAfterMount;
        m_AnimationTransform.SetActive(open);
        m_NoAnimationTransform.SetActive(!open);
    }
}
