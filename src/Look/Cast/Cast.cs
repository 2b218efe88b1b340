namespace Rendmark.Look;

/// <summary>
/// Everybody who has a face. Heroes and villains go by their ids, enemies by their kind, people met on the way by
/// their names.
/// </summary>
public static class Cast
{
    public static readonly IReadOnlyList<Figure> All =
    [
        Heroes.Tessaly, Heroes.Dorrin, Heroes.Meruvel, Heroes.Ostra, Heroes.Pellam, Heroes.Quillon,
        Villagers.Bride, Villagers.Widow, Villagers.Dowager, Villagers.Pig,
        Uplanders.Dravmir, Uplanders.DravmirAwake, Uplanders.Picker,
        Villains.MotherQuickset, Villains.SergeantLast, Villains.BerritSallow, Villains.AumeryLisle, Villains.Receipt,
        TheLiving.Barearm, TheLiving.Stickthief, TheLiving.StrictKeeper, Creatures.UnpaidGolem, Creatures.Sliver, Creatures.BailiffWolf,
        TheDead.Halfsaid, TheDead.SittingTenant, TheLiving.NoticeServer, TheDead.HundredYearGuard,
        Creatures.Hedgeward, TheDead.HiredMourner, Townsfolk.Ilvaine,
        Creatures.Witness, Creatures.Ditto, Creatures.WaxNewt, TheDead.LongGuest, TheDead.LateHand, TheLiving.Forkman, TheLiving.DayHire,
        TheDead.Puddler, TheDead.Pumper, TheDead.Carrier, TheDead.Piler,
        Riverfolk.Tarvo, Riverfolk.Reeve, Riverfolk.ElderBridge,
        Townsfolk.Miller,
        Townsfolk.Odo, Townsfolk.Sixpence, Townsfolk.Wick, Townsfolk.Trader, Townsfolk.TraderAlone, Townsfolk.Alchemist,
        Townsfolk.Smith, Townsfolk.Infirmary, Townsfolk.Auctioneer, Townsfolk.Woodman, BallGuests.Pegg, BallGuests.Sheep,
    ];

    private static readonly Dictionary<string, Figure> ById = All.ToDictionary(figure => figure.Id);

    /// <summary>The figure of an id; null where nobody has it, or nobody drew it yet.</summary>
    public static Figure? Find(string id) => ById.GetValueOrDefault(id);
}
