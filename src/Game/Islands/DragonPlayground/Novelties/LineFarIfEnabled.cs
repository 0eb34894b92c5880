namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A line toy that peeps out whenever it is shown, and leaves touches to a <see cref="LineFarDownPass"/>.</summary>
public class LineFarIfEnabled : LineFar
{
    public override void OnActivate() => SetFar(FarType.Near);

    public override void ActionDown(Vec3 mousePosition, int index) { }

    public override void ActionUp(Vec3 mousePosition) { }

    public override void PostLoad() { }

    public void Down(bool d) => SetFar(d ? FarType.Far : FarType.Near);
}
