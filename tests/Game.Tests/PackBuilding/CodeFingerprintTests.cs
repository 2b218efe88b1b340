/*
 * Checks which types a code fingerprint takes in. Root reaches each small type below in a way of
 * its own, from its base class to a type argument in a method that it calls, and never reaches
 * Unused. The second theory asks the same of a library, less what only the types in
 * WorkshopCache.Without need.
 */
using Rendmark.Workshop;

namespace Rendmark.Game.Tests.PackBuilding;

/// <summary>Code that the fingerprint overlooks would leave stale models and pictures in the packs.</summary>
public sealed class CodeFingerprintTests
{
    [Theory]
    [InlineData(typeof(Base), true)]
    [InlineData(typeof(InLambda), true)]
    [InlineData(typeof(InIterator), true)]
    [InlineData(typeof(InInitializer), true)]
    [InlineData(typeof(AsArgument), true)]
    [InlineData(typeof(Beyond), true)]
    [InlineData(typeof(Unused), false)]
    public void It_covers_all_that_a_type_uses_and_no_more(Type other, bool counts) =>
        Assert.Equal(counts, CodeFingerprint.FindUsed(typeof(Root)).Contains(other));

    /// <summary>Or every change of how the board is drawn or pressed would bake all of it again.</summary>
    [Theory]
    [InlineData(typeof(Mesh), true)]
    [InlineData(typeof(Noise), true)]
    [InlineData(typeof(WorldPainter), false)]
    [InlineData(typeof(VertexShading), false)]
    [InlineData(typeof(PaintJob), true)]
    [InlineData(typeof(OpacityGroup), false)]
    [InlineData(typeof(EventSystem), false)]
    public void Of_a_library_it_leaves_out_what_only_the_given_types_use(Type type, bool counts) =>
        Assert.Equal(counts, CodeFingerprint.FindOffered(typeof(Mesh).Assembly, WorkshopCache.Without).Contains(type));

    private class Base;

    private sealed class Root : Base
    {
        public static readonly object First = new InInitializer();

        /// <summary>
        /// Later only hands out the lambda, so the search must enter the lambda's body to meet
        /// InLambda.
        /// </summary>
        public static Func<object> Later() => () => new InLambda();

        /// <summary>
        /// A call of Each runs none of this body until the result is enumerated; the search has to
        /// follow it there.
        /// </summary>
        public static IEnumerable<object> Each()
        {
            yield return InIterator.Make();
            yield return Activator.CreateInstance<AsArgument>();
        }
    }

    private sealed class InLambda;

    private static class InIterator
    {
        /// <summary>
        /// Beyond is two steps from Root: Each calls Make, which names it only as a type argument.
        /// </summary>
        public static object Make() => new List<Beyond>();
    }

    private sealed class InInitializer;

    private sealed class AsArgument;

    private sealed class Beyond;

    private sealed class Unused;
}
