/*
 * Tests a text field through simulated keys. Run clicks the field, which holds "Magpie", before
 * the test's own steps, so the first typing replaces that text.
 */
namespace Vexils.Engine.Tests.Widgets;

public class TextInputTests
{
    [Fact]
    public void The_first_click_writes_over_and_later_ones_place_the_caret() => Run(input =>
    {
        TestHand.Type("Сорока");
        // At 10 units a letter, 21 puts the caret after the second letter; Backspace and Delete
        // then take one letter on either side.
        TestHand.Click(new Vector2(21, 15));
        TestHand.Strike(Key.Backspace);
        TestHand.Strike(Key.Delete);
        TestHand.Type("x");
        Assert.Equal("Сxока", input.Text);

        TestHand.Do(hand => hand.Hold(Key.Shift).Strike(Key.End).LetGo(Key.Shift).Strike(Key.Backspace));
        Assert.Equal("Сx", input.Text);
    });

    [Fact]
    public void Pasted_text_is_filtered_and_cut() => Run(input =>
    {
        (input.MaxLength, input.Accepts) = (5, letter => letter != '[');
        Hand.Current.Clipboard = "a[\nbcdefg";
        // The bracket is refused, the line break is dropped though Accepts lets it pass, and five
        // letters fill the field, so z is lost.
        TestHand.Do(hand => hand.Hold(Key.Control).Strike(Key.V).LetGo(Key.Control).Type("z"));
        Assert.Equal("abcde", input.Text);
    });

    [Fact]
    public void Shortcuts_rest_until_the_writing_ends() => Run(input =>
    {
        List<string> log = [];
        input.Ended = log.Add;
        input.Root!.Add(new Button { Shortcut = Key.Space, Click = () => log.Add("shortcut") });
        // During writing Space does not click the button. Enter ends the writing and reports the
        // text, after which typing is lost and Space clicks.
        TestHand.Strike(Key.Space);
        TestHand.Strike(Key.Enter);
        TestHand.Type("lost");
        TestHand.Strike(Key.Space);

        Assert.Equal(["Magpie", "shortcut"], log);
        Assert.Equal("Magpie", input.Text);
    });

    private static void Run(Action<TextInput> test) => TestWindow.Run(() =>
    {
        var input = new TextInput(EvenFace.Style, Colour.White) { Width = 300, Text = "Magpie" };
        _ = new WidgetRoot { Items = [input] };
        TestHand.Click(input);
        test(input);
    });
}
