/*
 * Builds the terms dialog on a given layer and binds it to a BrindleTerms component on that layer.
 * The three points come from a table and are laid out from top to bottom, with the decline and
 * accept buttons beneath them.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Accounts;
using static Marrowvale.Content.Learning.AccountParts;

namespace Marrowvale.Content.Learning;

/// <summary>The terms on one card: what is kept, where, and how to be rid of it.</summary>
internal static class TermsPanel
{
    private static readonly (string Picture, string Heading, string Text)[] Points =
    [
        ("Chart", "Account_Terms_WhatHeading", "Account_Terms_What"),
        ("House", "Account_Terms_WhereHeading", "Account_Terms_Where"),
        ("Broom", "Generic_DeleteData_ HEADER", "Generic_DeleteData_ DESCRIPTION"),
    ];

    public static void Build(Node layer)
    {
        var terms = layer.Add<BrindleTerms>();
        var dialog = layer.AddDialog("TermsPanel", Key("Account_Terms_Title"), 1800, 1010);
        // Only the dialog is hidden, not the layer that carries the component.
        terms._termsPanel = dialog.Node.Hidden();
        // Closing the dialog counts as declining, since it runs the same handler as the decline
        // button.
        dialog.Close.OnClick(terms.DeclineTerms);
        foreach (var (index, (picture, heading, text)) in Points.Index())
        {
            // The index starts at 0, so the points sit at 290, 54 and -182. A fourth would land at
            // -418, on top of the buttons at -390.
            var point = dialog.Card.AddBox($"Point{index + 1}").At(0, 290 - index * 236);
            point.AddDrawing(picture, 210).At(-730, 0);
            point.AddHeading("Heading", Key(heading), 1420, 46).Aligned(Alignment.Left).At(120, 76);
            point.AddLabel("Text", Key(text), 1420, 156, 38).Aligned(Alignment.TopLeft).At(120, -34);
        }
        terms._declineButton = dialog
            .Card.AddPillButton("Decline", Key("Account_Terms_Decline"), Tone.Cream, 560, Icon.Cross)
            .At(-310, -390)
            .OnClick(terms.DeclineTerms)
            .Node;
        terms._acceptButton = dialog
            .Card.AddPillButton("Accept", Key("Account_Terms_Accept"), Tone.Green, 560, Icon.Tick)
            .At(310, -390)
            .OnClick(terms.AcceptTerms)
            .Node;
    }
}
