/*
 * Moves the bird around the home point kept by its behaviour model, and has that model look for a
 * worm after each motion step.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A nesting bird hovers about its home, on the lookout for worms.</summary>
public class NesterBirdAutoFlyPlacementModel : AroundPointPlacementModel
{
    protected override Vec2 Home => this.Nester().GetHomePosition();

    protected override float Radius => 0.1f;

    protected override ZigZagMotion Lazy => new(Speed: 0.005f, Limit: 0.1f, Dump: 0.45f);

    protected override ZigZagMotion Brisk => new(Speed: 0.02f, Limit: 0.1f, Dump: 0.6f);

    public override void Construct()
    {
        ZigZagConstruct();
        m_Time = Rng.Range(3f, 9f);
        this.Animate(AnimalSteps.RunClip);
    }

    public override float GetTimeZig() => 0.5f;

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        // Comes last because a found worm makes the model leave this state for Worm.
        this.Nester().LookForWorm();
    }
}
