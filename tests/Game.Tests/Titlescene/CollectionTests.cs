/*
 * Plays through the collection screen of the title as a player would: paging boxes, adding and
 * taking out a product, and reading the warnings on its page. Each test prepares products or
 * saves, opens the title through the TitleStage and then clicks by visible text or object name.
 * Ownership lives in the static UserCollectionManager, so the tests check it there as well as on
 * the screen.
 */
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.Titlescene;

public sealed class CollectionTests : IDisposable
{
    private readonly TitleStage _stage = new();

    public void Dispose() => _stage.Dispose();

    private void OpenCollection()
    {
        _stage.Player.Click("Collection");
        // Waits are counted in frames; 90 are one and a half seconds at 60 frames a second.
        _stage.Wait(90);
    }

    private bool[] See(params string[] products) => Array.ConvertAll(products, _stage.Player.Sees);

    [Fact]
    public void Small_boxes_are_paged_round_and_round()
    {
        _stage.Open();
        ProductModel[] boxes = Array.ConvertAll([1, 2, 3, 4, 5],
            number => TestContent.Read<ProductModel>($"<ProductModel id='BOX_{number}' type='SmallBox' productName='Box {number}' "
                + "actName='Road' textureAssetPath='Qelm/Textures/Products/Rendmark.png'/>"));
        // Adds the five boxes to the products already there. The first page reaches up to Box 4,
        // so Box 5 needs a second one.
        UserCollectionManager.Initialize([.. UserCollectionManager.GetProducts(ownedOnly: false), .. boxes]);
        OpenCollection();
        Assert.Equal([true, true, false, false], See("Box 1", "Box 4", "Box 5", "Road"));
        // Left on the first page wraps round to the last one, and Right from there wraps back to
        // the first.
        _stage.Player.Click("Left");
        Assert.Equal([false, false, true], See("Box 1", "Box 4", "Box 5"));
        _stage.Player.Click("Right");
        Assert.Equal([true, true, false], See("Box 1", "Box 4", "Box 5"));
    }

    [Fact]
    public void A_product_brings_its_content_and_takes_it_away()
    {
        _stage.Open();
        OpenCollection();
        foreach (bool owns in (bool[])[true, false])
        {
            _stage.Player.Click("The Long Supper");
            _stage.Wait(30);
            // The place is looked up once, before the first click changes the page. The second
            // click lands on the same spot, whatever stands there by then, and must not undo the
            // first.
            Vector2 place = ScreenWatch.PlaceOf(ScreenWatch.Find(owns ? "I own this" : "Take out")!);
            _stage.Player.ClickAt(place);
            _stage.Wait(30);
            _stage.Player.ClickAt(place);
            Assert.Equal(owns, UserCollectionManager.GetCampaign("Campaign_2", ownedOnly: true) != null);
            Assert.Equal(owns, _stage.Player.Sees("In your collection"));
            // Leads back to the list, where the next pass has to click the product again.
            _stage.Player.Press(Key.Escape);
            _stage.Wait(30);
        }
    }

    [Fact]
    public void A_box_can_be_added_while_the_title_still_opens_the_packs_of_the_heroes()
    {
        // Load without Open leaves the title in the middle of its opening, which is the time this
        // test is about.
        _stage.Load();
        ProductModel box = UserCollectionManager.GetProduct("PRODUCT_CORE_SET", ownedOnly: false)!;
        for (int frame = 0; frame < 120; frame++)
        {
            // Even frames take the box out and odd ones put it back, so ownership flips 120 times
            // while the title loads.
            UserCollectionManager.SetIsOwnedWithContent(box, frame % 2 > 0);
            _stage.Wait();
        }
        Assert.Empty(_stage.Engine.Errors);
    }

    [Fact]
    public void Who_takes_out_a_box_in_play_hears_first_which_campaigns_need_it()
    {
        TitleStage.Own("PRODUCT_ACT_2", true);
        TestSaves.Add(1, "The Supper Club", products: ["PRODUCT_CORE_SET", "PRODUCT_ACT_2"]);
        // This save has only the core set, so the warning must name the campaigns of slots 1 and 3
        // but not this one.
        TestSaves.Add(2, "Early Birds");
        TestSaves.Add(3, "Late Birds", products: ["PRODUCT_CORE_SET", "PRODUCT_ACT_2"]);
        _stage.Open();
        OpenCollection();
        _stage.Player.Click("The Long Supper");
        _stage.Wait(30);
        // The first pass answers with the button that Escape would press and keeps the box; the
        // second takes it out. The order matters, since a box that is gone cannot be taken out
        // again.
        foreach (bool isKept in (bool[])[true, false])
        {
            _stage.Player.Click("TakeOut");
            Assert.True(_stage.Player.Sees("If you take it out, you can’t go on with “The Supper Club”, “Late Birds” until it is back."));
            _stage.Player.Click(TitlesceneController.Instance.CollectionManager.ActProductDetails.InUseWarning
                .FindAllBelow<Button>(includeInactive: false).Single(button => button.AnswersEscape == isKept).Object);
            Assert.Equal(isKept, _stage.Player.Sees("In your collection"));
        }
    }

    [Fact]
    public void The_page_of_a_box_warns_whoever_cannot_read_it()
    {
        _stage.Open();
        // Set before the page opens. The warning stays away in the language the test starts with
        // and appears once the game speaks Russian.
        UserCollectionManager.GetProducts(ownedOnly: false).First(product => product.Id == "PRODUCT_ACT_2").SupportedLanguages = default;
        OpenCollection();
        _stage.Player.Click("The Long Supper");
        _stage.Wait(30);
        Assert.False(SeesWarning());
        _stage.SpeakRussian();
        _stage.Wait();
        Assert.True(SeesWarning());
    }

    /// <summary>
    /// Looks the text up at each call, so it is compared in the language that is spoken at that
    /// moment.
    /// </summary>
    private bool SeesWarning() => _stage.Player.Sees(OrvikLocalization.Get("UI_PRODUCT_NOT_TRANSLATED"));
}
