/*
 * Shows the credits of one product at a time, each in its own scroller. Show puts all scrollers
 * back and opens the one for LastCompletedCampaign; the tabs go through DisplayProductCredits,
 * which hides the former credits and starts the new ones from the top. The way back leads to the
 * title screen, unless NextCampaignProductId was set before.
 */
namespace Orvik.Qelm.Titlescene;

/// <summary>The credits, a tab for each product.</summary>
public sealed class CreditsScreenController : TitlesceneScreenTemplate
{
    /// <summary>For the core set, then for the second act.</summary>
    public CreditScroller[] CreditScrollers = [];

    private CreditScroller? _currentCredits;

    /// <summary>The product whose credits open first.</summary>
    public string LastCompletedCampaign { get; set; } = "";

    /// <summary>While set, the way back leads to the instructions for this product.</summary>
    public string NextCampaignProductId { get; set; } = "";

    public override void Show(bool tween)
    {
        base.Show(tween);
        Initialize();
    }

    public void Initialize()
    {
        Reset();
        DisplayProductCredits(LastCompletedCampaign);
    }

    public void Reset()
    {
        // If it were kept, DisplayProductCredits would take the credits hidden below for open ones
        // and return early.
        _currentCredits = null;
        foreach (CreditScroller credits in CreditScrollers)
        {
            credits.ResetTextPosition();
            Leave(credits, tween: false);
        }
    }

    public void DisplayProductCredits(string productId)
    {
        // Every id but that of the second act leads to the first entry, so the array needs both,
        // in this order.
        CreditScroller credits = CreditScrollers[productId == DataConstants.PRODUCT_KEYNAME_ACT_2 ? 1 : 0];
        // A press on the open tab would otherwise start its text over.
        if (credits == _currentCredits) return;
        if (_currentCredits != null) Leave(_currentCredits, tween: true);
        credits.Show(tween: true);
        credits.Initialize();
        _currentCredits = credits;
    }

    public void OnProductClicked_QXV01() => DisplayProductCredits(DataConstants.PRODUCT_KEYNAME_CORE);

    public void OnProductClicked_QXV04() => DisplayProductCredits(DataConstants.PRODUCT_KEYNAME_ACT_2);

    public void OnBackClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        TitlesceneScreenTemplate next = Title.Titlescreen;
        if (NextCampaignProductId != "")
        {
            Title.NextCampaignInstructions.SyncTo(NextCampaignProductId);
            next = Title.NextCampaignInstructions;
            // Good for one way back only; the next one leads to the title screen again.
            NextCampaignProductId = "";
        }
        Hide(tween: true, isTweened =>
        {
            Reset();
            next.Show(isTweened);
        });
    }

    private static void Leave(CreditScroller credits, bool tween)
    {
        credits.Hide(tween);
        if (credits.SelectedHighlight != null) credits.SelectedHighlight.IsSwitchedOn = false;
    }
}
