/*
 * Checks the stack of small notices: the newest lies at the edge, older ones follow without gaps,
 * and both growing and dismissing move the rest. `AssertStacked` lets the moves finish and then
 * measures the places.
 */
using System.Numerics;
using ZorvathNet.UserInterface;

namespace Rendmark.Game.Tests.Cloud;

public sealed class ToasterTests : IDisposable
{
    private readonly CloudStage _stage = new(signsIn: false);

    public void Dispose() => _stage.Dispose();

    [LinuxFact]
    public void The_newest_lies_at_the_edge_and_the_others_close_up_to_it()
    {
        LayoutRect[] contents = [.. new[] { 80, 60, 100 }.Select(height => MakeContent(height))];
        Toaster[] toasters = [.. contents.Select(content =>
            ToasterController.InstantiateToaster(content, showCloseButton: false, ToasterController.Anchor.TopRight))];
        AssertStacked(toasters);
        contents[2].SizeDelta += Vector2.UnitY;
        AssertStacked(toasters);
        // The content heights are now 101 and 80. The frame around them is the same, so the
        // difference is 21.
        Assert.Equal(21, toasters[2].Rect.Size.Y - toasters[0].Rect.Size.Y);
        toasters[1].Dismiss();
        // A second dismissal must do no harm and take no other notice with it.
        toasters[1].Dismiss();
        AssertStacked(toasters[0], toasters[2]);

        ToasterController.DismissAllToasters();
        _stage.Await(() => Stage.Find<ToasterController>() == null);
        AssertStacked(ToasterController.InstantiateToaster("Another", "", showCloseButton: true, adaptSizeToContent: false));
    }

    private static LayoutRect MakeContent(float height)
    {
        LayoutRect content = LayoutRect.Create("Content");
        // With both anchors on one point, `SizeDelta` is the size itself.
        content.AnchorMin = content.AnchorMax = Vector2.Zero;
        content.SizeDelta = new(300, height);
        return content;
    }

    private void AssertStacked(params Toaster[] oldestFirst)
    {
        _stage.Engine.Step(120);
        // Walks from the newest, at 0, downwards by each height: for contents of 80, 60 and 100,
        // leaving out the frames, the places are 0, -100 and -160. The list of all toasters must
        // keep the oldest first.
        float y = 0;
        foreach (Toaster toaster in oldestFirst.Reverse())
        {
            Assert.Equal(y, toaster.Rect.AnchoredPosition.Y, 0.1f);
            y -= toaster.Rect.Size.Y;
        }
        Assert.Equal(oldestFirst, ToasterController.AllToasters);
    }
}
