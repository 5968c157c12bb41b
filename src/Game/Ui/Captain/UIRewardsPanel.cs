/*
 * Shows medals on three shelves, freed systems above, kills and stewards side by side below. The
 * constructor lays the shelves out empty; EnableRewards fills them from MedalBoard and may be
 * called again, since it replaces what they hold. OnKey keeps no cursor of its own but finds the
 * chosen medal by IsChosen on the shelves.
 */
namespace Vexils.Game.Ui.Captain;

/// <summary>The medal board: what the captain has won, and what can still be won.</summary>
public sealed class UIRewardsPanel : Panel
{
    private readonly Row systems = Shelf(), kills = Shelf(), stewards = Shelf();

    public UIRewardsPanel()
    {
        (Width, Height, Rod, Padding, Gap) = (Length.Fill, Length.Fill, Palette.Gold, (28, 26, 28, 26), 18);
        Add(new Heading("UI_Scan_SystemsFreed".Translate()), systems, new Row
        {
            Width = Length.Fill, Height = Length.Fill, Gap = 40,
            Items =
            [
                Group("UI_Scan_ShipsBeaten", kills), Group("UI_Medals_Stewards", stewards),
            ],
        });
    }

    public void EnableRewards(Player player)
    {
        systems.Replace(MedalBoard.FreedSystems(player).Select(place =>
            new MedalView(place, LocalizationManager.RaceName(place.Owner))));
        kills.Replace(MedalBoard.Kills(player).Select(place =>
            new MedalView(place, $"UI_Medals_Of{place.Type}".Translate())));
        stewards.Replace(MedalBoard.Stewards(player).Select(place => new MedalView(place, place.Type switch
        {
            MedalType.BossRavuvu => "FormGalaxy_Boss1".Translate(),
            MedalType.BossZodire => "FormGalaxy_Boss2".Translate(),
            _ => "FormGalaxy_Boss3".Translate(),
        })));
    }

    /// <summary>Left and right choose a medal, Enter opens it.</summary>
    protected override bool OnKey(Key key)
    {
        // The order of the shelves is the order of the walk, and medals that are not enabled are
        // skipped.
        List<MedalView> won = [.. systems.Children.Concat(kills.Children).Concat(stewards.Children)
            .OfType<MedalView>().Where(medal => medal.IsEnabled)];
        // This is -1 while none is chosen, and Enter is then left unhandled.
        int now = won.FindIndex(medal => medal.IsChosen);
        if (key == Key.Enter && now >= 0)
        {
            won[now].Press();
            return true;
        }

        if (won.Count == 0 || key is not (Key.Left or Key.Right))
            return false;
        // With none chosen, Left gives -2 and Right 0, and both clamp to the first medal. At
        // either end the choice stays, yet the key counts as handled.
        var next = won[Math.Clamp(now + (key == Key.Left ? -1 : 1), 0, won.Count - 1)];
        won.ForEach(medal => medal.IsChosen = medal == next);
        return true;
    }

    private static Row Shelf() => new() { Width = Length.Fill, Height = Length.Fill, Gap = 12 };

    private static Column Group(string key, Row shelf) => new()
    {
        Width = Length.Fill, Height = Length.Fill, Gap = 18, Items = [new Heading(key.Translate()), shelf],
    };
}
