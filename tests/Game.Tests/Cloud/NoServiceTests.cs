/*
 * Checks the game as it ships, without an account service: the account button gives a notice
 * instead of opening the sign-in, and the account screens have their texts in both languages.
 */
using System.Text.RegularExpressions;
using Rendmark.Game.Tests.Titlescene;
using ZorvathNet.UserInterface;

namespace Rendmark.Game.Tests.Cloud;

public sealed class NoServiceTests
{
    [Fact]
    public void As_shipped_the_account_button_says_that_there_is_no_service()
    {
        using var stage = new TitleStage();
        // Has to be there before the title opens.
        BuiltIn.Load<SceneObject>("OnlineServices")!.Copy();
        stage.Open();
        stage.Player.Click("Account");
        stage.Player.WaitFor("No account service");
        Assert.Null(Stage.Find<SSOManager>());
        stage.AssertNoErrors();
    }

    [Theory, InlineData("en-US"), InlineData("ru-RU")]
    public void Every_text_of_the_account_screens_is_translated(string language)
    {
        string pack = Path.Combine(Repository.Root, "content", "program.pack");
        string table = File.ReadAllText(Path.Combine(pack, "Localization", $"{language}.xliff"));
        IEnumerable<Match> keys = Directory.GetFiles(Path.Combine(pack, "Account"), "*.xml", SearchOption.AllDirectories)
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), " key=\"([^\"]+)\""));
        // Compares plain text: ` key="X"` in a screen needs `<source>X</source>` in the table. The
        // space before `key` in the pattern keeps out attributes that merely end in those letters.
        Assert.All(keys, key => Assert.Contains($"<source>{key.Groups[1].Value}</source>", table));
    }
}
