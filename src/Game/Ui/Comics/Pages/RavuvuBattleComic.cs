/*
 * Builds two pages that share one set of inks, each with a painted backdrop and models moved by a
 * handler on page.Moves. Lights lets small machines circle beside a dark, slowly turning one; Keys
 * lets a queue move up step by step. Both work out places from a fixed start and the elapsed time,
 * so nothing adds up from picture to picture.
 */
using Vexils.Game.Art.Hulls;

namespace Vexils.Game.Ui.Comics.Pages;

/// <summary>Ravuvu was shot down: nobody switched off the lights, and the evicted moved in.</summary>
public static class RavuvuBattleComic
{
    private static readonly int[] inks = [0x0D0B14, 0x2B1D2B, 0x7A3630, 0xE0803C, 0xFFE0A4];

    /// <summary>The only dark house is the landlord himself. His smallest machines flutter about the light.</summary>
    public static ComicPage Lights()
    {
        var page = new ComicPage(ComicPage.Flat, inks);
        page.Light(new(8, -6, -6), 0xFFB060, 0x1C1822);
        page.Paint("comic-rooms", ("ball", [new(.3f, -1.02f, 1.2f, 0)]));
        var landlord = page.Stand(ComicCast.Extinguished(Owner.Ravuvu), new(-2.3f, 1.5f, 0), 2.1f);
        (float X, float Y, float Size)[] places =
        [
            (1210, 262, .42f), (1292, 306, .3f), (1330, 238, .34f), (1404, 290, .26f), (1262, 204, .24f),
            (1468, 330, .36f),
        ];
        var moth = Shipyard.Kling(Owner.Ravuvu, KlingSize.Gift);
        // All six share one model. at.X also goes in as the heading, which turns each moth
        // differently without a further list.
        HullLook[] moths = [.. places.Select(at => page.Fly(moth, page.At(at.X, at.Y, 30), at.Size, at.X, at.Y))];
        page.Moves += seconds =>
        {
            // One degree in five seconds, barely to be noticed.
            float turn = float.DegreesToRadians(seconds / 5);
            landlord.Transform.LocalRotation = ComicPage.Flying(.7f + turn, -.42f, .5f);
            for (int i = 0; i < moths.Length; i++)
            {
                // A round takes two seconds, and each moth is .37 of a round ahead of the one
                // before, so they don't move as a block.
                var (sin, cos) = MathF.SinCos((seconds / 2 + i * .37f) * MathF.Tau);
                moths[i].Transform.Position = page.At(places[i].X + 18 * cos, places[i].Y + 11 * sin, 30);
            }
        };
        return page;
    }

    /// <summary>A row of doors, and a key under every mat but one.</summary>
    public static ComicPage Keys()
    {
        const float step = .3f, pause = 4, walk = .8f;
        const int steps = 2;
        var page = new ComicPage(ComicPage.Front, new Press(inks) { Colourfulness = .5f });
        page.Light(new(1.8f, 2.2f, -1.2f), 0xFFC070, 0x5A3A3A);
        page.Paint("comic-doors");
        (Owner Race, float X, float Z, float Heading)[] queue =
        [
            (Owner.Duvivu, 1.72f, .2f, 2.8f), (Owner.People, -.4f, .9f, 1.7f), (Owner.Dirud, -1.9f, .9f, 1.1f),
            (Owner.Zur, -3.2f, 1, 1.1f), (Owner.Vize, -4.5f, .9f, 1.2f),
        ];
        // ToArray is needed: without it each pass over people would run the query again and add
        // five more persons to the page.
        var people = queue.Select(each =>
            page.AddPerson(each.Race, new(each.X, 0, each.Z), 1.4f, each.Heading, hasCase: true)).ToArray();
        page.Draw(pen =>
        {
            foreach (var person in people)
            {
                var place = person.Transform.Position;
                // Each shadow points away from the lit side near x 1.8. It is read from the
                // current position, so it walks along.
                pen.Shadow(place, .18f, new Vector3(place.X - 1.8f, 0, place.Z + .9f) * .5f);
            }
        });

        // The first already stands in the light; those behind close up, one after the other.
        page.Moves += seconds =>
        {
            for (int i = 1; i < people.Length; i++)
            {
                float way = 0;
                // Adds up the steps taken so far. Person 1 starts at 4.4 and 8.4 seconds, person 2
                // at 4.8 and 8.8; a step lasts .8, so the next person sets off halfway through it.
                // At the end each has moved .6.
                for (int k = 1; k <= steps; k++)
                    way += step * Ease.InOut(Ease.Share(seconds, k * pause + i * walk / 2, walk));
                people[i].Transform.Position = new(queue[i].X + way, 0, queue[i].Z);
            }
        };
        return page;
    }
}
