namespace Marrowvale.Game.WorldMap;

/// <summary>The title screen with a second button, which leads straight to Santa's workshop.</summary>
public class IntroXmas2021 : Intro
{
    public UiButton m_XmasButton = null!;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        m_PlayButton.Clicked.Add(OnPlay);
        m_XmasButton.Clicked.Add(OnXmas);
    }

    public void OnXmas()
    {
        GuiSounds.Click();
        (StateManager.Current as IntroState)?.XmasJump();
    }
}
