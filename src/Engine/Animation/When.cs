namespace Marrowvale.Engine.Animation;

/// <summary>What must hold for an animator to follow a link. Combine them with <c>&amp;</c>.</summary>
public sealed class When
{
    private When(Condition[] conditions, float? after = null)
    {
        Conditions = conditions;
        ExitTime = after;
    }

    internal enum Test
    {
        Trigger,
        Equal,
        NotEqual,
        Above,
    }

    /// <summary>The state's clip has played to its end; in a loop, to the end of a round.</summary>
    public static When Finished => After(1);

    internal Condition[] Conditions { get; }
    internal float? ExitTime { get; }

    /// <summary>The state's clip has played this share of its length.</summary>
    public static When After(double share) => new([], (float)share);

    /// <summary>The trigger is set. Following the link uses it up.</summary>
    public static When Trigger(string name) => One(name, Test.Trigger, 0);

    public static When On(string name) => One(name, Test.NotEqual, 0);

    public static When Off(string name) => One(name, Test.Equal, 0);

    public static When Is(string name, int value) => One(name, Test.Equal, value);

    public static When IsNot(string name, int value) => One(name, Test.NotEqual, value);

    public static When Above(string name, float value) => One(name, Test.Above, value);

    public static When operator &(When a, When b) => new([.. a.Conditions, .. b.Conditions], a.ExitTime ?? b.ExitTime);

    private static When One(string name, Test test, float value) => new([new Condition(name, test, value)]);

    internal readonly record struct Condition(string Parameter, Test Test, float Value)
    {
        public bool HoldsFor(float actual) =>
            Test switch
            {
                Test.Equal => actual == Value,
                Test.Above => actual > Value,
                _ => actual != Value,
            };
    }
}
