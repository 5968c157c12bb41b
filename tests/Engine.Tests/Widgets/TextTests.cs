namespace Vexils.Engine.Tests.Widgets;

public class TextTests
{
    /// <summary>
    /// The last string has one sign for each plain letter. Closing tags return to the enclosing
    /// colour and vanish even when unmatched, while unreadable tags stay as text.
    /// </summary>
    [Theory]
    [InlineData("a[FF0000]b[00FF00]c[-]d[-]e", "abcde", "-RGR-")]
    [InlineData("</color>a<color=255,0,0>b<clrEnd>c<color=0, 255, 0>d", "abcd", "-R-G")]
    [InlineData("[FF000080]a<br>b", "a\nb", "RRR")]
    [InlineData("[x][-]<Tag>[", "[x]<Tag>[", "---------")]
    [InlineData("<color=1,2>", "<color=1,2>", "-----------")]
    public void Markup_colours_letters(string text, string plain, string colours)
    {
        List<MarkedLetter> letters = [];
        Markup.Read(text, letters);

        Assert.Equal(plain, Markup.Strip(text));
        Assert.Equal(colours, string.Concat(letters.Select(letter => letter.Colour switch
        {
            null => '-',
            { R: 255, G: 0 } => 'R',
            { R: 0, G: 255 } => 'G',
            _ => '?',
        })));
    }

    /// <summary>
    /// Numbers keep their neighbour: "5 %", "20 cr" and "bbb −1" are not parted. A line may break
    /// after a slash, too long words are split, a final line break adds a line, and with no room
    /// each letter gets its own.
    /// </summary>
    [Theory]
    [InlineData("aaa bbb ccc", 70, 2, 70)]
    [InlineData("aaa [FF0000]bbb[-]", 70, 1, 70)]
    [InlineData("aaa 5 %", 60, 2, 30)]
    [InlineData("aaa 20 cr", 80, 2, 50)]
    [InlineData("aaa bbb −1", 90, 2, 60)]
    [InlineData("aaaaaaaaaa", 40, 3, 40)]
    [InlineData("aaa/bbbb", 60, 2, 40)]
    [InlineData("a\n\nb\n", 70, 4, 10)]
    [InlineData("", 70, 1, 0)]
    [InlineData("ab", 0, 2, 10)]
    public void Lines_break_between_words(string text, float room, int lines, float width)
    {
        var layout = new TextLayout();
        layout.Set(text, EvenFace.Style, room, wraps: true, scale: 1);
        Assert.Equal(new Vector2(width, 30 * lines), Vector2.Round(layout.Size));
    }

    /// <summary>
    /// Ten letters need 100 units; shrinking is enough for 85 but not for 70, and even the cut line
    /// fills its room.
    /// </summary>
    [Theory]
    [InlineData(100, false)]
    [InlineData(85, false)]
    [InlineData(70, true)]
    public void A_long_line_shrinks_before_it_is_cut(float room, bool isCut)
    {
        var layout = new TextLayout();
        layout.Set("aaaaabbbbb", EvenFace.Style, room, wraps: false, scale: 1);
        Assert.Equal(isCut, layout.IsCut);
        Assert.Equal(room, layout.Size.X, .1f);
    }

    [Fact]
    public void Small_windows_get_larger_text()
    {
        var layout = new TextLayout();
        // Half of 20 is 10 pixels, below the smallest of 11, so the size becomes 22 units and each
        // letter 11.
        layout.Set("aa", EvenFace.Style, 1000, wraps: false, scale: .5f);
        Assert.Equal(22, layout.Size.X);
    }
}
