/*
 * Builds the screen that the derived benchmarks measure. The constructor starts the application
 * afresh, opens a window if there is none, builds the parts and runs frames until their pictures
 * are painted. Derived constructors run after that, so they find Graphics filled and can read its
 * textures.
 */
using Raylib_cs;
using Rendmark.Look;

namespace Rendmark.Benchmarks.Interface;

/// <summary>A screen of 300 parts among 2,000 objects, in a real window. Needs a screen, if only a virtual one.</summary>
public abstract class WindowBenchmark : SideBySide
{
    private const int Parts = 300;
    private const int Objects = 2000;

    private static readonly (string Style, Vector2 Size)[] Kinds =
    [
        (WidgetStyles.Button, new(240, 64)), (PartStyles.Slab, new(300, 180)), (PartStyles.Well, new(160, 60)),
        (WidgetStyles.IconButton, new(64, 64)), (PartStyles.Bar, new(200, 16)), (PartStyles.Row, new(260, 80)),
    ];

    protected WindowBenchmark()
    {
        // The screen of the benchmark before is still there.
        Application.End();
        Application.Start();
        Root = LayoutRect.Create("Root");
        // Otherwise a frame would last as long as the screen's refresh, however little work it
        // had.
        Display.IsSynced = false;
        if (!Window.IsOpen && !Window.Open("Benchmark", 1920, 1080)) throw new InvalidOperationException("Start this under xvfb-run.");
        HouseStyle.Register();
        Build();
        // The painting goes on while frames run. It must be over before anything is timed, or its
        // cost would fall into the first measurements.
        for (Operation ahead = PaintShop.PaintAhead(Root.Object); !ahead.IsDone;) Window.RunFrame();
        Window.RunFrame();
    }

    protected LayoutRect Root { get; }

    protected List<Graphic> Graphics { get; } = [];

    /// <summary>
    /// The caller ends the frame with NativeWindow.ShowDrawing.
    /// </summary>
    protected static void BeginEmptyFrame()
    {
        NativeWindow.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
    }

    private void Build()
    {
        Root.Object.Add<CanvasScaler>();
        Root.Object.Add<Canvas>();
        for (int i = 0; i < Parts; i++)
        {
            (string style, Vector2 size) = Kinds[i % Kinds.Length];
            LayoutRect rect = LayoutRect.Create("Part", Root.Object);
            // On a real screen hardly two parts are as large as each other.
            rect.Size = size + new Vector2(i / Kinds.Length, 0);
            // Scatters the parts over x from -800 to 799 and y from -450 to 449, the same in every
            // run. Part 20 gets 1940 % 1600 - 800 = -460 and 1220 % 900 - 450 = -130.
            rect.AnchoredPosition = new(i * 97 % 1600 - 800, i * 61 % 900 - 450);
            if (i % 3 == 2) AddLabel(rect, i);
            else AddPanel(rect, style);
        }
        // The 1,700 holders draw nothing. Even ones hang on the root, odd ones on a graphic:
        // number 301 goes below Graphics[1].
        for (int i = Parts; i < Objects; i++) LayoutRect.Create("Holder", i % 2 == 0 ? Root.Object : Graphics[i % Parts].Object);
    }

    private void AddPanel(LayoutRect rect, string style)
    {
        var panel = rect.Object.Add<Panel>();
        panel.Style = style;
        Graphics.Add(panel);
    }

    private void AddLabel(LayoutRect rect, int number)
    {
        var label = rect.Object.Add<Label>();
        label.Text = $"Figure {number}";
        Graphics.Add(label);
    }
}
