namespace Vexils.Game.Ui.MainMenu;

/// <summary>All captains whose games are kept here. One of them flies on, and any can be deleted.</summary>
public sealed class CaptainsWindow : Window
{
    private const float PictureHeight = 99, RowHeight = 115;
    private const int RowsInSight = 5;

    private readonly Action<SavedGameMeta> flyOn;
    private readonly Action deleted;
    private readonly EntryList<SavedGameMeta> list;
    private readonly PennantButton delete, go;
    private readonly WaitRing ring = new() { IsActive = false };
    private Task<List<SavedGameMeta>>? reading;

    public CaptainsWindow(Action<SavedGameMeta> flyOn, Action deleted) : base(MyPrefabType.Popup_Captains)
    {
        (this.flyOn, this.deleted) = (flyOn, deleted);
        (Panel.Width, Panel.Gap) = (860, 20);
        list = new EntryList<SavedGameMeta>(RowOf)
        {
            Height = Length.Auto, MaxHeight = RowsInSight * (RowHeight + 6), DoubleClicked = captain => Take(captain),
        };
        delete = new PennantButton("UI_Captains_Delete".Translate()) { Width = 220, Click = AskToDelete };
        go = new PennantButton("UI_Captains_FlyOn".Translate(), null, PennantKind.Gold)
        {
            Width = Length.Fill, Shortcut = Key.Enter, Click = () => Take(list.Chosen),
        };
        var close = CloseButton();
        close.Anchor = Anchor.Right;
        Panel.Add(
            new Row
            {
                Width = Length.Fill,
                Items = [new TitleLabel("UI_Captains_Title".Translate(), TitleSize.Panel) { Anchor = Anchor.Left },
                    new Spacer(), close],
            },
            new Widget { Width = Length.Fill, Items = [list, ring] },
            new Row { Width = Length.Fill, Gap = 12, Items = [delete, go] });
        Read();
    }

    private static IBinarySaveService Saves => ServiceLocator.Get<IBinarySaveService>();

    /// <summary>The one who would continue comes first. A game whose description is lost is still a game.</summary>
    private static List<SavedGameMeta> FindAll() =>
    [
        .. LoadGameCommand.IsSavedGameExists
            ? (SavedGameMeta[])[Saves.LoadMetadataIfExists(SaveFileType.Main, true) ?? new SavedGameMeta()]
            : [],
        .. Saves.FindWaiting(),
    ];

    protected override void Update()
    {
        if (reading is not { IsCompleted: true })
            return;
        List<SavedGameMeta> captains = reading.IsCompletedSuccessfully ? reading.Result : [];
        (reading, ring.IsActive, delete.IsActive, go.IsActive) = (null, false, true, true);
        list.Show(captains);
        if (captains.Count == 0)
            Close();
    }

    private static EntryRow RowOf(SavedGameMeta captain)
    {
        var flight = LastFlight.Of(captain);
        string day = captain.Turn < 0 ? "" : GameCalendar.GameDateTxt(captain.Turn);
        return new EntryRow(
            new SavedPicture(captain) { Width = PictureHeight * 16 / 9, Height = PictureHeight },
            flight?.Captain ?? "UI_Captains_Unknown".Translate(),
            string.Join("  ·  ", ((string?[])[flight?.Star, day]).Where(part => !string.IsNullOrEmpty(part))),
            RowHeight)
        {
            Detail = captain.IsEmpty ? "" : UIMainMenu.SavedAt(captain),
        };
    }

    private void Read() => (reading, ring.IsActive, delete.IsActive, go.IsActive) =
        (Task.Run(FindAll), true, false, false);

    private void Take(SavedGameMeta? captain)
    {
        if (captain is null)
            return;
        Close();
        flyOn(captain);
    }

    private void AskToDelete()
    {
        if (list.Chosen is not { } captain)
            return;
        string name = LastFlight.Of(captain)?.Captain ?? "UI_Captains_Unknown".Translate();
        UIManager.Instance.ShowYesNoWindow(
            name, "UI_ResetGameWarning".Translate(),
            deletes =>
            {
                if (deletes)
                    new DeleteCaptainCommand(captain).Run().BehindWaitPanel().OnFinish += _ => OnDeleted();
            },
            "UI_Settings_Delete".Translate(), "UI_Window_Cancel".Translate(), Icon.Skull)?.WarnOfYes();
    }

    private void OnDeleted()
    {
        if (IsDestroyed)
            return;
        deleted();
        Read();
    }
}
