namespace Rendmark.Engine.Graphs;

/// <summary>A question that a tree asks: at a branch, or before it offers an answer to the players.</summary>
public abstract class ConditionTask : TreeTask
{
    protected abstract bool OnCheck();

    /// <summary>An error in the question counts as no.</summary>
    public bool Check()
    {
        try
        {
            return OnCheck();
        }
        catch (Exception error)
        {
            Log.Exception(error, Tree.Owner);
            return false;
        }
    }
}
