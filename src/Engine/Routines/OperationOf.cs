namespace Rendmark.Engine.Routines;

/// <summary>An <see cref="Operation"/> that ends with a result.</summary>
public class Operation<T> : Operation
{
    /// <summary>Nothing until the work has succeeded.</summary>
    public T? Result { get; private set; }

    public void Succeed(T result)
    {
        Result = result;
        Succeed();
    }
}
