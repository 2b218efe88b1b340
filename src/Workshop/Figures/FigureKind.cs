/*
 * Lists the values for Figure.Kind; Tessaly, being first, is zero and thus what an unset Kind
 * means.
 */
namespace Rendmark.Workshop;

/// <summary>Everybody who has a figure.</summary>
public enum FigureKind
{
    Tessaly,
    Dorrin,
    Meruvel,
    Ostra,
    Pellam,
    Quillon,
    Odo,
    LateHand,
    HiredMourner,
    Stickthief,
    BailiffWolf,
    UnpaidGolem,
    SittingTenant,
    Halfsaid,
    Sliver,
    NoticeServer,
}
