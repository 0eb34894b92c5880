namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A toy on a line, whose end shoots out under a finger and comes back soon after.</summary>
public class LineFar : InteractableObject
{
    private const float ReturnSeconds = 0.4f;

    public Node[] m_FarTransforms = [];
    public Vec3 m_NearPosition;
    public Vec3 m_FarPosition;

    public enum FarType
    {
        Zero,
        Near,
        Far,
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        CancelCall(nameof(SetFarFalse));
        SetFar(FarType.Far);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        CallLater(nameof(SetFarFalse), ReturnSeconds);
    }

    public override void PostLoad() => SetFarFalse();

    public override void OnDeactivate() => SetFarFalse();

    public void SetFarFalse() => SetFar(FarType.Zero);

    public void SetFar(FarType a)
    {
        var place = a switch
        {
            FarType.Far => m_FarPosition,
            FarType.Near => m_NearPosition,
            _ => Vec3.Zero,
        };
        Array.ForEach(m_FarTransforms, end => end.LocalPosition = place);
    }
}

/// <summary>The part of a peeping line toy that a finger sends out all the way.</summary>
public class LineFarDownPass : InteractableObject
{
    private const float ReturnSeconds = 0.8f;

    public LineFarIfEnabled m_Far = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        CancelCall(nameof(Up));
        m_Far.Down(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        CallLater(nameof(Up), ReturnSeconds);
    }

    public void Up() => m_Far.Down(false);
}

/// <summary>A line toy that peeps out whenever it is shown, and leaves touches to a <see cref="LineFarDownPass"/>.</summary>
public class LineFarIfEnabled : LineFar
{
    public override void OnActivate() => SetFar(FarType.Near);

    public override void ActionDown(Vec3 mousePosition, int index) { }

    public override void ActionUp(Vec3 mousePosition) { }

    public override void PostLoad() { }

    public void Down(bool d) => SetFar(d ? FarType.Far : FarType.Near);
}
