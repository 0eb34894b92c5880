/*
 * Stores the range, floor and ground height of a fall in its fields while the base class keeps the
 * time. OnUpdate is empty, so the object's position has to come from elsewhere.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Times a fall and runs its callbacks, but moves nothing.</summary>
public class TweenPositionY : TweenPositionBase
{
    public int m_Floor;
    public float m_GroundZet;
    public float m_FinalZet;

    public static TweenPositionY Begin(
        Node go,
        float duration,
        float from,
        float to,
        float groundZ,
        bool destroyafter,
        Method method,
        OnFinished? fMethod,
        OnFinished? maxValue,
        int floor
    )
    {
        var tween = Between<TweenPositionY>(go, duration, Vec3.Up * from, Vec3.Up * to, fMethod, method);
        tween.m_Floor = floor;
        tween.m_GroundZet = groundZ;
        tween.m_FinalZet = groundZ;
        tween.ignoreTimeScale = false;
        tween.onMaxValue = maxValue;
        // Comes last, so that AtOnce gets the tween with its values and callbacks in place.
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished) { }
}
