/*
 * Checks small helpers without any engine: email addresses, list extensions, time spans, formats
 * and the generic Builder. The nested Hero and HeroBuilder serve only the builder test.
 */
using ZorvathNet.Utils.Extensions;

namespace ZorvathNet.Tests;

public sealed class ValueHelperTests
{
    /// <summary>
    /// The case with a line break at its end is there because a pattern closed by $ would let it
    /// through.
    /// </summary>
    [Theory]
    [InlineData("ada@lovelace.org", true)]
    [InlineData("a.da+quest@two.lovelace.museum", true)]
    [InlineData("\"ada l\"@lovelace.org", true)]
    [InlineData("ada@[127.0.0.1]", true)]
    [InlineData("ada@x.org", false)]
    [InlineData("a..da@lovelace.org", false)]
    [InlineData("ada-@lovelace.org", false)]
    [InlineData("ada@lovelace.or9", false)]
    [InlineData("ada@lovelace.org\n", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void Knows_email_addresses(string? text, bool isValid) =>
        Assert.Equal(isValid, EmailFormatValidator.IsValidEmail(text));

    [Fact]
    public void Lists_may_be_missing_or_empty()
    {
        List<int>? missing = null;
        // Diff works both ways: 1 and 2 are only in the first list, 4 only in the second, and the
        // repeated 2 comes once.
        Assert.Equal([1, 2, 4], new[] { 1, 2, 2, 3 }.Diff([3, 4]));
        Assert.Equal(-1, new List<int> { -5, -3 }.Max());
        Assert.Equal((-1, 0, 0), (missing.Max(), missing.Sum(), missing.RemoveLast()));
        // The sum wraps around instead of throwing.
        Assert.Equal(int.MinValue, new List<int> { int.MaxValue, 1 }.Sum());
        Assert.Null(new List<int?> { null }.Max());
    }

    /// <summary>
    /// Seconds are rounded, so 0.9996 counts as one, and units of zero are left out: 1216800 is 14
    /// days plus 7200 seconds.
    /// </summary>
    [Theory]
    [InlineData(0.4, "")]
    [InlineData(0.9996, "1 second")]
    [InlineData(90, "1 minute 30 seconds")]
    [InlineData(1216800, "2 weeks 2 hours")]
    public void Spells_out_time_spans(double seconds, string text) =>
        Assert.Equal(text, TimeSpan.FromSeconds(seconds).ToStringExtended());

    [Fact]
    public void Writes_numbers_colours_and_dates()
    {
        Assert.Equal("ff", Format.HexStringFromString("255"));
        Assert.Equal("FF8000", Color.FromBytes(255, 128, 0).ToHex(includeAlpha: false));
        // The stamp counts milliseconds, here one day. Conversion to UTC keeps the result
        // independent of the machine's time zone.
        Assert.Equal(new DateTime(1970, 1, 2), DateTimeExtension.UnixTimeStampToDateTime(86_400_000).ToUniversalTime());
    }

    [Theory]
    [InlineData("Ada", true, true)]
    [InlineData("", true, false)]
    [InlineData("", false, true)]
    public void A_builder_checks_before_it_builds(string name, bool mustValidate, bool isBuilt)
    {
        var result = new HeroBuilder(name).Build(mustValidate);
        Assert.Equal(!isBuilt, result.HasError);
        Assert.Equal(isBuilt ? name : null, result.Value?.Name);
    }

    private sealed class Hero
    {
        /// <summary>
        /// Nothing here calls it, and being private it can be reached from Builder only by
        /// reflection, so its parameter must remain the builder.
        /// </summary>
        private Hero(HeroBuilder builder) => Name = builder.Name;

        public string Name { get; }
    }

    private sealed class HeroBuilder(string name) : Builder<Hero>
    {
        public string Name => name;

        /// <summary>
        /// Null stands for no errors. Build(false) succeeds even with an empty name.
        /// </summary>
        public override BuilderErrors[]? Validate() => name == "" ? [new("name", "empty")] : null;
    }
}
