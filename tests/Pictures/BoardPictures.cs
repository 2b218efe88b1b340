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

    /// <summary>Marks the cells with their distance from one of them. Nothing here blocks the view.</summary>
    private static void TakeSight(Photographer camera)
    {
        if (!camera.Wants("sight")) return;
        var marks = new SceneObject("Marks");
        Stage.Add(marks);
        SceneObject template = SampleQuest.Load<SceneObject>("CellHighlight");
        for (int z = 0; z < 8; z++)
            for (int x = 0; x < 12; x++)
            {
                bool isGantry = x is 5 or 6 && z is >= 2 and <= 5;
                if (z is 3 or 4 && !isGantry || z >= 5 && x < 5) continue;
                int distance = Math.Max(Math.Abs(x - 4), Math.Abs(z - 1));
                SceneObject mark = template.Copy(marks);
                mark.Transform.Position = new Vector3(x, isGantry ? 1 : 0, z);
                mark.FindBelow<MeshRenderer>()!.SharedMaterial = SampleQuest.Load<Material>($"Sight{Math.Min(distance, 3)}");
                mark.FindBelow<WorldText>()!.Text = distance == 0 ? "" : distance.ToString();
            }
        camera.Take("sight", Middle, 46, -16, 17.8f);
        marks.Destroy();
    }
}
