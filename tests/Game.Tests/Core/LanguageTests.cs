/*
 * Runs the language switch of the persistent game object from start to end and checks what follows
 * it: terms, logo, fonts, sound language and the options dialog. Tests that need content call
 * OpenPacks first; the one about missing packs leaves it out. A switch takes several engine steps,
 * so Switch and WaitForSwitch step the engine until the object says it is done.
 */
using Orvik.Qelm.UI;
using Rendmark.Game.Tests.Packs;
using Rendmark.Game.Tests.UI;
using Rendmark.Look;

namespace Rendmark.Game.Tests.Core;

/// <summary>Switches the language with the content that ships.</summary>
public sealed class LanguageTests : IDisposable
{
    private static readonly string[] NeededPacks = ["localization", "loc/en", "loc/ru", "language/english",
        "language/russian", "audio/android/russian", "qelm/fonts"];

    private readonly Headless _engine = new();
    private readonly PersistentGameObject _root;

    public LanguageTests()
    {
        _root = GameRoot.Create().Get<PersistentGameObject>()!;
        // The current language is static and outlives a test, so it is put back to English before
        // each one.
        TermTables.CurrentLanguage = "English";
    }

    public void Dispose() => _engine.Dispose();

    private void OpenPacks()
    {
        var content = new ContentFolder();
        content.CopyShipped(NeededPacks);
        content.BuildFor(_root.ABLoader);
    }

    private void Switch(string language, string code)
    {
        _root.SwitchLanguage(language, code);
        WaitForSwitch();
    }

    private void WaitForSwitch()
    {
        // Without this check a switch that didn't start would pass, as StepUntil would find its
        // condition met at once.
        Assert.True(_root.IsSwitchingLanguage);
        _engine.StepUntil(() => !_root.IsSwitchingLanguage);
    }

    [Fact]
    public void Texts_logo_and_fonts_follow_the_language()
    {
        OpenPacks();
        _root.InitializeSoundEngine();
        int told = 0;
        _root.LanguageSwitched += () => told++;
        // The start would lay all texts out twice if the fonts didn't begin as the language has them.
        FontAsset[] bodyAtStart = [.. _root.MainFont.Fallbacks], headingAtStart = [.. _root.MainFont2.Fallbacks];
        // Both lists are emptied so that the later comparison can succeed only if the switch fills
        // them again, with the same fonts in the same order as at the start.
        _root.MainFont.Fallbacks = _root.MainFont2.Fallbacks = [];
        Switch("Russian", "ru");

        Assert.Equal(("Russian", "ru", "Да"), (TermTables.CurrentLanguage, TermTables.CurrentCode, OrvikLocalization.Get("UI_YES")));
        Assert.Equal("Russian", _root.CurrentLanguageSettings!.LanguageName);
        // The Russian settings use the logo named "Logo_EN", so this name doesn't mean that the
        // English settings stayed.
        Assert.Equal("Logo_EN", _root.CurrentLanguageSettings.LocalizedLogo!.Name);
        Assert.Equal(bodyAtStart, _root.MainFont.Fallbacks);
        Assert.Equal(headingAtStart, _root.MainFont2.Fallbacks);
        Assert.Equal((1, "Russian"), (told, Sounds.Language));
        Assert.DoesNotContain(_engine.Entries, entry => entry.Severity is LogSeverity.Error or LogSeverity.Exception);
    }

    [Theory]
    [InlineData("English", "en")]
    [InlineData("Russian", "ru")]
    public void Every_font_can_write_a_name_in_any_script(string language, string code)
    {
        OpenPacks();
        _root.InitializeSoundEngine();
        // Starts from the other language, "Russian" for the code "en", so that the switch has
        // something to change.
        TermTables.CurrentLanguage = code == "en" ? "Russian" : "English";
        Switch(language, code);
        // The letters are Cyrillic, Polish, Korean, simplified and traditional Chinese. FindFor
        // may answer with a fallback, and it is the font it returns that must have the letter.
        foreach (FontAsset font in (FontAsset[])[Fonts.Body, Fonts.Story, Fonts.Heading, Fonts.Display])
            Assert.All("Яł우简體", letter => Assert.True(font.FindFor(letter, 700, isItalic: false).Has(letter), $"{font.Name}: {letter}"));
    }

    [Fact]
    public void The_options_switch_it_under_an_open_message_and_wait_until_it_is_done()
    {
        OpenPacks();
        // The message needs its terms before it is shown, and the loading routine gets on only
        // while the engine steps.
        new Operation().Run(_root.ABLoader.LoadBundleRoutine("localization"));
        while (!_root.ABLoader.IsLoaded("localization")) _engine.Step();
        UIGame hub = ShippedHub.Create();
        _root.Messages.DisplayMessage(new MessageRequest("UI_YES"), hub.MessageDialog);
        UIGameSettings options = hub.SettingsDialog;
        options.Show();
        options.Dd_Language.Index = 1;
        // With another language chosen, closing starts the switch and the dialog stays open under
        // its loading sign.
        options.OnOptionsClose();
        Assert.True(options.IsVisible && options.LanguageSwitchLoading.IsVisible);
        WaitForSwitch();
        Assert.Equal("Да", hub.MessageDialog.TextMessage.Text);

        // The loading sign may outlast the switch, so it gets 90 steps to go away.
        _engine.Step(90);
        Assert.False(options.LanguageSwitchLoading.IsVisible);
        Assert.Equal(("Русский", 2), (options.Dd_Language.Caption, options.Dd_Language.Lines.Count));
        // The language is no longer a change now, so this second close really hides the dialog.
        options.OnOptionsClose();
        _engine.Step(30);
        Assert.False(options.IsVisible);
    }

    [Fact]
    public void Without_its_packs_a_language_costs_log_lines_and_the_switch_still_ends()
    {
        // No packs were opened, so settings and terms can't load; Switch returning at all shows
        // that the failure doesn't leave the switch hanging.
        Switch("Chinese (Simplified)", "zh-cn");
        Assert.Contains(_engine.Entries, entry => entry.Text == "Error loading language settings for 'Chinese (Simplified)'");
        Assert.Contains(_engine.Entries, entry =>
            entry.Text == "Error loading csv file Qelm/Localization/QXV04/zh-cn/StoryAct2Localization.csv");
        Assert.Null(_root.CurrentLanguageSettings);
    }
}
