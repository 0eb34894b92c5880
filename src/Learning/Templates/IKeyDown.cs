namespace Brindle.MathsTemplate;

/// <summary>A keypad, which is handed the label of each key that the child presses.</summary>
public interface IKeyDown<in T>
{
    void OnKeyPress(T text);
}
