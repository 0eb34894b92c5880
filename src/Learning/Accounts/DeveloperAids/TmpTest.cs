using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Accounts;

/// <summary>Adds the first picture of one sprite sheet after another to a label, to look them over.</summary>
public sealed class TmpTest : Component
{
    public UiLabel Tmp = null!;
    public int From;
    public int to;

    public override void OnFirstFrame() => StartRoutine(Addtext());

    public IEnumerator Addtext()
    {
        do
        {
            yield return Wait.Seconds(1);
            Tmp.Text += $" <size=400><sprite=\"MT_SpriteSheet_0{From.AsText()}\" index=0>";
        } while (++From <= to);
    }
}
