/*
 * Turns a kind and a pose number into a mesh. Build looks up the Character for Kind, sets the
 * builder's grain size, and hands the builder over to Sculpt with one of that character's own
 * poses. Kind and Pose are plain fields that Build reads when it runs, so they must be set before
 * it.
 */
namespace Rendmark.Workshop;

/// <summary>A miniature without its base.</summary>
public sealed class Figure : Model
{
    public FigureKind Kind;

    /// <summary>The number of the pose, from 0 on.</summary>
    public int Pose;

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        Character character = Find(Kind);
        b.GrainSize = 0.9f;
        // Characters have different numbers of poses, so the index is clamped: with two poses, 5
        // gives the second and -1 the first. Poses must not be empty, or Math.Clamp throws because
        // its upper bound falls below 0.
        character.Sculpt(b, character.Poses[Math.Clamp(Pose, 0, character.Poses.Length - 1)]);
    }

    /// <summary>
    /// Makes a new character for each call. Dravmir shares the class of Witness and differs by a
    /// flag. Halfsaid has no arm of its own but comes from the default, as does any value that is
    /// not listed, so a forgotten kind shows up as Halfsaid and not as an error.
    /// </summary>
    private static Character Find(FigureKind kind) => kind switch
    {
        FigureKind.Tessaly => new Tessaly(),
        FigureKind.Dorrin => new Dorrin(),
        FigureKind.Meruvel => new Meruvel(),
        FigureKind.Ostra => new Ostra(),
        FigureKind.Pellam => new Pellam(),
        FigureKind.Quillon => new Quillon(),
        FigureKind.Odo => new Odo(),
        FigureKind.LateHand => new LateHand(),
        FigureKind.NoticeServer => new NoticeServer(),
        FigureKind.HiredMourner => new HiredMourner(),
        FigureKind.Stickthief => new Stickthief(),
        FigureKind.BailiffWolf => new BailiffWolf(),
        FigureKind.UnpaidGolem => new UnpaidGolem(),
        FigureKind.SittingTenant => new SittingTenant(),
        FigureKind.Sliver => new Sliver(),
        FigureKind.Barearm => new Barearm(),
        FigureKind.StrictKeeper => new StrictKeeper(),
        FigureKind.Hedgeward => new Hedgeward(),
        FigureKind.WaxNewt => new WaxNewt(),
        FigureKind.HundredYearGuard => new HundredYearGuard(),
        FigureKind.DayHire => new DayHire(),
        FigureKind.MotherQuickset => new MotherQuickset(),
        FigureKind.SergeantLast => new SergeantLast(),
        FigureKind.ManWithTheReceipt => new ManWithTheReceipt(),
        FigureKind.BerritSallow => new BerritSallow(),
        FigureKind.Witness => new Witness(),
        FigureKind.Dravmir => new Witness(isDravmir: true),
        FigureKind.LongGuest => new LongGuest(),
        FigureKind.Forkman => new Forkman(),
        FigureKind.AumeryLisle => new AumeryLisle(),
        _ => new Halfsaid(),
    };
}
