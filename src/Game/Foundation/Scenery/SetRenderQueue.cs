namespace Marrowvale.Game.Foundation;

/// <summary>Fixes when an object and its parts are drawn, whatever their depth.</summary>
public class SetRenderQueue : Component
{
    public int queue = 2002;

    public static void SetQueue(Drawable[] r, int queue) =>
        Array.ForEach(r, drawable => drawable.OwnMaterial.Queue = queue);

    public override void OnActivate() => SetQueue(GetAllBelow<Drawable>(), queue);
}
