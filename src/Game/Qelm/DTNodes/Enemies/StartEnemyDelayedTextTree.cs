/*
 * Looks up the enemy's previous activation and runs the tree for its delayed text. If there is no
 * previous activation, no such text or no asset for it, the tree goes on at once.
 */
namespace Orvik.Qelm;

/// <summary>Tells what the enemy's last activation left to be told.</summary>
public sealed class StartEnemyDelayedTextTree : EnemyDTNode
{
    protected override NodeStatus Execute(SerializedEnemy enemy)
    {
        EnemyActivationModel? last =
            enemy.PrevActivationId == "" ? null : UserCollectionManager.GetEnemyActivation(enemy.PrevActivationId, true);
        return last is { HasDelayedText: true } && GetTree(enemy.Model!, last) is { } tree ? RunEnemyLogic(tree, enemy) : GoOn();
    }

    /// <summary>
    /// Trees are instantiated once per activation and kept in GameController's dictionary. A
    /// missing asset isn't remembered, so the next call tries to load it again.
    /// </summary>
    private static DialogueTreeController? GetTree(EnemyModel model, EnemyActivationModel activation)
    {
        Dictionary<EnemyActivationModel, DialogueTreeController> known = GameController.Instance.DelayedTextTrees;
        if (known.TryGetValue(activation, out DialogueTreeController? tree)) return tree;
        string path = model.GetDelayedTextDialogueTreeAssetPath(activation);
        if (PersistentGameObject.Instance.ABLoader.LoadAsset<DialogueTree>(path) is not { } text) return null;
        return known[activation] = OrvikTools.InstantiateDTC(text);
    }
}
