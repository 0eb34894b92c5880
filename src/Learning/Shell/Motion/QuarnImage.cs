namespace Marrowvale.Learning.Shell;

/// <summary>Holds a sprite, whether its node is part of a screen or of the world.</summary>
public class QuarnImage : Component
{
    private UiImage? img;
    private SpriteView? sr;

    public override void OnCreate()
    {
        img = Get<UiImage>();
        sr = Get<SpriteView>();
        if (img == null && sr == null)
        {
            EngineLog.Error(Name + " must have image or sprite");
            Enabled = false;
        }
    }

    public void Set(Sprite? sprite)
    {
        img?.Sprite = sprite;
        sr?.Sprite = sprite;
    }

    public Sprite? Get() => img != null ? img.Sprite : sr?.Sprite;
}
