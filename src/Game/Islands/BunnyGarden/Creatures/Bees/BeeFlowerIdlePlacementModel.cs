/*
 * Keeps a bee on a flower for a random stay of 2.5 to 3.5 seconds. Construct eases the bee to the
 * origin of its parent node, starts the slurping loop, registers the bee and stops the stalk's
 * swing. FixedUpdate counts up to HasDrunk, which leaves through Interupt, and Destruct ends the
 * loop and the registration and sets the stalk going again.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bee sits on a flower and drinks.</summary>
public class BeeFlowerIdlePlacementModel : BeePlacementModel
{
    private const float SettleSeconds = 0.3f;

    protected float m_Time;
    protected float m_TimeTarget;
    protected AudioElement? m_DrinkSound;

    private GardenFlowerSwingAnim? _stalk;

    public override void Construct()
    {
        base.Construct();
        this.Bee()?.ToggleBuzzSound(false);
        this.Animate(AnimalSteps.IdleClip);
        RefreshOwnBodies();
        if (RegisterManager.Find<FlowersRegistrator>() is not { } flowers)
        {
            // The base call passes by the override below, so a stay that never began credits no
            // flower time.
            base.Interupt(null);
            return;
        }

        var node = GetTransform();
        TweenAdaptive.Begin(node).LocalPosition(Vec3.Zero, SettleSeconds).FinishMethod(RefreshOwnBodies).Go();
        m_TimeTarget = Rng.Range(2.5f, 3.5f);
        m_DrinkSound = node.PrepareLoop(GardensSounds.BeeSlurp);
        m_DrinkSound?.Pause(false);
        SetProcessing(true);
        // The bee must already hang under its flower here, because the parent node is what gets
        // registered as its place.
        flowers.RegisterBee(this, node.Parent);
        _stalk = SceneObjectHelper.GetParent<GardenFlowerSwingAnim>(node);
        _stalk?.StopPlay(GardenFlowerSwingAnim.SwingClip);
    }

    public override void FixedUpdate()
    {
        m_Time += Clock.PhysicsDelta;
        if (m_TimeTarget < m_Time)
        {
            HasDrunk();
        }
    }

    public override void Interupt(PlacementModelBaseParams? parameters)
    {
        // Credits the planned stay, not m_Time: with a target of 3, a bee disturbed after 1 second
        // is still credited 3.
        this.Bee()?.AddTimeOnFlower(m_TimeTarget);
        base.Interupt(null);
    }

    public override void ApplyState(string state)
    {
        base.ApplyState(state);
        m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
        this.Animate(AnimalSteps.RunClip);
        StopDrinking();
        _stalk.OrNull()?.Play(GardenFlowerSwingAnim.IdleClip);
        RegisterManager.Find<FlowersRegistrator>()?.UnregisterBee(this);
    }

    protected virtual void HasDrunk() => Interupt(null);

    /// <summary>Each visit has a loop of its own, so a paused one would be left behind for good.</summary>
    protected void StopDrinking()
    {
        m_DrinkSound?.Stop();
        m_DrinkSound = null;
    }
}
