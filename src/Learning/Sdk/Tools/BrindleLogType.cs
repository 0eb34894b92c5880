namespace Marrowvale.Learning.Sdk;

/// <summary>How much the learning layer logs; a higher level says more.</summary>
public enum BrindleLogType
{
    Error = 0,
    Warning = 1,
    Debug = 2,
    Verbose = 3,
}
