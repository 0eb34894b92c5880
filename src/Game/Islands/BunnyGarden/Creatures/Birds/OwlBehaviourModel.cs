namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The mother owl.</summary>
public class OwlBehaviourModel : ComplexBirdBehaviourModel;

/// <summary>A duckling, which runs for fish instead of seeds.</summary>
public class DuckSlaveBehaviourModel : ChickenSlaveBehaviourModel
{
    public override bool FoodTest(FoodParameters food) => food.Name.Contains("Fish", StringComparison.Ordinal);
}

/// <summary>A nest or perch. The bird that the child puts in it makes it the home of its own chicks.</summary>
public class OwlSnapperHolder : SnapperHolder
{
    public ComplexBirdHome m_Home = null!;

    /// <summary>It lies on the ground, and is not raised.</summary>
    public bool m_Ground;

    public VikingsChickenType GetHomeType() => m_Home.GetChickenType();

    public void SetHomeType(VikingsChickenType type) => m_Home.SetChickenType(type);

    /// <summary>Swaps kinds with the holder whose home was that bird's.</summary>
    public void ExchangeIfNeeded(VikingsChickenType t)
    {
        foreach (var other in Stage.FindAll<OwlSnapperHolder>(includeInactive: true))
        {
            if (other != this && other.GetHomeType() == t)
            {
                other.SetHomeType(GetHomeType());
                SetHomeType(t);
            }
        }
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.Run<BeeAnimator>(animator => animator.Play(FlierSteps.LayClip));
        NoteHen(snapper, seated: true);
        snapper.GetParentObject()?.Run<ComplexBirdBehaviourModel>(bird => ExchangeIfNeeded(bird.GetChickenType()));
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        NoteHen(snapper, seated: false);
        snapper.Run<BeeAnimator>(animator => animator.Play(AnimalSteps.IdleClip));
    }

    /// <summary>Chicks cannot walk up to a raised nest, so they wait below as they do for a hen that is carried.</summary>
    private void NoteHen(Snapper snapper, bool seated) =>
        snapper
            .GetParentObject()
            ?.Run<VikingsChickenBehaaviourModel>(hen =>
            {
                if (!m_Ground)
                {
                    GroundPath
                        .Instance.OrNull()
                        ?.SetDragPosition(seated, hen.GetChickenType(), seated ? snapper.Node.Position.XY : Vec2.Zero);
                }
                ExchangeIfNeeded(hen.GetChickenType());
            });
}

/// <summary>The nest by the duck pond.</summary>
public class DucksSnapperHolder : OwlSnapperHolder;

/// <summary>An owlet, which never looks for food.</summary>
public class OwlChildBehaviourModel : BroodChickBehaviourModel
{
    private static readonly List<int> Owlets = [];

    protected override List<int> Brood => Owlets;
}

/// <summary>The home that is the owls' at first.</summary>
public class OwlHome : ComplexBirdHome;

/// <summary>The grown pheasant.</summary>
public class PheasantBehaviourModel : ComplexBirdBehaviourModel;

/// <summary>A pheasant chick, which comes for grubs.</summary>
public class PheasantChildBehaviourModel : BroodChickBehaviourModel
{
    private static readonly List<int> Chicks = [];

    protected override List<int> Brood => Chicks;

    public override bool FoodTest(FoodParameters food) => KindOf(food) is "StoneWorm2";
}

/// <summary>The home that is the pheasants' at first.</summary>
public class PheasantHome : ComplexBirdHome;

/// <summary>The pheasant's nest in the grass.</summary>
public class PheasantSnapperHoled : OwlSnapperHolder;

/// <summary>The grown parrot.</summary>
public class PorrotBehaviourModel : ComplexBirdBehaviourModel;

/// <summary>A parrot chick, which comes for nuts.</summary>
public class PorrotChildBehaviourModel : BroodChickBehaviourModel
{
    private static readonly List<int> Chicks = [];

    protected override List<int> Brood => Chicks;

    public override bool FoodTest(FoodParameters food) => KindOf(food) is "Garden_Nuts2" or "Garden_Nuts1";
}

/// <summary>The home that is the parrots' at first.</summary>
public class PorrotHome : ComplexBirdHome;

/// <summary>The parrot's perch.</summary>
public class PorrotSnapperHolder : OwlSnapperHolder;
