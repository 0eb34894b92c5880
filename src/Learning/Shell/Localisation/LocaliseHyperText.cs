namespace Marrowvale.Learning.Shell;

/// <summary>A localised label whose links open a web page or a new mail when they are tapped.</summary>
public sealed class LocaliseHyperText : LocaliseText, IClickListener
{
    public override void OnCreate()
    {
        base.OnCreate();
        TakesTouches = true;
    }

    public bool Listens(PointerAction action, PointerEvent pointer) => LinkAt(pointer.Position) is not null;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (LinkAt(pointer.Position) is not { } target)
        {
            return;
        }

        if (target.Contains("http"))
        {
            OutsideLinks.OpenPage(target);
        }
        else
        {
            OutsideLinks.OpenMail(target);
        }
    }
}
