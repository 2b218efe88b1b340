/*
 * Checks in loaded quests that the golden ground below usable things stays in sight and takes
 * drops, and that names on the board take the presses meant for them and no others. For the sight,
 * MeasureGround lays a grid of samples over the ground, Cover marks those that lie under a low
 * triangle, and Holds decides for a single point. The tests that go through the camera first let
 * the table settle and step the engine, because they turn world places into screen places. Each
 * quest is disposed before another is loaded, as the board is reached through static instances.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Players know what can be used by the golden ground below it, so no model may hide that.</summary>
[Trait("Category", "Slow")]
public sealed class UsableGroundTests
{
    /// <summary>Samples along each side of the ground, and the part of them that must stay in sight.</summary>
    private const int Samples = 16;
    /// <summary>
    /// Of 16 x 16 = 256 samples, 64 must stay free: 64 / 256 is just enough, 63 is not.
    /// </summary>
    private const float InSight = 0.25f;

    /// <summary>Below a crown that hangs higher than this, the ground is seen from the side.</summary>
    private const float Overhang = 0.4f;

    [Fact]
    public void Every_usable_thing_leaves_some_of_its_golden_ground_in_sight()
    {
        // Gathers the failures of all quests before it asserts, so that one run names every hidden
        // ground.
        var hidden = new List<string>();
        foreach (string id in QuestTable.Rows.Keys)
        {
            using var quest = new ShippedQuest(id);
            // AddRange runs the lazy query at once, while the quest is still loaded. Kept for
            // later, it would look at a stage that is already disposed. Inactive things are
            // measured too, since they may appear later in the quest.
            hidden.AddRange(Stage.FindAll<GameInteractable>(includeInactive: true)
                .Select(thing => (thing.Object.Name, Part: MeasureGround(thing))).Where(ground => ground.Part < InSight)
                .Select(ground => $"{id} {ground.Name}: {ground.Part:P0}"));
        }
        Assert.True(hidden.Count == 0, string.Join("\n", hidden));
    }

    [Fact]
    public void Golden_ground_takes_drops_up_to_its_corners()
    {
        using var quest = new ShippedQuest("STORY_QUEST_12");
        foreach (GameInteractable thing in Stage.FindAll<GameInteractable>())
        {
            Box ground = FindGround(thing).Bounds;
            BoxCollider area = thing.Get<BoxCollider>()!;
            // Each ray starts 5 above a corner and reaches 5 below it. Two opposite corners are
            // enough for a box that lies square to the axes, as the other two then lie within it
            // as well.
            foreach (Vector3 corner in (Vector3[])[ground.Min, ground.Max])
                Assert.True(area.TryHit(new Ray(corner + Vector3.UnitY * 5, -Vector3.UnitY), 10, out _), thing.Object.Name);
        }
    }

    [Fact]
    public void A_name_without_golden_ground_explains_itself()
    {
        using var quest = new ShippedQuest("STORY_QUEST_10");
        quest.Table.Settle();
        CaptionHint stair = Stage.FindAll<CaptionHint>().First(caption => caption.Key == "UI_PASSAGE_HINT");
        // The board may still be gliding back from beside a message.
        quest.Engine.Step(60);
        string? told = null;
        // Must listen before the click, since the message begins during the steps that follow it.
        PersistentGameObject.Instance.Messages.MessageDisplayBegin += message => told = message.Key;
        Vector3 seen = GameSceneController.Instance.CameraEncounter.Camera.ToScreen(stair.Transform.Position);
        new TestPlayer(quest.Engine).ClickAt(new Vector2(seen.X, seen.Y));
        quest.Engine.Step(10);
        Assert.Equal(stair.Key, told);

        // What comes then must not wait for it.
        quest.Table.Settle();
        GameController.Instance.EndRound();
        // Clicks directly and without an engine step after EndRound, so the refusal must be in
        // force at once.
        Assert.False(stair.Click());
    }

    [Fact]
    public void A_hero_can_be_dragged_onto_what_lies_behind_a_name()
    {
        using var quest = new ShippedQuest("STORY_QUEST_2");
        quest.Table.Settle();
        quest.Engine.Step(60);
        GameSceneController board = GameSceneController.Instance;
        BoxCollider well = TablePlayer.Thing("Q02_WELL").Get<BoxCollider>()!;
        Vector3 middle = well.Bounds.Center, seen = board.CameraEncounter.Camera.ToScreen(middle);
        SceneObject name = Stage.Create("Name before the well");
        // Puts the name on the line from the well to the camera, a fifth of the way along. The
        // pointer aimed at the well's middle therefore meets the name's collider first.
        name.Transform.Position = Vector3.Lerp(middle, board.CameraEncounter.Camera.Transform.Position, 0.2f);
        name.Add<CaptionHint>();
        SceneObject press = Stage.Create("Press");
        // With its world place not kept, the press moves to the name; otherwise it would stay
        // where it was created, out of the pointer's way, and the test would prove nothing.
        press.SetParent(name, keepWorldPlace: false);
        press.Add<BoxCollider>().Size = new Vector3(0.3f);

        // The arc stands for a drag here: no button is held, and the hover alone shows what a drop
        // would reach.
        board.TargetingArc!.Object.IsSwitchedOn = true;
        quest.Engine.MovePointer(new Vector2(seen.X, seen.Y));
        quest.Engine.Step(2);
        Assert.Same(well, board.CurrentHoverCollider);
    }

    /// <summary>Towards the edges of the picture, a name once took presses far beside it.</summary>
    [Fact]
    public void A_name_takes_the_presses_on_it_and_none_beside_it()
    {
        using var quest = new ShippedQuest("STORY_QUEST_13");
        quest.Table.Settle();
        quest.Engine.Step(60);
        Transform eye = GameSceneController.Instance.CameraEncounter.Camera.Transform;
        CaptionPress[] presses = [.. Stage.FindAll<CaptionPress>()];
        // Without any presses the loop below would pass unseen.
        Assert.True(presses.Length > 3);
        foreach (CaptionPress press in presses)
        {
            WorldText name = press.Object.Parent!.Get<WorldText>()!;
            // Half the plate in world units. A plate of 2 by 0.5 at scale 0.5 gives 0.5 by 0.125,
            // so the points to its right lie 0.4 (on it) and 0.7 (beside it) from the middle.
            Vector2 half = name.PlateSize / 2 * name.Transform.LocalScale.X;
            foreach (Vector2 side in (Vector2[])[Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY])
                foreach ((float way, bool isOn) in ((float, bool)[])[(0.8f, true), (1.4f, false)])
                {
                    Vector2 off = side * half * way;
                    // Steps along the camera's own right and up, not the world's, so that the
                    // points lie beside the middle as the player sees it, also near the edges of
                    // the picture.
                    Vector3 place = name.Transform.Position + eye.Right * off.X + eye.Up * off.Y;
                    Assert.True(isOn == Takes(press, place), $"{name.Text} {side} {way}");
                }
        }

        static bool Takes(CaptionPress press, Vector3 place)
        {
            Camera eye = GameSceneController.Instance.CameraEncounter.Camera;
            Vector3 seen = eye.ToScreen(place);
            // Looks through all hits, not just the nearest, so a thing in front of the press
            // doesn't change the result. Only the first "count" entries of the array are read.
            int count = InputController.RaycastScreen(eye.ScreenRay(new(seen.X, seen.Y)), out RayHit[] hits);
            return hits.Take(count).Any(hit => hit.Collider!.Object == press.Object);
        }
    }

    /// <summary>
    /// First throws when no part has such a material, so a usable thing without golden ground fails
    /// the tests that ask for it.
    /// </summary>
    private static MeshRenderer FindGround(GameInteractable thing) => thing.Object.FindAllBelow<MeshRenderer>(includeInactive: true)
        .First(part => part.SharedMaterial?.Name.EndsWith("Usable", StringComparison.Ordinal) == true);

    /// <summary>The part of the golden ground that is free, seen from above.</summary>
    private static float MeasureGround(GameInteractable thing)
    {
        MeshRenderer[] parts = [.. thing.Object.FindAllBelow<MeshRenderer>(includeInactive: true)];
        MeshRenderer ground = FindGround(thing);
        Box area = ground.Bounds;
        // Starts all free. Cover only ever adds to it, so parts that overlap count once.
        var isCovered = new bool[Samples, Samples];
        foreach (MeshRenderer part in parts)
            if (part != ground && part.Object.IsSwitchedOn) Cover(part, area, isCovered);
        return isCovered.Cast<bool>().Count(covered => !covered) / (float)isCovered.Length;
    }

    private static void Cover(MeshRenderer part, Box area, bool[,] isCovered)
    {
        if (part.Mesh is not { } mesh) return;
        // The area is in world space, so the vertices must be brought there before they are
        // compared.
        Vector3[] corners = [.. mesh.Vertices.Select(vertex => Vector3.Transform(vertex.Position, part.Transform.ToWorld))];
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            (Vector3 a, Vector3 b, Vector3 c) = (corners[mesh.Indices[i]], corners[mesh.Indices[i + 1]], corners[mesh.Indices[i + 2]]);
            float top = MathF.Max(a.Y, MathF.Max(b.Y, c.Y)), foot = MathF.Min(a.Y, MathF.Min(b.Y, c.Y));
            // Skips what lies wholly below the ground or begins too far above it. With the ground
            // at 0, a triangle from 0.3 to 2 covers, one from 0.5 to 2 doesn't.
            if (top < area.Min.Y || foot > area.Min.Y + Overhang) continue;
            for (int x = 0; x < Samples; x++)
            for (int z = 0; z < Samples; z++)
            {
                // Takes the middle of each cell, from 0.5 / 16 to 15.5 / 16 of a side, so no
                // sample lies on the ground's rim.
                Vector3 share = new Vector3(x + 0.5f, 0, z + 0.5f) / Samples;
                isCovered[x, z] |= Holds(a, b, c, area.Min + (area.Max - area.Min) * share);
            }
        }
    }

    /// <summary>
    /// Looks at x and z only, as seen from above. The point is inside when it lies on the same side
    /// of all three edges; either sign will do, so the winding doesn't matter, and a point on an
    /// edge counts. For (0, 0), (0, 1), (1, 0) the point (0.25, 0.25) gives -0.25, -0.5, -0.25 and
    /// is inside, while (1, 1) gives mixed signs.
    /// </summary>
    private static bool Holds(Vector3 a, Vector3 b, Vector3 c, Vector3 point)
    {
        float first = Side(a, b), second = Side(b, c), third = Side(c, a);
        return first >= 0 && second >= 0 && third >= 0 || first <= 0 && second <= 0 && third <= 0;

        float Side(Vector3 from, Vector3 to) => (to.X - from.X) * (point.Z - from.Z) - (to.Z - from.Z) * (point.X - from.X);
    }
}
