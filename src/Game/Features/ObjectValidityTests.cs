namespace Marrowvale.Game.Features;

/// <summary>For developers: checks the open scene and all templates, and writes what it finds to the log.</summary>
public class ObjectValidityTests
{
    private List<ObjectTestBase> m_Tests = [];

    public void DoTest()
    {
        m_Tests =
        [
            new SnapperHoldersTest(),
            new TemplatesObjectsTest(),
            new MountsTest(),
            new SnappersTest(),
            new PhysicsTest(),
            new CharacterTest(),
            new InteractablesTest(),
            new AudioControllerTest(),
        ];
        EngineLog.Info("Validation test ...");
        foreach (var test in m_Tests)
        {
            test.Do();
            test.Do(fix: false);
        }
    }

    /// <summary>Repairs the ids of the scene's movable objects.</summary>
    public void RuntimeFix()
    {
        m_Tests = [new DynamicObjectNameTest()];
        EngineLog.Info("Validation ...");
        m_Tests[0].Do(fix: true);
    }

    public void RefreshAllPhysicBodies() => Array.ForEach(Stage.FindAll<PhysicsBody>(), body => body.Refresh());
}
