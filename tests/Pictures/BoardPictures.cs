/*
 * Photographs the board that SampleQuest has set up, first plain from several sides, then with an
 * outline, a blur and the marks of a line of sight. Each effect is switched on for its own picture
 * and off again, because the same scene is photographed once for every quality level.
 */
using Orvik.Core;

namespace Rendmark.Pictures;

/// <summary>The board as players see it, with everything that can be shown on it.</summary>
internal static class BoardPictures
{
    private static readonly Vector3 Middle = new(5.6f, 0.2f, 3.5f);

    public static void Take(Photographer camera)
    {
        camera.Take("board", Middle, 46, -16, 17.8f);
        camera.Take("gantry", new(6, 0.5f, 3), 30, 18, 9);
        camera.Take("house", new(2, 0.3f, 5.6f), 38, -24, 9.5f);
        camera.Take("yard", new(8.5f, 0.3f, 5), 34, 14, 9);
        TakeSight(camera);

        Material chest = Stage.FindObject("Chest")!.Get<MeshRenderer>()!.Material;
        (chest.OutlineWidth, chest.OutlineColor) = (0.005f, new Color(1, 0.8f, 0.42f));
        camera.Take("outline", new(8, 0.3f, 5), 38, -20, 8);
        chest.OutlineWidth = 0;

        CameraBlur blur = Camera.Main!.Get<CameraBlur>()!;
        blur.Enabled = true;
        camera.Take("veil", Middle, 46, -16, 17.8f);
        blur.Enabled = false;
    }

    /// <summary>What a hero on the southern bank sees.</summary>
    private static void TakeSight(Photographer camera)
    {
        // The camera would skip an unwanted picture by itself; asking first saves filling the
        // grid.
        if (!camera.Wants("sight")) return;
        GameSceneController board = GameSceneController.Instance;
        // The grid must hold the cells before the update, which starts from (4, 0, 1), where
        // Meruvel stands.
        foreach (GameGridCoordinates cell in Stage.FindAll<GameGridCoordinates>())
        {
            cell.ObjectsAtThisCoord = [cell.Object];
            board.AllGameGridCoords[cell.GetGridCoords()] = cell;
        }
        board.OnLoSGridCoordUpdate(board.AllGameGridCoords[new Cell3(4, 0, 1)]);
        camera.Take("sight", Middle, 46, -16, 17.8f);
        board.ClearLOSHighlights();
    }
}
