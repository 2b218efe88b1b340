using System.Reflection;

namespace ZorvathNet.Utils;

/// <summary>
/// Collects the fields of a record and checks them before there is one. The record has a constructor that takes the
/// builder and isn't public, so that there is no way around the check.
/// </summary>
public abstract class Builder<T> where T : class
{
    /// <summary>Null when all fields are valid.</summary>
    public abstract BuilderErrors[]? Validate();

    public Either<T, BuilderErrors[]> Build(bool mustValidate = true)
    {
        if (mustValidate && Validate() is { } errors) return Either<T, BuilderErrors[]>.newWithError(errors);
        const BindingFlags hidden = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DoNotWrapExceptions;
        return Either<T, BuilderErrors[]>.newWithValue((T)Activator.CreateInstance(typeof(T), hidden, null, [this], null)!);
    }

    /// <summary>A field that can't be used, and why.</summary>
    public sealed class BuilderErrors(string badField, string reason)
    {
        public readonly string badField = badField;
        public readonly string reason = reason;

        public override string ToString() => $"'{badField}' field is badly formatted. The reason is '{reason}'";
    }
}
