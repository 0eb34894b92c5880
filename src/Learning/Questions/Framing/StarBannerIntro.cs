/*
 * Counts a run's questions on screen with bouncing banners while a shared mascot looks on. The
 * first frame starts CountUp, which waits, sets the arc, then shows the banners one after another
 * through Bounce. canNext is false during the count and turns true at its end. The mascot is a
 * single stage node that SeatMascot moves between the intro's holder and that of the completion
 * panel.
 */
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;

namespace Brindle.IntroOutro;

/// <summary>An intro that stands by itself and counts the questions with one star banner each.</summary>
public abstract class StarBannerIntro : Component
{
    private const string MascotsName = "Mascots";
    private const float FirstBannerDelay = 3.8f;
    /// <summary>
    /// Must match the length of StartAngles, and Banners needs at least this many entries.
    /// </summary>
    private const int MostBanners = 5;

    /// <summary>Where the arc starts so that one to five banners hang evenly.</summary>
    private static readonly float[] StartAngles = [270, 247, 225, 202, 180];

    public Node? currentSelectedMascot;

    /// <summary>Each has a label below it, and its star as first child.</summary>
    public Node[] Banners = [];
    public Node Mascotsholder = null!;
    public Node Question_Complete_Panel = null!;
    public Node Question_Complete_Panel_Charecterholder = null!;
    public bool canNext;
    public int numberOfQuestions = 1;

    public override void OnActivate()
    {
        SeatMascot(Mascotsholder);
        Mascots.instance.SetMascot((int)MascotAnimationHandler.Mascot.Owl);
    }

    public override void OnFirstFrame()
    {
        SeatMascot(Mascotsholder);
        StartRoutine(CountUp());
    }

    public IEnumerator QuestionsComplete()
    {
        Question_Complete_Panel.SetActive(true);
        SeatMascot(Question_Complete_Panel_Charecterholder);
        yield return Wait.Seconds(0.1f);
        Mascots.instance.SetCharecterState(MascotAnimation.Dance);
    }

    public void SetMascotAnim(string name) { }

    /// <summary>Takes the place of the single instance, or destroys this screen if it is taken.</summary>
    protected void Claim<T>(ref T instance)
        where T : StarBannerIntro
    {
        // The subclass passes its own static field, as IntroScreenPortrait does; T must be the
        // real type of this object or the cast below throws.
        if (instance != null)
        {
            Node.Destroy();
            return;
        }
        instance = (T)this;
    }

    /// <summary>
    /// Hook for subclasses, called for each banner once it is visible and labelled but before it
    /// bounces.
    /// </summary>
    protected virtual void BannerShown() { }

    private static void SeatMascot(Node holder) => Stage.Find(MascotsName)?.SetParent(holder, keepWorldPose: false);

    private static IEnumerator Bounce(Node banner)
    {
        // Each wait equals the length of the tween before it. The last tween is not awaited, so a
        // banner takes about 0.4 seconds and the next one starts while this one settles at 1.5.
        yield return Wait.Seconds(0.1f);
        ScreenTween.Scale(banner, Vec3.One * 1.9f, 0.2f);
        yield return Wait.Seconds(0.2f);
        ScreenTween.Scale(banner, Vec3.One * 1.2f, 0.1f);
        yield return Wait.Seconds(0.1f);
        ScreenTween.Scale(banner, Vec3.One * 1.5f, 0.2f);
        banner.Children[0].SetActive(true);
    }

    private IEnumerator CountUp()
    {
        canNext = false;
        yield return Wait.Seconds(FirstBannerDelay);
        var total = numberOfQuestions;
        // A run of 3 shows banners 1, 2 and 3 with the arc at 225; a run of 8 shows a single
        // banner reading 8 with the arc at 270. The field then holds the number of banners, so the
        // real count lives on only in total.
        numberOfQuestions = total > MostBanners ? 1 : total;
        if (numberOfQuestions > 0)
        {
            EngineLog.Info($"Show {numberOfQuestions} star");
            Stage.Find("CountBanners")!.Get<UiArc>()!.StartAngle = StartAngles[numberOfQuestions - 1];
        }
        for (var i = 0; i < numberOfQuestions; i++)
        {
            Banners[i].SetActive(true);
            Banners[i].GetBelow<UiLabel>(includeInactive: true)!.Text = (total > MostBanners ? total : i + 1).AsText();
            BannerShown();
            yield return Bounce(Banners[i]);
        }
        canNext = true;
    }
}
