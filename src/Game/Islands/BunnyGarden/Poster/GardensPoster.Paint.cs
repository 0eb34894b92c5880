/*
 * Handles paint that reaches the poster. Drop tries the egg first, then a coloured part or a
 * balloon found at the same point, and leaves a splat only if none of them took the paint. Good
 * hits on the egg are counted in m_HitTimes, and the second one calls Win, which starts the count
 * again. Clear wipes the picture back to m_Color, a few frames after the start and at the end of
 * each change of scene.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

// Where a drop of paint goes, and the game that two good hits win.
public partial class GardensPoster
{
    public const string ColliderLayer = "PosterCollider";

    private const int HitsToWin = 2;
    private const int FramesBeforeClearing = 3;
    private const float EffectSeconds = 2;
    private const float AnswerDelay = 0.3f;
    private const float LowestThrow = 1.5f;

    private int m_HitTimes;
    private int m_WinTimes;

    private TargetTexture? Picture => m_Renderer.Material?.Texture as TargetTexture;

    public void Clear() => Picture?.Clear(m_Color);

    public void Drop(Vec3 position, Rgba color)
    {
        // An egg that has left must be forgotten first, or it could still be hit below.
        ForgetObjectIfNeeded();
        ParticleManager
            .CreateEffect(ParticleType.GARD_AcrylicsHit, position + Vec3.Back, EffectSeconds)
            ?.TintParticles(color);

        // A hit on the egg does not end the search: the same drop can also colour the part or pop
        // the balloon at that point.
        var hitEgg = GetObject()?.Get<SuperEgg>() is { } egg && ShootAt(egg, position, color);
        var target = ColliderQuery.At(position.XY, Layers.Mask(ColliderLayer));
        if (target?.Get<GardensSceneColorObject>() is { } part)
        {
            part.SetColor(color);
        }
        else if (target?.Get<GardensPosterBalloon>() is { } balloon)
        {
            balloon.BalloonHit();
        }
        else if (!hitEgg)
        {
            Splat(position, color);
        }
    }

    public void Win()
    {
        // The first win asks for one balloon and later ones for more, which the manager caps.
        m_BalloonsManager.SpawnBalloons(++m_WinTimes);
        m_HitTimes = 0;
        m_ConfettiParticles.Play();
        Node.PlaySound(RovidavSounds.Fanfaras);
        // m_Object stays set here; OnFrame clears it once the egg's parent no longer belongs to
        // the poster.
        GetObject()
            ?.Run<BehaviourModelBase>(behaviour =>
                behaviour.CreatePlacementModel(
                    PlacementStates.Drop,
                    "",
                    new ObjectDropPlacementModelParams(m_DropCollider.GetRandomPoint(), Rng.Range(0f, 1f) + LowestThrow)
                )
            );
    }

    private bool ShootAt(SuperEgg egg, Vec3 position, Rgba color)
    {
        // A miss returns false, so Drop can still leave a splat.
        if (!egg.TryDrop(position, color))
        {
            Answer(egg, ExpressionType.Laugh, SuperEggShakeAnimator.MissClip);
            return false;
        }

        Node.PlaySound(PickSounds.Toy);
        Node.PlaySound(RovidavSounds.Goal);
        Answer(egg, ExpressionType.Talk, SuperEggShakeAnimator.HitClip);
        m_PosterProgress.SetEggStatus(egg.Name, color, true);
        if (++m_HitTimes >= HitsToWin)
        {
            Win();
        }
        return true;
    }

    private static void Answer(SuperEgg egg, ExpressionType expression, string shake)
    {
        egg.Run<CharacterEmotions>(face =>
        {
            face.ClearCoolDowns();
            face.PlayExpressionDelayed(expression, AnswerDelay);
        });
        egg.RunChilds<SuperEggShakeAnimator>(body => body.StopPlay(shake));
    }

    private void Splat(Vec3 position, Rgba color)
    {
        // The modulo keeps the index within the table, which must not be empty.
        var splat = m_Templates[Rng.Range(0, 100_000) % m_Templates.Length].Spawn(m_GraphicsEdgePoint);
        // Paint at (5, 3) with the corner at (1, 1) gives the splat the local place (4, 2).
        splat.LocalPosition = position.XY - m_EdgePoint.Position.XY;
        splat.TintParticles(color);
    }

    private IEnumerator Clear_Method()
    {
        for (var frame = 0; frame < FramesBeforeClearing; frame++)
        {
            yield return Wait.EndOfFrame;
        }
        Clear();
    }
}
