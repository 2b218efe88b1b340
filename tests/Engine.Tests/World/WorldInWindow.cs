/*
 * Runs one named job in a real window of 800 by 600 and turns its result into an exit code: null
 * means success, and a text describes the fault. Two jobs go through the quality levels and
 * compare pixels of the drawn picture with the place where the camera's own arithmetic puts a
 * sign. The third replaces scene after scene and watches the memory of the process. The helpers at
 * the end build the camera and the meshes for them.
 */
using System.Diagnostics;
using Rendmark.Engine.Interface;
using Rendmark.Engine.Platform;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Values;
using Rendmark.Engine.World;
using SkiaSharp;

namespace Rendmark.Engine.Tests.World;

/// <summary>Draws small worlds in a window. It writes what went wrong into the error stream and ends with 1.</summary>
internal static class WorldInWindow
{
    /// <summary>
    /// The number of corners in a row of the large mesh.
    /// </summary>
    private const int Size = 400;

    public static void Run(string job)
    {
        Application.Start();
        Display.IsSynced = false;
        if (!Window.Open("World", 800, 600)) Environment.Exit(1);
        string? fault = job switch
        {
            nameof(FindThings) => FindThings(),
            nameof(HideBehindStillThings) => HideBehindStillThings(),
            _ => ChangeScenes(),
        };
        Window.Close();
        if (fault == null) return;
        Console.Error.WriteLine(fault);
        Environment.Exit(1);
    }

    /// <summary>Red, green and blue signs must be drawn where the camera says that they are, at every quality.</summary>
    public static string? FindThings()
    {
        Camera camera = MakeCamera();
        (Vector3 Place, Color Color)[] signs =
            [(new(2, 0, 3), new(1, 0, 0)), (new(-1, 1.5f, 6), new(0, 1, 0)), (new(0, -0.5f, -1), new(0, 0, 1))];
        foreach ((Vector3 place, Color color) in signs)
        {
            SceneObject sign = Stage.Create("sign");
            sign.Transform.Position = place;
            sign.Add(new MeshRenderer { Mesh = MakeSign(), SharedMaterial = new Material { Kind = MaterialKind.Print, Color = color } });
        }
        // A camera that draws into a texture must not disturb the interface.
        MakeCamera().Target = new RenderTexture(64, 128);
        LayoutRect root = LayoutRect.Create("root");
        root.Object.Add<Canvas>();
        LayoutRect panel = LayoutRect.Create("panel", root.Object);
        (panel.AnchoredPosition, panel.Size) = (new Vector2(-300, 200), new Vector2(20));
        panel.Object.Add<Image>().Color = new Color(1, 1, 0);
        // The loop has no condition: it ends at the first fault or at the last quality, before the
        // number could leave the list.
        for (Display.Quality = 0; ; Display.Quality++)
        {
            Window.RunFrame();
            using SKBitmap picture = SKBitmap.FromImage(Window.TakePicture());
            // The panel's middle is 300 left of and 200 above the middle of the window at (400,
            // 300), which is pixel (100, 100) counted from the top left.
            if (picture.GetPixel(100, 100) != SKColors.Yellow) return $"The interface is not in its place at quality {Display.Quality}.";
            foreach ((Vector3 place, Color color) in signs)
            {
                Vector3 seen = camera.ToScreen(place);
                // Screen places count from the bottom and picture rows from the top, so a Y of 0
                // is row 599.
                SKColor pixel = picture.GetPixel((int)seen.X, Screen.Height - 1 - (int)seen.Y);
                Vector3 found = new(pixel.Red, pixel.Green, pixel.Blue), wanted = new(color.R, color.G, color.B);
                // The wanted colour has a single 1, so the first product is the strength of that
                // channel and the second the sum of the other two. For a red sign, (200, 20, 10)
                // gives 200 and 30 and passes; white gives 255 and 510 and fails.
                if (Vector3.Dot(found, wanted) < 100 || Vector3.Dot(found, Vector3.One - wanted) > 60)
                    return $"At {seen} there is {pixel} instead of {color} at quality {Display.Quality}.";
            }
            if (Display.Quality == Display.QualityNames.Count - 1) return null;
        }
    }

