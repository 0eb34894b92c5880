namespace Marrowvale.Harness;

/// <summary>A fresh world on a stepped clock.</summary>
public class TestWorld;
