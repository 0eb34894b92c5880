namespace Brindle.MathsTemplate;

/// <summary>An answer panel's event that carries a count: of wrong attempts, or of right options.</summary>
public sealed class OnClickEventWithIntParameter : Signal<int>;
