using Vexils.Game.Online;
using Vexils.Game.Reports;
using Vexils.Game.Ui.Credits;

namespace Vexils.Game.Ui.Settings;

// What needs an address is not there without one.
public sealed partial class SettingsController
{
    private Widget[] SupportPage()
    {
        var (note, button) = Contacts.CanCallSupport
            ? ("UI_Settings_WrongNote", "UI_Settings_Write")
            : ("UI_Support_WrongNote", "UI_Report_Pack");
        List<Widget> page =
        [
            Part("UI_Settings_Wrong", new Paragraph(note.Translate()),
                Act(button, Icon.Letter, WriteToSupport, PennantKind.Gold)),
        ];
        if (Contacts.CanRateGame)
            page.Add(Part("UI_Settings_Right", Act("UI_Settings_Rate", Icon.Trophy, RateGame)));
        if (NetworkManager.Instance.PlayerNumber is { } number)
            page.Add(Part("UI_Settings_YourNumber", new TitleLabel(number), Note("UI_Settings_YourNumberNote")));
        if (NetworkManager.Instance.HasServer)
            page.Add(Option("UI_Support_Tell", EventSender.IsAgreed, isAgreed => EventSender.IsAgreed = isAgreed));
        page.Add(Part("UI_Settings_About", new Fact("UI_Settings_Version".Translate(), Contacts.Version),
            Act("UI_Settings_Credits", Icon.Partner, CreditsPage.Open)));
        return [.. page];
    }

    private void WriteToSupport()
    {
        Close();
        Front.Telemetry.LogEvent("CLICK_SUPPORT");
        CrashReportHelperUI.WriteToSupport(CrashReportContent.All);
    }

    private static void RateGame()
    {
        Front.Telemetry.LogEvent("CLICK_RATE_GAME");
        Contacts.RateGame();
    }
}
