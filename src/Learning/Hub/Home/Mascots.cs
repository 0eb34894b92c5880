using Brindle.Animation;

namespace Marrowvale.Learning.Hub;

/// <summary>The home screen's mascot, who is made when needed and can be lent to other screens.</summary>
public sealed class Mascots : Component
{
    public static Mascots instance = null!;

    public MascotAnimationController? currentSelectedMascot;
    public MascotAnimationController[] MascotList = [];
    public Node mascotPosition = null!;
    public Template mascotAnim = null!;

    /// <summary>One for each <see cref="MascotAnimationHandler.Mascot"/>.</summary>
    public StateGraph[] mascotAnimator = [];
    public int mascotIndex;

    private UiImage? mascotImg;

    public Node? mascot { get; private set; }

    public override void OnCreate()
    {
        if (instance != null)
        {
            Node.Destroy();
            return;
        }
        instance = this;
    }

    public override void OnFirstFrame() => mascotImg = GetBelow<UiImage>();

    public void SetMascot(int index)
    {
        mascotIndex = index;
        SetCharecterState(MascotAnimation.Idle);
    }

    public void SetCharecterState(MascotAnimation state)
    {
        EnableMascotHomeScreen();
        MascotAnimationHandler.ChangeAnimationState(mascotIndex, state.ToString(), mascot!.GetBelow<StateAnimator>());
    }

    public void EnableMascotHomeScreen()
    {
        if (mascot != null)
        {
            return;
        }
        mascot = mascotAnim.Spawn(Node);
        mascot.Position = mascotPosition.Position;
        mascot.GetBelow<StateAnimator>(includeInactive: true)!.Graph = mascotAnimator[mascotIndex];
        mascot.SetActive(true);
    }

    public void DisableMascotHomeScreen()
    {
        if (mascot == null)
        {
            return;
        }
        mascot.Destroy();
        mascot = null;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    public void EnableRaycast(bool takesTouches) => mascotImg.OrNull()?.TakesTouches = takesTouches;

    public string GetTitleName() => Facade.LocalizeText(BrindleDynamicJsonKeys.PreSchool_MainMenu_Intro);

    public int GetCurrentMascotIndex() => mascotIndex;
}
