namespace Marrowvale.Game.Islands.Castle;

/// <summary>A spider's eyes follow whatever is being dragged; held itself, it looks about wildly and exclaims.</summary>
public class SpiderEyeTracking : InteractableObject
{
    private const float RestingAngle = -150;
    private const float SecondsBetweenCries = 3;

    private Node? m_LeftEye;
    private Node? m_RightEye;
    private Routine? _darting;
    private Routine? _crying;

    public override void Init()
    {
        base.Init();
        (m_LeftEye, m_RightEye) = (Node.Find("Eyes/LeftOpen"), Node.Find("Eyes/RightOpen"));
    }

    public override void OnFrame()
    {
        if (RegisterManager.Find<DragObjectsRegistrator>()?.GetObjects() is not { Count: > 0 } drags)
        {
            return;
        }

        var watched = drags.Values.Last().GetTransform().Position;
        RotateEye(left: true, right: false, BearingFrom(m_LeftEye, watched));
        RotateEye(left: false, right: true, BearingFrom(m_RightEye, watched));
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Express(ExpressionType.Neutral_NoSound);
        _darting = StartRoutine(JumpyEyes());
        _crying = StartRoutine(LoopVocals());
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        CalmDown();
        Node.PlaySound(CastleSounds.Floor1.SpiderRelease);
        RotateEye(left: true, right: true, RestingAngle);
    }

    public override void ResetState()
    {
        base.ResetState();
        CalmDown();
    }

    /// <summary>The bearing of a point from an origin, from 0 to 360 degrees.</summary>
    public static float GetRelativeAngle(float originX, float originY, float pointX, float pointY)
    {
        var angle = float.RadiansToDegrees(MathF.Atan2(pointY - originY, pointX - originX));
        return angle < 0 ? angle + 360 : angle;
    }

    /// <summary>Looks along a bearing. Unturned, an eye looks to the left.</summary>
    public void RotateEye(bool left, bool right, float angle)
    {
        var turn = new Vec3(0, 0, angle + 180);
        if (left)
        {
            m_LeftEye?.LocalAngles = turn;
        }
        if (right)
        {
            m_RightEye?.LocalAngles = turn;
        }
    }

    private static float BearingFrom(Node? eye, Vec3 point) =>
        eye == null ? 0 : GetRelativeAngle(eye.Position.X, eye.Position.Y, point.X, point.Y);

    private IEnumerator JumpyEyes()
    {
        while (true)
        {
            yield return Wait.Seconds(Rng.Range(0.5f, 1.5f));
            RotateEye(left: true, right: true, Rng.Range(0, 360));
        }
    }

    private IEnumerator LoopVocals()
    {
        while (true)
        {
            Express(ExpressionType.Wow);
            yield return Wait.Seconds(SecondsBetweenCries);
        }
    }

    private void Express(ExpressionType expression) => Run<CharacterEmotions>(face => face.PlayExpression(expression));

    private void CalmDown()
    {
        StopRoutine(_darting);
        StopRoutine(_crying);
    }
}
