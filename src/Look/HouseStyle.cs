/*
 * Ties each style name to the object that paints it, by filling the Painters registry that the
 * rest of the drawing goes through. Register is the way in for the running game: it sets up fonts,
 * text styles and text pictures, then hands over to private methods that each bind one family of
 * styles by hand. RegisterPlaces is a separate way in, and finds its painters by reflection
 * instead. The class keeps no state of its own. A painter gets its colours and flags here, once,
 * so two looks of one painter class need two names and two instances.
 */
namespace Rendmark.Look;

/// <summary>Makes everything that the game is drawn with known to the engine.</summary>
public static class HouseStyle
{
    /// <summary>What the interface is painted with while the game runs. Called once, before the first screen.</summary>
    public static void Register()
    {
        // No step catches an exception, so one that fails here stops the start and leaves the
        // groups after it unregistered.
        Fonts.Register();
        TextStyles.Register();
        TextPictures.Register();
        RegisterWidgets();
        RegisterPanels();
        RegisterPeople();
        RegisterSigns();
        RegisterMaps();
        RegisterTitle();
    }

    /// <summary>
    /// The pictures behind stories, which only the pack builder paints: a start of the game needn't wait for them. A place's
    /// style is the name of its class. One that is made with an enum has a style for each value: the first is the plain name,
    /// the others follow it, as in "QuarryPaid".
    /// </summary>
    public static void RegisterPlaces()
    {
        // The search takes in indirect subclasses too, and leaves out abstract ones because they
        // can't be created. A new place in this assembly is therefore registered without a line
        // here, and renaming its class renames its style.
        foreach (Type type in typeof(Place).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Place)) && !type.IsAbstract))
        {
            // Single throws unless a place has exactly one public constructor. That constructor
            // takes nothing or one enum: two parameters would land in the first branch and fail in
            // CreateInstance, and a single one of another type would fail in GetValues. GetValues
            // sorts by number, not by place in the source, so the lowest value gets the plain
            // name. A class Quarry with the values A = 0, B = 1 and C = 2 gives "Quarry",
            // "QuarryB" and "QuarryC". Cast<object> keeps the values boxed as their enum, so that
            // the constructor accepts them and the text shows their names.
            if (type.GetConstructors().Single().GetParameters() is not [{ ParameterType: var states }])
                Painters.Register(type.Name, (Place)Activator.CreateInstance(type)!);
            else
                foreach ((int index, object state) in Enum.GetValues(states).Cast<object>().Index())
                    Painters.Register(index == 0 ? type.Name : $"{type.Name}{state}", (Place)Activator.CreateInstance(type, state)!);
        }
    }

    /// <summary>
    /// The list is kept by hand: a new widget style needs its own line here, or this class gives it
    /// no painter.
    /// </summary>
    private static void RegisterWidgets()
    {
        Painters.Register(WidgetStyles.Button, new ButtonPainter(ButtonColors.Plain));
        Painters.Register(WidgetStyles.MainButton, new ButtonPainter(ButtonColors.Main));
        Painters.Register(WidgetStyles.DangerButton, new ButtonPainter(ButtonColors.Danger));
        Painters.Register(WidgetStyles.IconButton, new IconButtonPainter());
        Painters.Register(WidgetStyles.Toggle, new TogglePainter());
        Painters.Register(WidgetStyles.Tab, new TabPainter());
        // The slider's track and fill use the same painter classes as Bar and BarFill among the
        // people's styles, so a change to either class shows in both places. Only the knob is the
        // slider's own.
        Painters.Register(WidgetStyles.Slider, new BarPainter());
        Painters.Register(WidgetStyles.SliderFill, new BarFillPainter());
        Painters.Register(WidgetStyles.SliderKnob, new SliderKnobPainter());
        // The text field and the drop-down share one class and differ by this flag alone, so their
        // frames change together.
        Painters.Register(WidgetStyles.TextField, new TextFieldPainter(opens: false));
        Painters.Register(WidgetStyles.Caret, new CaretPainter());
        Painters.Register(WidgetStyles.TextSelection, new PlainPainter(Palette.Patina.Fade(0.4f)));
        Painters.Register(WidgetStyles.DropDown, new TextFieldPainter(opens: true));
        Painters.Register(WidgetStyles.Menu, new MenuPainter());
        Painters.Register(WidgetStyles.MenuRow, new MenuRowPainter());
        Painters.Register(WidgetStyles.ScrollBar, new ScrollBarPainter());
        Painters.Register(WidgetStyles.ScrollKnob, new ScrollKnobPainter());
        Painters.Register(WidgetStyles.Focus, new FocusPainter());
    }

    private static void RegisterPanels()
    {
        Painters.Register(PartStyles.Ground, new GroundPainter());
        Painters.Register(PartStyles.Room, new RoomPainter());
        // Both slabs come from one class and differ only in this number, 60 against 36. A change
        // inside SlabPainter reaches the two of them.
        Painters.Register(PartStyles.Slab, new SlabPainter(60));
        Painters.Register(PartStyles.SmallSlab, new SlabPainter(36));
        Painters.Register(PartStyles.Page, new PagePainter());
        Painters.Register(PartStyles.Answer, new AnswerPainter());
        Painters.Register(PartStyles.Row, new RowPainter());
        Painters.Register(PartStyles.Segment, new SegmentPainter());
        Painters.Register(PartStyles.MenuItem, new MenuItemPainter());
        Painters.Register(PartStyles.Well, new WellPainter());
        Painters.Register(PartStyles.Band, new BandPainter());
        Painters.Register(PartStyles.Tooltip, new TooltipPainter());
        Painters.Register(PartStyles.News, new NewsPainter());
        Painters.Register(PartStyles.NamePlate, new NamePlatePainter());
        Painters.Register(PartStyles.Plate, new PlatePainter());
        Painters.Register(PartStyles.Rule, new RulePainter());
        Painters.Register(PartStyles.Rend, new RendPainter());
        Painters.Register(PartStyles.Veil, new VeilPainter());
    }

    private static void RegisterPeople()
    {
        Painters.Register(PartStyles.Portrait, new PortraitPainter());
        Painters.Register(PartStyles.Token, new TokenPainter());
        // A card is split into three styles, plate, face and light, and all three are built from
        // the same FaceCard value. Keep it the same within a set, or the layers are drawn for
        // different cards. The enemy's set below follows the same pattern, with Ember for its
        // light where the hero has Patina.
        Painters.Register(PartStyles.HeroCard, new CardPlatePainter(FaceCard.Hero));
        Painters.Register(PartStyles.HeroFace, new CardFacePainter(FaceCard.Hero));
        Painters.Register(PartStyles.HeroLight, new CardLightPainter(FaceCard.Hero, Palette.Patina));
        Painters.Register(PartStyles.EnemyTab, new CardPlatePainter(FaceCard.Enemy));
        Painters.Register(PartStyles.EnemyFace, new CardFacePainter(FaceCard.Enemy));
        Painters.Register(PartStyles.EnemyLight, new CardLightPainter(FaceCard.Enemy, Palette.Ember));
        Painters.Register(PartStyles.Injury, new InjuryPainter());
        // Injuries and actions use one slot painter and are told apart by these three colours,
        // whose order matters because the compiler can't notice two that are swapped.
        Painters.Register(PartStyles.InjurySlot, new SlotPainter(Palette.Blood, Palette.BloodText, Palette.Patina));
        Painters.Register(PartStyles.ActionSlot, new SlotPainter(Palette.Patina, Palette.Patina, Palette.SlateEdge));
        Painters.Register(PartStyles.FeatRing, new FeatRingPainter());
        Painters.Register(PartStyles.Bar, new BarPainter());
        Painters.Register(PartStyles.BarFill, new BarFillPainter());
        Painters.Register(PartStyles.BarSteps, new BarStepsPainter());
    }

    private static void RegisterSigns()
    {
        Painters.Register(PartStyles.Sign, new SignPainter());
        Painters.Register(PartStyles.SignPlate, new SignPlatePainter());
        // The flag is all that separates a weakness from a resistance, and a swap would compile
        // and show each as the other.
        Painters.Register(PartStyles.Weakness, new TraitPainter(isWeakness: true));
        Painters.Register(PartStyles.Resistance, new TraitPainter(isWeakness: false));
        Painters.Register(PartStyles.ItemTile, new ItemTilePainter());
        Painters.Register(PartStyles.Item, new ItemPainter());
        Painters.Register(PartStyles.ItemStage, new ItemStagePainter());
        Painters.Register(PartStyles.Ware, new WarePainter());
        Painters.Register(PartStyles.WeaponOnRack, new WeaponPainter(isOnRack: true));
        Painters.Register(PartStyles.Weapon, new WeaponPainter(isOnRack: false));
        Painters.Register(PartStyles.Chosen, new ChosenPainter());
        Painters.Register(PartStyles.Die, new DiePainter());
        Painters.Register(PartStyles.DiceExample, new DiceExamplePainter());
        Painters.Register(PartStyles.CellsExample, new CellsExamplePainter());
        Painters.Register(PartStyles.Blow, new BlowPainter());
        Painters.Register(PartStyles.Duel, new DuelPainter());
        Painters.Register(PartStyles.Halo, new HaloPainter());
    }

    private static void RegisterMaps()
    {
        Painters.Register(PartStyles.Map, new MapPainter());
        Painters.Register(PartStyles.MapPatch, new MapPatchPainter());
        Painters.Register(PartStyles.FallenQuarry, new FallenQuarryPainter());
        Painters.Register(PartStyles.MapMark, new MapMarkPainter());
        // One class paints both states of the city. With false it paints all the rows of houses in
        // a single layer and its water loop doesn't run. With true it paints rows 0 to 2 together,
        // then each row from 3 on followed by its own water, so that nearer houses stand in front
        // of the water behind them.
        Painters.Register(PartStyles.Ysketh, new YskethPainter(isFlooded: false));
        Painters.Register(PartStyles.YskethFlooded, new YskethPainter(isFlooded: true));
        Painters.Register(PartStyles.Citadel, new CitadelPainter(isMorning: false));
        Painters.Register(PartStyles.CitadelMorning, new CitadelPainter(isMorning: true));
        Painters.Register(PartStyles.CityHouse, new CityHousePainter());
        Painters.Register(PartStyles.DoorLight, new DoorLightPainter());
    }

    private static void RegisterTitle()
    {
        // The far city takes rows 0 to 4 and the near city row 5 up to the last, as the end of a
        // TitleCity is not included. Both use this one constant, so that no row is left out or
        // painted twice when the split moves.
        const int firstNearRow = 5;
        Painters.Register(PartStyles.TitleSky, new TitleSky());
        Painters.Register(PartStyles.TitleHazel, new TitleHazel());
        // YskethPainter makes its own TitleHills and TitleCity for the view from the quay, so a
        // change to either class alters that picture as well as the title.
        Painters.Register(PartStyles.TitleHills, new TitleHills());
        Painters.Register(PartStyles.TitleFarCity, new TitleCity(0, firstNearRow));
        Painters.Register(PartStyles.TitleNearCity, new TitleCity(firstNearRow, TitleCity.Rows));
        Painters.Register(PartStyles.TitleCompany, new TitleCompany());
        Painters.Register(PartStyles.TitleQuay, new TitleQuay());
        Painters.Register(PartStyles.TitlePerson, new TitlePerson());
        Painters.Register(PartStyles.TitleGlow, new TitleGlow());
        Painters.Register(PartStyles.TitleMist, new TitleMist());
        Painters.Register(PartStyles.Spark, new SparkPainter());
        Painters.Register(PartStyles.TitleSupper, new TitleSupper());
        Painters.Register(PartStyles.TitleMorning, new TitleMorning());
        Painters.Register(PartStyles.TitleShade, new TitleShade());
        Painters.Register(PartStyles.TitleStill, new TitleStill());
        Painters.Register(PartStyles.Logo, new LogoPainter());
        Painters.Register(PartStyles.MakerMark, new MakerMark());
        Painters.Register(PartStyles.ProductBox, new ProductBoxPainter());
    }
}
