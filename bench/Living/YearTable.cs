namespace Vexils.Bench.Living;

/// <summary>Prints a row a year, under headings that come with the first.</summary>
internal sealed class YearTable
{
    private int year;

    public void Print(params (string Heading, double Value)[] cells)
    {
        (string Heading, double Value)[] row = [("year", year), .. cells];
        if (year++ == 0)
            Console.WriteLine(string.Join(' ', row.Select(cell => cell.Heading.PadLeft(Width(cell.Heading)))));
        Console.WriteLine(string.Join(' ', row.Select(cell => $"{cell.Value:0.#}".PadLeft(Width(cell.Heading)))));
    }

    private static int Width(string heading) => Math.Max(heading.Length, 5);
}
