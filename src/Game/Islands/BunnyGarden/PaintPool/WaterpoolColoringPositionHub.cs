/*
 * Colours things as they register in the pool, and its current children when ChangeChildrenColor
 * is called, with the colour of the green hand.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>What lies in the paint pool, and takes its colour while there is paint in the water.</summary>
public class WaterpoolColoringPositionHub : PositionHub
{
    public GreenHandCenter m_GreenHand = null!;
    public GardensPosterProgress m_PosterProgress = null!;

    public override void OnRegister(PositionBase p, bool leviathating)
    {
        base.OnRegister(p, leviathating);
        ChangeColor(p.Node);
    }

    public void ChangeColor(Node thing)
    {
        var colour = m_GreenHand.GetColor();
        // The original colour means no paint in the water, so things keep the colour they have.
        if (colour.Matches(m_GreenHand.GetOriginalColor()))
        {
            return;
        }
        // A paint receiver comes first; a super egg without one is coloured and also reported to
        // the progress board by its name.
        if (thing.GetBelow<AcrylicsPaintReceiver>() is { } receiver)
        {
            receiver.ChangeColor(colour);
        }
        else if (thing.TryGet<SuperEgg>(out var egg))
        {
            egg.ColorifyOverTime(colour);
            ApplyEggStatusInProgress(thing, colour);
        }
    }

    public void ChangeChildrenColor() => Array.ForEach(Node.ChildrenSnapshot(), ChangeColor);

    public void ApplyEggStatusInProgress(Node egg, Rgba colour) =>
        m_PosterProgress.SetEggStatus(egg.Name, colour, true);
}
