namespace Orvik.Core;

/// <summary>Something on the board that can be pressed; it says whether that did anything.</summary>
public interface IClickable
{
    bool Click();
}
