namespace Marrowvale.Game.Islands.Castle;

/// <summary>A flag: furled where it lies, crumpled in the finger, and flying when it is held up or planted.</summary>
public class Flag : ArmsUpMount
{
    private Node? m_FoldedFlag;
    private Node? m_WavingFlag;
    private Node? m_PressedFlag;

    public override void Init()
    {
        m_FoldedFlag = Node.Find("Folded");
        m_WavingFlag = Node.Find("Waving");
        m_PressedFlag = Node.Find("Pressed");
        base.Init();
    }

    public override void SetMountState(MountStates s)
    {
        m_FoldedFlag?.SetActive(s == MountStates.Off);
        m_PressedFlag?.SetActive(s == MountStates.OffButDrag);
        m_WavingFlag?.SetActive(s == MountStates.On);
    }

    public void SetMountStateOnSnap(MountStates state) => SetMountState(state);
}

/// <summary>A socket in which a flag is planted, and flies.</summary>
public class FlagSnapperHolder : SnapperHolder
{
    public override void SnapSilent(Snapper snapper) =>
        snapper.Run<Flag>(flag => flag.SetMountStateOnSnap(MountStates.On));
}
