/*
 * Moves the camera to a floor and then replaces itself with the mover that follows the finger.
 * SwitchFloor either jumps, doing everything in one call, or starts a tween whose Arrive callback
 * finishes the job. During a ride input is off and a frame registration is held; Arrive gives both
 * back.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Takes the camera to another floor, at once or in a ride, and then hands it back to the finger.</summary>
public class CameraFloorMover : CameraMoverBase
{
    private const string FrameKey = "floor_change";
    private const float UnitsPerSecond = 7;

    public int m_Floor;
    public float m_Position;

    public override void PostSave() { }

    public override void OnTearDown()
    {
        if (Get<CameraControll>() is { } controller && controller.GetCamera() != null)
        {
            // At once, or a ride that replaces this one would take over a tween that is about to go.
            controller.GetCamera().Get<TweenPosition>()?.DestroyNow();
        }
    }

    public void SwitchFloor(int floor, float position, bool instant, float speed)
    {
        m_Floor = floor;
        m_Position = position;
        if (instant)
        {
            Jump();
        }
        else
        {
            Ride(speed);
        }
        GameButtonsAnimator.Instance.OrNull()?.Refresh();
    }

    private void Jump()
    {
        // The floor is read back from the floorer after the switch, and that value, not the
        // requested one, is used from here on.
        var floor = EnterFloor();
        FloorsManager.Instance.EnableSingleFloor(floor);
        Island.SetLocalPosition(new(m_Position, Island.Baseline));
        RegisterManager.Find<ElevatorsRegistrator>()?.MoveToFloor(floor, silent: true);
        HandBack();
    }

    private void Ride(float speed)
    {
        CharacterSelection.Instance.OrNull()?.ClosePanel();
        InputProcess.Instance.EnableInputs(false);
        var floor = EnterFloor();
        // The target floor is added to the one being left, so both are there during the ride.
        // Arrive goes back to one.
        FloorsManager.Instance.EnableAdditionalFloor(floor);
        TopsManager.Instance.Set(true, TopsManager.CameraKey);
        FrameManager.Instance.Register(FrameKey);
        foreach (var behaviour in Stage.FindAll<BehaviourModelBase>())
        {
            behaviour.InstantFinalization();
        }

        var from = GetLocalPosition();
        // Keeps the camera's sideways position, within the floorer's limits. Only a jump uses
        // m_Position.
        var to = Island.Floorer.LimitPositionForCamera(from.WithY(Island.Baseline), soft: false);
        // The time grows with the height: 14 units at speed 1 take 2 seconds, and at speed 2 they
        // take 1.
        var seconds = MathF.Abs(from.Y - to.Y) / (speed * UnitsPerSecond);
        RegisterManager.Find<ElevatorsRegistrator>()?.MoveToFloor(floor, silent: false);
        TweenPosition.Begin(
            Island.GetCamera().Node,
            seconds,
            to,
            from,
            Arrive,
            UITweener.Method.EaseOut,
            TweenPositionType.Local
        );

        void Arrive()
        {
            InputProcess.Instance.EnableInputs(true);
            FloorsManager.Instance.EnableSingleFloor(floor);
            HandBack();
        }
    }

    private int EnterFloor()
    {
        Island.Floorer.SwitchToFloor(m_Floor);
        return Island.Floorer.GetCurrentFloor();
    }

    private void HandBack()
    {
        TopsManager.Instance.Set(false, TopsManager.CameraKey);
        FrameManager.Instance.Unregister(FrameKey);
        // Comes last because it destroys this mover, whose teardown also removes the camera's
        // tween.
        Island.ChangeMover<CameraUserMover>();
    }
}
