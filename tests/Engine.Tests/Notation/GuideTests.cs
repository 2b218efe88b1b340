/*
 * Reads the author's guide from the docs folder, takes the XML examples out of it and builds
 * objects from them. Read fails the test at the first problem the reader reports, so the
 * assertions after it only look at what the examples must have filled in.
 */
using System.Text;
using System.Text.RegularExpressions;
using Rendmark.Engine.Notation;
using Rendmark.Engine.Storage;
using Rendmark.Engine.Text;

namespace Rendmark.Engine.Tests.Notation;

/// <summary>What the guide for authors shows must work as it stands there.</summary>
public sealed class GuideTests
{
    public sealed class UIPurse : Component
    {
        public Label? Amount;

        /// <summary>
        /// Stays empty, since the test looks at the target of the button's call and never raises
        /// the signal.
        /// </summary>
        public void OnPurseClicked() { }
    }

    [Fact]
    public void The_examples_of_the_guide_can_be_read()
    {
        string guide = File.ReadAllText(Folders.FindAround(Path.Combine("docs", "notation.md")));
        // The lazy group stops at the next closing fence, so two examples do not run together as
        // one.
        string[] examples = Regex.Matches(guide, "```xml\n(.+?)```", RegexOptions.Singleline)
            .Select(match => match.Groups[1].Value).ToArray();
        // Guards the indexes below and makes a new example in the guide show up here.
        Assert.Equal(2, examples.Length);

        SceneObject purse = Read(examples[0]);
        Assert.IsType<UIPurse>(Assert.Single(purse.Children[1].Get<Button>()!.Clicked.Calls).Target);
        Assert.NotNull(purse.Get<UIPurse>()!.Amount);
        // The second example is a fragment without a root, so it is wrapped in a Stall whose
        // fields it fills.
        Assert.Equal(100, Read($"<Stall>{examples[1]}</Stall>").Get<Stall>()!.Best!.Price);
    }

    private static SceneObject Read(string text)
    {
        var reader = new ContentReader((_, _) => null, problem => Assert.Fail(problem.ToString()));
        return reader.ReadObjects("guide", reader.Parse("guide", new MemoryStream(Encoding.UTF8.GetBytes(text)))!)[0];
    }
}
