/*
 * Holds when the user's collection gives a product for the id, which is fixed in the task.
 */
namespace Orvik.Qelm.Tasks.Conditions;

public sealed class CheckProductOwned : ConditionTask
{
    [Saved, DatabaseModelRefAttributeNC(typeof(ProductModel))] private string _productId = "";

    public override string Info => $"<b>{_productId}</b> == Owned";

    protected override bool OnCheck() => UserCollectionManager.GetProduct(_productId, true) != null;
}