    /// <summary>What stands still is kept as a picture, which must hide what lies behind it, and change when something moves.</summary>
    public static string? HideBehindStillThings()
    {
        Camera camera = MakeCamera();
        Stage.Create("lamp").Add<Surroundings>();
        SceneObject wall = Stage.Create("wall"), sign = Stage.Create("sign");
        // Scaled by 9, the wall reaches 2.7 to each side of its middle. The line from the camera
        // at (0, 4, -12) to the sign at (0, 0, 6) passes the wall's plane at a height of 1.33,
        // well within it.
        wall.Transform.LocalScale = new Vector3(9);
        wall.Add(new MeshRenderer { Mesh = MakeSign() });
        sign.Transform.Position = new Vector3(0, 0, 6);
        sign.Add(new MeshRenderer
        {
            Mesh = MakeSign(),
            SharedMaterial = new Material { Kind = MaterialKind.Print, Color = new Color(0, 1, 0) },
        });
        for (Display.Quality = 0; ; Display.Quality++)
        {
            foreach (bool isHidden in (bool[])[true, false])
            {
                // Moved 8 to the side, the wall begins at x = 5.3 and leaves the view of the sign
                // free. This move comes after the wall was kept as a picture, so an outdated one
                // would still hide the sign.
                wall.Transform.Position = isHidden ? Vector3.Zero : new Vector3(8, 0, 0);
                // It is kept from the second picture on.
                for (int frame = 0; frame < 4; frame++) Window.TakePicture().Dispose();
                using SKBitmap picture = SKBitmap.FromImage(Window.TakePicture());
                Vector3 seen = camera.ToScreen(sign.Transform.Position);
                SKColor pixel = picture.GetPixel((int)seen.X, Screen.Height - 1 - (int)seen.Y);
                bool isGreen = pixel.Green > 100 && pixel.Red < 60;
                // Both true means that the sign shines through the wall; both false means that it
                // is missing although nothing hides it.
                if (isGreen == isHidden) return $"There is {pixel} at quality {Display.Quality}, and the wall hides it: {isHidden}.";
            }
            if (Display.Quality == Display.QualityNames.Count - 1) return null;
        }
    }

    /// <summary>Whatever a scene brought to the graphics card must leave with it.</summary>
    public static string? ChangeScenes()
    {
        Display.Quality = 0;
        long before = 0;
        for (int change = 0; change < 200; change++)
        {
            // This takes away the camera as well, so the scene is built anew in each round.
            Stage.Replace("next", []);
            MakeCamera();
            Stage.Create("lamp").Add<Surroundings>();
            Stage.Create("large").Add(new MeshRenderer { Mesh = MakeLarge() });
            for (int frame = 0; frame < 10; frame++) Window.RunFrame();
            // The first hundred rounds let caches and pools fill up, so that they do not count as
            // a loss.
            if (change == 100) before = MeasureMemory();
        }
        long grown = MeasureMemory() - before;
        // 99 more scenes follow the first measurement. At about 4 MB for each large mesh, keeping
        // them would add almost 400 MB, far above the limit of 100.
        return grown > 100 << 20 ? $"A hundred scenes left {grown >> 20} MB behind." : null;
    }

    /// <summary>
    /// From 12 behind and 4 above, a tilt of 20 degrees down aims the middle of the view close to
    /// the origin.
    /// </summary>
    private static Camera MakeCamera()
    {
        SceneObject eye = Stage.Create("eye");
        eye.Transform.Position = new Vector3(0, 4, -12);
        eye.Transform.LocalAngles = new Vector3(20, 0, 0);
        return eye.Add(new Camera { FieldOfView = 40 });
    }

    private static Mesh MakeSign()
    {
        MeshVertex[] corners = [At(-1, -1), At(1, -1), At(1, 1), At(-1, 1)];
        // Two triangles that share the diagonal from corner 0 to corner 2 make a square 0.6 wide.
        return new Mesh(corners, [0, 1, 2, 0, 2, 3]);

        static MeshVertex At(float x, float y) => new() { Position = new Vector3(x, y, 0) * 0.3f, Color = uint.MaxValue };
    }

    /// <summary>About 4 MB.</summary>
    private static Mesh MakeLarge()
    {
        var corners = new MeshVertex[100_000];
        // A grid of 250 rows with 400 corners each, scaled to less than 1 in both directions.
        for (int i = 0; i < corners.Length; i++) corners[i].Position = new Vector3(i % Size, 0, i / Size) / Size;
        // One tiny triangle is enough: the corners are there to fill memory, not to be drawn.
        return new Mesh(corners, [0, 1, Size]);
    }

    private static long MeasureMemory()
    {
        // Garbage is cleared first, so that the number shows what is still held. The working set
        // covers the whole process, and so also memory that the runtime's collector does not
        // manage.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        return Process.GetCurrentProcess().WorkingSet64;
    }
}
