using Vexils.Game.Sound;
using Vexils.Game.Sound.Music;
using Scale = Vexils.Game.Sound.Music.Key;

namespace Vexils.Bench.Hearing;

/// <summary>
/// How alike the ten flight pieces are, by their notes and by their sound. Strays are ten seconds of a piece that sound
/// more like another one than like the rest of their own.
/// </summary>
internal static class MusicBench
{
    private static readonly string[] Notes = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"];

    public static void Run(string[] args)
    {
        Piece[] pieces = [.. Voyages.Space.Select(style => new Piece(style))];
        Console.WriteLine("piece                  bpm beats key         form    notes/s offbeat centre Hz  players");
        foreach (var piece in pieces)
            Console.WriteLine(piece);

        Console.WriteLine("\npiece                  own dB  others' dB  nearest sister              strays");
        foreach (var piece in pieces)
        {
            var others = pieces.Where(other => other != piece).ToArray();
            var nearest = others.MinBy(other => Ear.Distance(piece.Whole, other.Whole))!;
            int strays = piece.Bits.Count(bit =>
                others.Min(other => Ear.Distance(bit, other.Whole)) < piece.ToTheRest(bit));
            Console.WriteLine($"{piece.Style.Title,-22} {piece.Bits.Average(piece.ToTheRest),6:0.0} "
                + $"{others.Average(other => Ear.Distance(piece.Whole, other.Whole)),11:0.0}  "
                + $"{nearest.Style.Title,-20} {Ear.Distance(piece.Whole, nearest.Whole),4:0.0} dB "
                + $"{100.0 * strays / piece.Bits.Length,6:0} %");
        }
    }

    private sealed class Piece
    {
        private readonly Score score;

        public Piece(Style style)
        {
            Style = style;
            score = Composer.Write(style);
            var sound = new Recording().Make(score);
            Bits = Ear.BitsOf(sound);
            Whole = MeanOf(Bits);
            Centre = Ear.CentreOf(Ear.Listen(sound, 1, 4096));
        }

        public Style Style { get; }

        public double[][] Bits { get; }

        public double[] Whole { get; }

        private double Centre { get; }

        /// <summary>From one bit to all others of the same piece.</summary>
        public double ToTheRest(double[] bit) => Ear.Distance(bit, MeanOf([.. Bits.Where(other => other != bit)]));

        public override string ToString()
        {
            double beat = 60 / Style.Bpm;
            var heard = score.Parts.SelectMany(part => part.Notes.Select(note =>
                (Start: note.Start + part.Instrument.Lead(note.Length), part.Instrument, Weight:
                    Math.Pow(10, part.Gain / 20) * note.Force * Math.Sqrt(note.Length)))).ToArray();
            int offbeat = heard.Count(note => Math.Abs(note.Start / beat - Math.Round(note.Start / beat)) > 0.1);
            var players = heard.GroupBy(note => note.Instrument, note => note.Weight)
                .Select(player => (Name: NameOf(player.Key), Share: player.Sum() / heard.Sum(note => note.Weight)))
                .OrderByDescending(player => player.Share).Take(5);
            string scale = typeof(Scale).GetFields().First(field => field.GetValue(null) == Style.Key.Steps).Name;
            return $"{Style.Title,-22} {Style.Bpm,3} {Style.Beats}x{Style.Steps}   "
                + $"{Notes[Style.Key.Root % 12],-2} {scale,-10} {Style.Form,-8} "
                + $"{heard.Length / score.Seconds,5:0.0} {100 * offbeat / heard.Length,7} % {Centre,7:0}    "
                + string.Join(", ", players.Select(player => $"{player.Name} {100 * player.Share:0}"));
        }

        private static string NameOf(Instrument instrument) =>
            typeof(Orchestra).GetFields().First(field => field.GetValue(null) == instrument).Name;

        private static double[] MeanOf(double[][] bits) =>
            [.. bits[0].Select((_, at) => bits.Average(bit => bit[at]))];
    }
}
