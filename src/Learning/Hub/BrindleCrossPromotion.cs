using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Hub;

/// <summary>Lists the publisher's other games, and now and then advertises one. Every link lies behind the gate.</summary>
public sealed partial class BrindleCrossPromotion : Component
{
    private const int IconSize = 180;

    public Template CrossPromotionTemplate = null!;

    private Node _crossPromotionPanel = null!;
    private Node _crossPromotionContent = null!;

    public static BrindleCrossPromotion Instance { get; private set; } = null!;

    public override void OnCreate()
    {
        if (Instance != null)
        {
            EngineLog.Warning($"{nameof(BrindleCrossPromotion)} already exists!");
            Destroy();
            return;
        }

        Instance = this;
    }

    public override void OnFirstFrame()
    {
        _crossPromotionPanel = Node["CrossPromoPanel"];
        _crossPromotionContent = _crossPromotionPanel["Scroll View"].Children[0].Children[0];
        CrossPromotionInterface.CreateInstance(this);
        StartRoutine(CrossPromotionInterface.GetInstance.GetCrossPromotionGames(GameName));
    }

    public void OpenCrossPromoPanel() => _crossPromotionPanel.SetActive(true);

    public void CloseCrossPromoPanel() => _crossPromotionPanel.SetActive(false);

    public void LocalisePanel() { }

    public void CrossPromotionGamesRecieved(List<CrossPromotionInterface.CrossPromotionGame> games)
    {
        foreach (var game in games)
        {
            var entry = CrossPromotionTemplate.Spawn(_crossPromotionContent);
            var element = entry.Get<BrindleCrossPromotionElement>()!;
            element.Id = game.Id;
            element.Link = game.Link;
            entry.GetBelow<UiLabel>(includeInactive: true)!.Text = game.Name;
            entry.Get<UiButton>()!.Clicked.Add(() => CrossPromotionElementClicked(element));

            var icon = new PixelTexture(IconSize, IconSize);
            entry.GetBelow<UiImage>(includeInactive: true)!.Sprite = new(
                icon,
                new Rect(0, 0, IconSize, IconSize),
                Vec2.Zero
            );
            StartRoutine(CrossPromotionInterface.GetInstance.GetCrossPromotionGameImage(game.IconLink, icon));
        }
    }

    public void CrossPromotionElementClicked(BrindleCrossPromotionElement element) =>
        OutsideLinks.OpenBehindGate(element.Link + GameName);
}
