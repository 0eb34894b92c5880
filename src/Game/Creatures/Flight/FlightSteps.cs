namespace Marrowvale.Game.Creatures;

/// <summary>The steps that the states of inertial fliers have in common.</summary>
public static class FlightSteps
{
    public static LeviathanInertionBehaviourModel Flier(this PlacementModelBase model) =>
        (LeviathanInertionBehaviourModel)model.m_Parent;

    /// <summary>Hands over to a state in the air if the flier has to be there.</summary>
    public static bool SwitchIfMustFly(this PlacementModelBase model, string state)
    {
        var mustFly = model.Flier().MustFly();
        if (mustFly)
        {
            model.m_Parent.CreatePlacementModel(state);
        }

        return mustFly;
    }

    /// <summary>Makes the finger's last step the flier's momentum.</summary>
    public static void FollowFinger(this PlacementModelBase model, ref Vec2 last, Vec2 finger)
    {
        model.Flier().SetInertionVector(finger - last);
        last = finger;
    }

    /// <summary>From here on the flier is in the air, and calls may summon it.</summary>
    public static void TakeOff(this PlacementModelBase model)
    {
        ColorDragonLogic.Instance?.RegisterAutoFly(model.m_Parent);
        model.Flier().SetFlyMode(true);
    }

    public static void Land(this PlacementModelBase model)
    {
        model.Flier().SetFlyMode(false);
        ColorDragonLogic.Instance?.UnregisterAutoFly(model.m_Parent);
    }
}
