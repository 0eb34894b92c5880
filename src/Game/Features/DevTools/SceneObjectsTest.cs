namespace Marrowvale.Game.Features;

/// <summary>Checks the ids of the scene's objects, and can set namesakes apart.</summary>
public class SceneObjectsTest : ObjectTest
{
    public override void Do(bool fix)
    {
        base.Do(fix);
        StartAfresh();
        m_Count = 0;
        var things = Stage.FindAll<ObjectBase>();
        Array.ForEach(things, Check);
        Sum($"Scene objects test. {things.Length} objects in scene tested");
    }
}
