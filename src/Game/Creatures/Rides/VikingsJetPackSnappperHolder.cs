/*
 * Tells the pack whether its rider is a giant and shows the matching look, returning to the small
 * one on release.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>The jet pack's harness, which swaps the pack for a larger one under a giant.</summary>
public class VikingsJetPackSnappperHolder : ScateboardSnapperHolder
{
    public Node m_STransform = null!;
    public Node m_XLTransform = null!;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        SetGiant(snapper.Node.Has<GiantCharacter>());
    }

    public override void Release(Snapper snapper)
    {
        // The base re-enables the ride's bodies, so the look is chosen afterwards.
        base.Release(snapper);
        SetGiant(false);
    }

    public void SetGiant(bool g)
    {
        Run<JetPackBehaviourModel>(pack => pack.SetGiant(g));
        Show(m_STransform, !g);
        Show(m_XLTransform, g);
    }

    private void Show(Node look, bool shown)
    {
        // Even a look about to be hidden is active while its bodies are switched.
        look.SetActive(true);
        this.EnableBodiesBelow(look, shown);
        look.SetActive(shown);
    }
}
