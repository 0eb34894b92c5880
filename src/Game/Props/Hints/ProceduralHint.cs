namespace Marrowvale.Game.Props;

/// <summary>A hint that code starts, and that stays until code stops it.</summary>
public class ProceduralHint : StaticHint
{
    public override void ActionDown(Vec3 mousePosition, int index) => m_Pressed = true;

    public override IEnumerator DisableHintTimeMethod(float seconds)
    {
        yield return null;
    }
}
