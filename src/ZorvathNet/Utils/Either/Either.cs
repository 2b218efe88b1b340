namespace ZorvathNet.Utils;

/// <summary>What came of a piece of work: a value, or an error in its place.</summary>
public sealed class Either<T, U>(T? value, U? error) where U : class
{
    public T? Value { get; } = value;

    public U? Error { get; } = error;

    public bool HasError => Error != null;

    public static Either<T, U> newWithValue(T value) => new(value, null);

    public static Either<T, U> newWithError(U error) => new(default, error);
}
