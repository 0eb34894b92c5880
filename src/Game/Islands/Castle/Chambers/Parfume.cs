/*
 * Sprays at intervals while held and lets each spray please at most one character not yet reached
 * in this press. The set of reached characters is emptied on release and on reset, so the next
 * press can please them again.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A perfume bottle, which sprays while it is held and delights one character after another.</summary>
public class Parfume : EnableParticlesOnDown
{
    private const int FramesPerSpray = 40;

    public PhysicsSingleCircle m_ParfumeCircle = null!;
    private readonly HashSet<CharacterEmotions> m_ParfumedCharacters = [];

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        // The frame count does not start with the press, so the first spray may come at once or up
        // to 39 frames later.
        if (AdvancedTime.Instance.GetFrame() % FramesPerSpray == 0)
        {
            Spray();
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_ParfumedCharacters.Clear();
    }

    public override void ResetState()
    {
        base.ResetState();
        m_ParfumedCharacters.Clear();
    }

    public virtual void Spray()
    {
        m_ParfumeCircle.Refresh();
        var face = PhysicsBroadphase
            .Instance.GetCollisionsList(m_ParfumeCircle, PhysicsBodyType.Click)
            .OrderBy(body => body.Node.Position.Z)
            .SelectMany(body => body.GetRoot().GetAll<CharacterEmotions>())
            .FirstOrDefault(m_ParfumedCharacters.Add);
        face?.PlayExpression(ExpressionType.Pleasure);
    }
}
