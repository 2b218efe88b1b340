/*
 * Checks what ZorvLogger and ZorvTester write to the engine's log, at which weight, and what a
 * failed test does beyond that. Their settings are static, so the constructor sets the level and
 * Dispose puts the settings back after each test.
 */
using Severity = ZorvathNet.Utils.ZorvLogger.Severity;

namespace ZorvathNet.Tests;

public sealed class ZorvLoggerTests : IDisposable
{
    private readonly Headless _engine = new();

    public ZorvLoggerTests()
    {
        ZorvLogger.GlobalLogLevel = Severity.Info;
        // Drops what the engine logged while starting, so that the tests can count entries from
        // zero.
        _engine.Entries.Clear();
    }

    public void Dispose()
    {
        ZorvLogger.GlobalLogLevel = null;
        ZorvLogger.EnableTestMode = false;
        ZorvTester.ShowPopUp = null;
        _engine.Dispose();
    }

    [Fact]
    public void A_line_has_time_severity_module_message_and_extra_values()
    {
        // Extra values become JSON in which an enum appears by name, "ë" stays unescaped and null
        // is kept. The empty set of the next call adds no braces at all.
        ZorvLogger.Notice("Gate", "Opened", new() { ["who"] = "Zoë", ["level"] = Severity.Info, ["count"] = 2, ["why"] = null });
        ZorvLogger.Info("Gate", "Closed", []);

        Assert.Matches(
            @"^\[\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{7}Z\]\[Notice\]\[Gate\] Opened \{""who"":""Zoë"",""level"":""Info"",""count"":2,""why"":null\}$",
            _engine.Entries[0].Text);
        Assert.EndsWith("[Info][Gate] Closed", _engine.Entries[1].Text);
    }

    [Fact]
    public void Messages_below_the_level_are_not_even_built()
    {
        // The message is a function that throws, so the test fails if it is called in spite of the
        // level.
        ZorvLogger.Debug("Gate", () => throw new InvalidOperationException());
        Assert.Empty(_engine.Entries);
    }

    /// <summary>
    /// Test mode lowers even a fatal entry to a warning.
    /// </summary>
    [Theory]
    [InlineData(Severity.Info, false, LogSeverity.Log)]
    [InlineData(Severity.Notice, false, LogSeverity.Warning)]
    [InlineData(Severity.Error, false, LogSeverity.Error)]
    [InlineData(Severity.Fatal, true, LogSeverity.Warning)]
    public void The_engine_hears_how_much_an_entry_weighs(Severity severity, bool isTest, LogSeverity weight)
    {
        ZorvLogger.EnableTestMode = isTest;
        ZorvLogger.Log(severity, "Gate", "Creaks");
        Assert.Equal(weight, Assert.Single(_engine.Entries).Severity);
    }

    [Fact]
    public void A_fatal_failure_is_logged_shown_and_thrown()
    {
        bool wasDebug = ZorvLogger.IsDebugBuild;
        ZorvLogger.IsDebugBuild = true;
        var shown = new List<string>();
        ZorvTester.ShowPopUp = (title, text) => shown.Add($"{title}: {text}");

        // A condition that holds leaves no trace, which the single entry and single pop-up below
        // confirm.
        Assert.True(ZorvTester.Test(true, Severity.Fatal, "Gate", "Gone"));
        // The code 7 is joined to the module, giving "Gate-7" in exception, log and pop-up alike.
        var error = Assert.Throws<InvalidOperationException>(() => ZorvTester.Test(false, Severity.Fatal, "Gate", "Gone", 7));
        _engine.Step();
        // Put back before the assertions, so that a failing one does not leave it changed for
        // other tests.
        ZorvLogger.IsDebugBuild = wasDebug;

        Assert.Equal("Gate-7 - Gone", error.Message);
        Assert.EndsWith("[Fatal][Gate-7] Gone", Assert.Single(_engine.Entries).Text);
        Assert.Equal(["Gate-7: Gone"], shown);
    }
}
