namespace Marrowvale.Game.Features;

/// <summary>A developer's button that moves on to the next language and shows its name.</summary>
public class TEMP_LangButton : HudButton
{
    public WorldText m_Text = null!;

    public override void Do() => this.AtEndOfFrame(() => m_Text.Text = Stage.Find<Testing>()!.ChangeLang());
}
