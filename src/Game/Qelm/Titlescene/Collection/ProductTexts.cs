namespace Orvik.Qelm.Titlescene;

/// <summary>What stands on the box of a product.</summary>
internal static class ProductTexts
{
    public static void Show(ProductModel product, Label act, Label actName, Label productName)
    {
        act.Term = "UI_ACT_" + product.Act.ToString()["Act".Length..];
        actName.Term = product.ActName;
        productName.Term = product.ProductName;
        // A box that is named after its act says so once.
        actName.Object.IsSwitchedOn = actName.Text != productName.Text;
    }
}
