namespace Orvik.Qelm;

/// <summary>Tells what the enemy's last activation left to be told.</summary>
public sealed class StartEnemyDelayedTextTree : EnemyDTNode
{
    protected override NodeStatus Execute(SerializedEnemy enemy)
    {
        if (enemy.PrevActivationId == "" || UserCollectionManager.GetEnemyActivation(enemy.PrevActivationId, true) is not { HasDelayedText: true } last
            || GetTree(enemy.Model!, last) is not { } tree) return GoOn();
        return RunEnemyLogic(tree, enemy);
    }

    private static DialogueTreeController? GetTree(EnemyModel model, EnemyActivationModel activation)
    {
        Dictionary<EnemyActivationModel, DialogueTreeController> known = GameController.Instance.DelayedTextTrees;
        if (known.TryGetValue(activation, out DialogueTreeController? tree)) return tree;
        string path = model.GetDelayedTextDialogueTreeAssetPath(activation);
        if (PersistentGameObject.Instance.ABLoader.LoadAsset<DialogueTree>(path) is not { } text) return null;
        return known[activation] = OrvikTools.InstantiateDTC(text);
    }
}
