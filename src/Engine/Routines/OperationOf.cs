namespace Rendmark.Engine.Routines;

/// <summary>An <see cref="Operation"/> that ends with a result.</summary>
public sealed class Operation<T> : Operation where T : class
{
    /// <summary>Null until the work has succeeded.</summary>
    public T? Result { get; private set; }

    public void Succeed(T result)
    {
        Result = result;
        Succeed();
    }
}
