namespace Marrowvale.Game.Creatures;

/// <summary>A call that gathers all fliers on an ellipse around a centre, where they drift until something takes them.</summary>
public class ColorDragonCallCenterRadius : ColorDragonCallBase
{
    private const float SecondsToAnswer = 1;
    private const int InnerPlaces = 3;
    private const int StepsToDrift = 100;
    private const int StepsToJump = 500;
    private const float Drift = 20;

    public Node m_FlyCenterTransform = null!;
    public float m_CenterRadius = 5;
    public float m_ElipsoidYMul = 0.7f;

    /// <summary>Calls in a moment, when the horn or bell has been heard.</summary>
    public virtual void Signal() => StartRoutine(Delayed(Call, SecondsToAnswer));

    public override void Call() => this.CallEveryone();

    public override void Call(BehaviourModelBase model) => this.Send(model, ColorDragonBehaviourModel.AutoFly);

    public override void FlyerStart(CallBaseParameters parameters)
    {
        parameters.Center = m_FlyCenterTransform.Position;
        FlyerCalcNormal(parameters);
    }

    public override void FlyerFixedUpdate(CallBaseParameters parameters)
    {
        var step = parameters.Hash + AdvancedTime.Instance.m_FixedFrame;
        if (step % StepsToDrift == 0)
        {
            Head(parameters, parameters.Normal, -Drift, Drift);
        }

        if ((step + 1) % StepsToJump == 0)
        {
            FlyerCalcNormal(parameters);
        }
    }

    /// <summary>Whether the flier is among the few that have the inner ellipse.</summary>
    public static bool IsPrior(CallBaseParameters? parameters)
    {
        if (ColorDragonLogic.Instance is not { } fliers)
        {
            Log.Error("HIDDEN. isprior ColorDragonLogic.Instance");
            return false;
        }

        if (parameters is null)
        {
            Log.Error("HIDDEN. isprior prm.Model");
            return false;
        }

        return fliers.GetDragonIndex(parameters.Model) < InnerPlaces;
    }

    private void FlyerCalcNormal(CallBaseParameters parameters) =>
        Head(parameters, new(IsPrior(parameters) ? 1 : 2, 0), 0, 360);

    /// <summary>Turns a normal by a random angle, and sends the flier there.</summary>
    private void Head(CallBaseParameters parameters, Vec2 normal, float least, float most)
    {
        parameters.Normal = Vectors.Rotate(normal, Rng.Range(least, most));
        parameters.Position = FlyerCalcPosition(parameters);
    }

    private Vec3 FlyerCalcPosition(CallBaseParameters parameters)
    {
        var height = IsPrior(parameters) ? m_ElipsoidYMul : m_ElipsoidYMul / 2;
        var (x, y) = parameters.Normal * m_CenterRadius;
        return parameters.Center + new Vec3(x, y * height);
    }
}

/// <summary>A gong or drum that all fliers circle as soon as it is struck.</summary>
public class VikingsGongCall : ColorDragonCallCenterRadius
{
    public ClipPlayer m_Animation = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        Call();
        CallSteps.Strike(m_Animation);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        CallSteps.Strike(m_Animation);
    }
}
