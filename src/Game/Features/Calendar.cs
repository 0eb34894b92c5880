/*
 * Shows and hides the calendar window, and works out for each box whether its day has come and its
 * present is unpacked. Refresh collects the boxes' mark names, ticks off those found in the island
 * saves, and hands each box its state. Only then does it call the handler's Init, which relies on
 * the permissions the boxes have just set. Opening the window refreshes again, so newer saves
 * count.
 */
using System.Globalization;

namespace Marrowvale.Game.Features;

/// <summary>What is known of one day's present.</summary>
public class CalendarEntityClass
{
    public bool m_Unpacked;
}

/// <summary>The advent calendar: a box for each day, which leads to that day's present.</summary>
public class Calendar : GuiDialogBase
{
    private const string GuiOwner = "Calendar";

    public Node m_WindowTransform = null!;
    public Vec3 m_HiddenPos;
    public Vec3 m_VisiblePos;

    private bool m_Open;

    public override void OnCreate()
    {
        Refresh();
        m_WindowTransform.LocalPosition = m_HiddenPos;
    }

    public override bool IsDialogOpened() => m_Open;

    public override void CloseDialog() => SetDialogOpen(false);

    public void OnButton() => SetDialogOpen(true);

    public void OnBack() => SetDialogOpen(false);

    public void SetDialogOpen(bool open)
    {
        // Without a change of state nothing runs, so the state elements are switched once per
        // opening or closing.
        if (open == m_Open)
        {
            return;
        }

        m_Open = open;
        m_WindowTransform.LocalPosition = open ? m_VisiblePos : m_HiddenPos;
        if (open)
        {
            Refresh();
        }

        StateManager.ShowStateElements(!open, GuiOwner);
    }

    public void Refresh()
    {
        var boxes = GetAllBelow<CalendarItem>();
        // Boxes with the same mark name share one entry; without Distinct the dictionary would
        // throw on the second.
        var marks = boxes
            .Select(box => box.GetMarkName())
            .Distinct()
            .ToDictionary(name => name, _ => new CalendarEntityClass());
        foreach (
            var text in SaveKeys.AllIslandKeys().Distinct().Select(RegistryManager.Instance.Registry.Load).Distinct()
        )
        {
            SafeRun(() => MarkUnpacked(marks, text));
        }

        var today = Misc.GetTimeInt();
        foreach (var box in boxes)
        {
            var name = box.GetMarkName();
            var day = box.GetTimeInt();
            // The look comes from a hash of the name, not from chance, so a box keeps it from one
            // refresh to the next.
            box.SetParameters(
                TextHash.Of(name),
                available: today >= day,
                marks[name].m_Unpacked,
                thisDay: today == day
            );
        }

        Run<CalendarItemAnimationHandler>(handler => handler.Init());
    }

    private static void MarkUnpacked(Dictionary<string, CalendarEntityClass> marks, string save)
    {
        // An empty save counts as one without things.
        var things = save.Length == 0 ? [] : RecordJson.Read<SaveData>(save).DynamicObjects;
        foreach (var thing in things.Where(thing => IsOfThisDecember(thing.Id)))
        {
            // Things whose template belongs to no box are passed over.
            marks.GetValueOrDefault(RegistratorNamesAndIds.TruncateId(thing.Id))?.m_Unpacked = true;
        }
    }

    /// <summary>Earlier years' keepsakes are still about. The suffix of an id begins with the second of its making.</summary>
    private static bool IsOfThisDecember(string id)
    {
        // A thing counts if it is no older than December is. At 2.5 days into the month that is
        // 216000 seconds, so one made 200000 seconds ago counts and one made 220000 ago does not.
        // Earlier in the year the span is negative, and nothing already made counts.
        var season = Clock.Now - new DateTime(Clock.Now.Year, 12, 1);
        var time = RegistratorNamesAndIds.GetExtension(id).Split('_')[0];
        return int.TryParse(time, CultureInfo.InvariantCulture, out var made)
            && EpochTime.GetTime() - made <= season.TotalSeconds;
    }
}

/// <summary>Lets the calendar's waiting boxes wobble in turn.</summary>
public class CalendarItemAnimationHandler : Component
{
    private const float LoneBoxRest = 2;

    public List<CalendarItemAnimation> m_BoxList = [];

    private List<CalendarItemAnimation> m_AnimatingBoxList = [];
    private CalendarItemAnimation? m_CurrentAnimating;
    private int m_Index;
    private float m_AdditionalDelay;

    public void Init()
    {
        m_AnimatingBoxList = m_BoxList.FindAll(box => box.CanAnimate());
        Misc.Shuffle(m_AnimatingBoxList);
    }

    public override void OnPhysicsStep()
    {
        // With several boxes the delay stays at or below zero, so the next wobble starts on the
        // first step after the last one ends.
        if (m_CurrentAnimating?.IsPlaying() != true && (m_AdditionalDelay -= Clock.PhysicsDelta) <= 0)
        {
            StartAnimation();
        }
    }

    public void StartAnimation()
    {
        var count = m_AnimatingBoxList.Count;
        if (count == 0)
        {
            return;
        }

        // The list may have become shorter since the last wobble.
        m_CurrentAnimating = m_AnimatingBoxList[m_Index % count];
        m_CurrentAnimating.PlayRandom();
        // Wraps round: with three boxes the index runs 0, 1, 2, 0.
        m_Index = (m_Index + 1) % count;
        if (count == 1)
        {
            m_AdditionalDelay = LoneBoxRest;
        }
    }
}
