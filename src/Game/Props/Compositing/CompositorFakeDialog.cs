namespace Marrowvale.Game.Props;

/// <summary>Marks the open station, and lets the back key close it like a dialog.</summary>
public class CompositorFakeDialog : GuiDialogBase
{
    public Compositor m_Compositor = null!;

    public override bool IsDialogOpened() => true;

    public override void CloseDialog()
    {
        if (m_Compositor.IsOpened())
        {
            m_Compositor.StopCompositor();
        }
    }

    public void SetCompositor(Compositor c) => m_Compositor = c;
}
