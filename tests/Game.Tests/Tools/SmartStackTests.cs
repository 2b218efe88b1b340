/*
 * Checks that SmartStack, which can count equal values on its top, still returns them singly and
 * in order.
 */
namespace Rendmark.Game.Tests.Tools;

public sealed class SmartStackTests
{
    [Fact]
    public void Equal_values_in_a_row_come_back_one_by_one()
    {
        var stack = new SmartStack<string>();
        foreach (string value in new[] { "a", "a", "b", "a" }) stack.Push(value);
        // Two more of the top value: its run grows from 1 to 3, and the stack from 4 to 6.
        stack.PushCount(2);

        Assert.Equal((6, 3), (stack.Count, stack.PeekCount()));
        Assert.Equal(["a", "a", "b", "a", "a", "a"], stack.GetStackAsList());
        stack.Pop(2);
        Assert.Equal(["a", "b", "a", "a"], [stack.Pop(), stack.Pop(), stack.Pop(), stack.Pop()]);
        Assert.Equal("Stack is empty", Assert.Throws<InvalidOperationException>(() => stack.EqualsTop("a")).Message);
        // Popping more than there is leaves an empty stack and does not throw.
        stack.Pop(10);
        Assert.Equal(0, stack.Count);
    }
}
