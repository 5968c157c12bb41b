/*
 * Tests the credits page: that its list moves by itself, covers what lies behind it, gives way to
 * Escape and starts over at the end. It is opened through the settings or directly, and time is
 * stepped so that the list's offset can be compared.
 */
using Vexils.Game.Ui.Credits;
using Vexils.Game.Ui.Settings;
using static Vexils.Game.Ui.Settings.SettingsController;

namespace Vexils.Game.Tests.Ui;

public sealed class CreditsTests
{
    [Theory]
    [InlineData(1920, 1080, Language.English)]
    [InlineData(1280, 720, Language.Russian)]
    [InlineData(2560, 1080, Language.English)]
    public void The_cast_bows_and_Escape_leads_back_to_the_settings(int width, int height, Language language) =>
        TestScreen.Run(ui =>
        {
            Open(SettingsPanelState.Support);
            TestHand.Click("UI_Settings_Credits".Translate());
            var list = Assert.Single(SceneObject.GetAll<WoundList>());
            TestWindow.StepSeconds(2);
            TestScreen.Keep($"credits-{width}");

            float before = list.Offset;
            TestWindow.StepSeconds(2);
            // Two seconds should move the list by 50 to 70, which is a pace of 25 to 35 a second.
            Assert.InRange(list.Offset - before, 50, 70);
            TestHand.Strike(Key.Escape);
            TestWindow.Step(2);
            Assert.Empty(SceneObject.GetAll<CreditsPage>());
            Assert.True(ui.IsWindowOpen(MyPrefabType.Popup_Settings));
            Assert.Equal(1, ui.UIPopup.Opacity);
        }, width, height, language: language);

    [Fact]
    public void Nothing_of_the_game_shines_through_the_cast() => GameFixture.InGame(_ =>
    {
        CreditsPage.Open();
        TestWindow.StepSeconds(1);
        TestScreen.Keep("credits-in-flight");
        // The game's interface is hidden while the cast is shown and has to be fully back after
        // Escape, with no transition left over it.
        Assert.Equal(0, UIManager.Instance.UIRoot.Opacity);
        TestHand.Strike(Key.Escape);
        TestWindow.StepSeconds(1);
        Assert.Equal(1, UIManager.Instance.UIRoot.Opacity);
        Assert.Equal(0, UIManager.Instance.TransitionPanel.Factor);
    });

    [Fact]
    public void They_end_with_the_licences_and_begin_again() => TestScreen.Run(_ =>
    {
        CreditsPage.Open();
        TestWindow.StepSeconds(.5f);
        var list = SceneObject.GetAll<WoundList>().Single();
        // The value is a share of the whole way, so .5 jumps to the middle, where the licences are
        // looked for.
        list.Value = .5f;
        TestWindow.StepSeconds(.5f);
        TestScreen.Keep("credits-licences");
        var told = list.GetAllBelow<Label>().Select(label => label.Text).ToHashSet();
        foreach (var name in (string[])
            ["Open Sans", "raylib", "Raylib-cs", "StbImageSharp", "StbImageWriteSharp", ".NET"])
            Assert.Contains(name, told);

        list.Value = 1;
        TestWindow.StepSeconds(.5f);
        // From the very end the list must have begun again. Half a second at its usual pace is at
        // most about 18, well below 30.
        Assert.InRange(list.Offset, 0, 30);
    });
}
