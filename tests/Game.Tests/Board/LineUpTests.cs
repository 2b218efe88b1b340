/*
 * Fills the enemies' own view through SyncTo and reads back where the previews stand and which are
 * switched on. The constructor gives the view a parent object and a pool of previews, which must
 * be there before the first SyncTo. Places are local to that parent, which is itself shifted to
 * centre the row.
 */
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Board;

/// <summary>How enemies stand in their own view.</summary>
public sealed class LineUpTests : IDisposable
{
    private readonly QuestStage _stage = new();

    public LineUpTests()
    {
        EnemyView view = EnemyView.Instance;
        view.PreviewPoolsParent = Stage.Create("line-up");
        var template = new SceneObject("preview");
        template.Add<EnemyPreview>();
        // Eight are enough for the largest line-up here, which has seven.
        PrefabPool pool = Stage.Create("pool").Add(new PrefabPool { Prefab = template, Size = 8 });
        pool.Object.SetParent(view.PreviewPoolsParent);
        view.EnemyPreviewPools[EnemyTypes.Reanimate] = pool;
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void They_stand_in_two_rows_and_close_up()
    {
        List<SerializedEnemy> enemies = Enumerable.Range(0, 7)
            .Select(_ => new SerializedEnemy(UserCollectionManager.GetEnemy("HAND", true)!)).ToList();
        EnemyView.Instance.SyncTo(enemies);
        // Columns and rows are 2 apart. Three stand in front, three behind them, and the seventh
        // opens the next block at x 6. The row then reaches from 0 to 6, so the parent moves by
        // half of that, to -3.
        Assert.Equal([(0, 0), (2, 0), (4, 0), (0, 2), (2, 2), (4, 2), (6, 0)], enemies.Select(PlaceOf));
        Assert.Equal(-3, EnemyView.Instance.PreviewPoolsParent!.Transform.LocalPosition.X);

        EnemyView.Instance.RemovePreview(enemies[1]);
        Assert.Null(EnemyView.Instance.GetPreview(enemies[1]));
        // All behind the gap move up one place: the third enemy goes from (4, 0) to (2, 0), the
        // last from (6, 0) to (4, 2).
        Assert.Equal([(0, 0), (2, 0), (4, 0), (0, 2), (2, 2), (4, 2)], enemies.Where(enemy => enemy != enemies[1]).Select(PlaceOf));
    }

    [Fact]
    public void The_others_step_aside_for_a_close_up_until_its_enemy_is_gone()
    {
        List<SerializedEnemy> enemies = Enumerable.Range(0, 3)
            .Select(i => new SerializedEnemy(UserCollectionManager.GetEnemy("HAND", true)!) { GUID = $"{i}" }).ToList();
        EnemyView view = EnemyView.Instance;
        view.SyncTo(enemies);
        view.CloseUp = enemies[1];
        Assert.Equal([enemies[1]], ListShown());
        // Syncing again must not bring back those who stepped aside.
        view.SyncTo(enemies);
        Assert.Equal([enemies[1]], ListShown());
        // Nobody clears CloseUp here: the removal of its enemy has to end it.
        view.RemovePreview(enemies[1]);
        Assert.Equal([enemies[0], enemies[2]], ListShown());

        IEnumerable<SerializedEnemy> ListShown() => enemies.Where(enemy => view.GetPreview(enemy) is { Object.IsSwitchedOn: true });
    }

    private static (float, float) PlaceOf(SerializedEnemy enemy)
    {
        Vector3 place = EnemyView.Instance.GetPreview(enemy)!.Transform.LocalPosition;
        return (place.X, place.Z);
    }
}
