/*
 * Keeps at most one spawned mascot for the home screen and plays its animations. SetMascot stores
 * the index and asks for Idle; SetCharecterState first makes sure a mascot exists, through
 * EnableMascotHomeScreen, and then changes the state of its animator. DisableMascotHomeScreen
 * destroys it, and the next change of state spawns a new one. The index and the spawned node are
 * the state these methods share.
 */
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
    /// <summary>
    /// Picks the graph in mascotAnimator when a mascot is spawned and is passed along with each
    /// change of state, so it must be a valid index of that array.
    /// </summary>
    public int mascotIndex;

    private UiImage? mascotImg;

    /// <summary>
    /// Null means that none is spawned; EnableMascotHomeScreen and DisableMascotHomeScreen both
    /// return early on the strength of it.
    /// </summary>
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
        // A mascot that exists keeps the graph it was spawned with. This method applies a new
        // mascotIndex only after DisableMascotHomeScreen has run.
        if (mascot != null)
        {
            return;
        }
        mascot = mascotAnim.Spawn(Node);
        mascot.Position = mascotPosition.Position;
        // The search includes inactive nodes because the copy is switched on only afterwards, when
        // its graph and position are in place.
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
        // Without this, the next EnableMascotHomeScreen would take the destroyed node for a living
        // one and might not spawn another.
        mascot = null;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    /// <summary>
    /// Does nothing before the first frame has looked up the image, or if there is no image below
    /// this node.
    /// </summary>
    public void EnableRaycast(bool takesTouches) => mascotImg.OrNull()?.TakesTouches = takesTouches;

    public string GetTitleName() => Facade.LocalizeText(BrindleDynamicJsonKeys.PreSchool_MainMenu_Intro);

    public int GetCurrentMascotIndex() => mascotIndex;
}

/// <summary>What the home screen's mascot can do. A state is named after the mascot, "_" and one of these.</summary>
public enum MascotAnimation
{
    /// <summary>
    /// SetCharecterState passes the member's name on through ToString, so spelling and case count:
    /// renaming rocket_fire, for example, would ask the animator for another state.
    /// </summary>
    Idle,
    Critical_Thinking,
    Dance,
    disappointment,
    Error,
    Explaining,
    Explaining_eyes_open,
    Finding_the_solution,
    Giggle,
    Group_pose,
    Idle_Looking_Left_Right,
    Idle_ToeTapping,
    Information,
    interactively_talk_laugh,
    Laugh,
    learning_time,
    Lever_Pull,
    Lever_Push,
    Media_Literacy,
    meditation_breathing,
    Pointing_Left,
    Pointing_down_Anim,
    Pointing_Right,
    Pointing_Up,
    rocket_fire,
    run,
    run_flip,
    Startled,
    Thinking,
    try_again,
    Walk,
    walk_box,
    well_done,
    well_done2,
}
