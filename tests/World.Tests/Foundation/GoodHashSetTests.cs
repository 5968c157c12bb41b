namespace Vexils.World.Tests.Foundation;

public class GoodHashSetTests
{
    [Theory]
    [InlineData("ABC", "B", "D", "ADC")]
    [InlineData("ABC", "AC", "EF", "FBE")]
    [InlineData("ABC", "BAC", "DE", "DE")]
    public void New_elements_take_the_slot_freed_last(string start, string removed, string added, string order)
    {
        var set = new GoodHashSet<char>(start);
        Assert.All(removed, letter => Assert.True(set.Remove(letter)));
        set.UnionWith(added);
        Assert.Equal(order, string.Concat(set));
    }

    [Fact]
    public void An_intersection_frees_slots_from_the_first_to_the_last()
    {
        var set = new GoodHashSet<char>("ABCD");
        set.IntersectWith("BX");
        set.UnionWith("EF");
        Assert.Equal("BFE", string.Concat(set));
        Assert.True(set.SetEquals("EEFB"));
        Assert.False(set.SetEquals("EF"));
        Assert.False(set.SetEquals("EFX"));
    }

    [Fact]
    public void The_order_does_not_depend_on_hash_values()
    {
        var spread = new GoodHashSet<int>();
        var colliding = new GoodHashSet<int>(EqualityComparer<int>.Create((a, b) => a == b, value => -(value % 2)));
        var expected = new HashSet<int>();
        var random = new Random(1);
        for (int step = 0; step < 5000; step++)
        {
            int value = random.Next(200);
            bool adds = random.Next(2) == 0;
            bool changed = adds ? expected.Add(value) : expected.Remove(value);
            Assert.Equal(changed, adds ? spread.Add(value) : spread.Remove(value));
            Assert.Equal(changed, adds ? colliding.Add(value) : colliding.Remove(value));
        }

        spread.TrimExcess();
        Assert.Equal(spread.ToArray(), colliding.ToArray());
        Assert.True(expected.SetEquals(spread));
    }

    [Fact]
    public void A_walk_notices_a_change()
    {
        GoodHashSet<int> set = [1, 2];
        Assert.Throws<InvalidOperationException>(() => set.Select(value => set.Add(value + 10)).ToList());
    }
}
