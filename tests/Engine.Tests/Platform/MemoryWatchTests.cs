/*
 * Checks that low memory is reported once per shortage, using scripted readings.
 */
using Vexils.Engine.Platform;

namespace Vexils.Engine.Tests.Platform;

public sealed class MemoryWatchTests
{
    [Fact]
    public void A_shortage_is_told_once_until_it_has_passed() => TestWindow.Run(() =>
    {
        var readings = new Queue<long>([900, 80, 150, 60, 900, 40]);
        List<long> told = [];
        new SceneObject().AddComponent(new MemoryWatch(readings.Dequeue) { RanLow = told.Add });

        while (readings.Count > 0)
            TestWindow.Step();

        // 150 isn't enough to end the first shortage, so 60 goes untold; 900 ends it.
        Assert.Equal([80, 40], told);
    });
}
