using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Shell;

namespace Marrowvale.Game.Scene;

/// <summary>A button that leads one floor up or down, once any questions that are due have been answered.</summary>
public abstract class FloorStepButton : HudButton
{
    private const string RewardId = "compulsory";
    private const int Questions = 2;

    // A run that is quit gives no reward, so its button is still waiting when the next one is pressed.
    private static FloorStepButton? _waiting;

    protected abstract BrindleRewardSystem.RewardHandler Handler { get; }

    public override void Do()
    {
        // Another finger's press would change the floor beneath the questions, and lose the ride that they earn.
        if (BrindleUI.uienabled)
        {
            return;
        }

        _waiting?.StopWaiting();
        if (BrindleRewardSystem.INSTANCE == null)
        {
            Handler(RewardId, 0);
            return;
        }
        _waiting = this;
        BrindleRewardSystem.RewardEvent += Handler;
        BrindleRewardSystem.INSTANCE.StartCompulsoryQuestions(RewardId, Questions, 1);
    }

    public override void OnTearDown() => StopWaiting();

    protected void CollectReward(string rewardId, int floors)
    {
        if (rewardId == RewardId)
        {
            this.AtEndOfFrame(() => Step(floors));
        }
        Log.Debug(rewardId == RewardId ? "Answered Right" : "Answered Wrong");
        StopWaiting();
    }

    private static void Step(int floors)
    {
        var camera = CameraControll.Instance;
        camera.SwitchFloor(camera.Floorer.GetCurrentFloor() + floors, position: 0, instant: false);
    }

    private void StopWaiting() => BrindleRewardSystem.RewardEvent -= Handler;
}

/// <summary>The arrow to the floor below.</summary>
public class FloorDownButton : FloorStepButton
{
    protected override BrindleRewardSystem.RewardHandler Handler => CollectReward1;

    private void CollectReward1(string rewardId, float rewardAmount) => CollectReward(rewardId, floors: -1);
}

/// <summary>The arrow to the floor above.</summary>
public class FloorUpButton : FloorStepButton
{
    protected override BrindleRewardSystem.RewardHandler Handler => CollectReward2;

    private void CollectReward2(string rewardId, float rewardAmount) => CollectReward(rewardId, floors: 1);
}
