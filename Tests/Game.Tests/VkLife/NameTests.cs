/*
 * Checks the names that RandName draws and the portraits that VK_TouXiang picks or ages. The test
 * framework makes a new instance for each test, so each one opens and disposes a Session of its
 * own. Tests that need people or remembered faces call StartGame first; the others work on the
 * bare tables.
 */
namespace Varnok.Tests;

/// <summary>Names and portraits of a new world.</summary>
public sealed class NameTests : IDisposable
{
    readonly Session session = Session.Open();

    public void Dispose() => session.Dispose();

    [Fact]
    public void No_name_comes_twice_and_each_fits_its_sex()
    {
        // Both lists are joined before Distinct, so a woman and a man with the same full name fail
        // the test as well as two women.
        var women = RandName.Name(2000, isFeMale: true);
        var men = RandName.Name(2000, isFeMale: false);
        Assert.Equal(4000, women.Concat(men).Select(name => name.fullName).Distinct().Count());
        Assert.All(women, name => Assert.Contains(name.Name, RandName.sFemaleNames));
        Assert.All(men, name => Assert.Contains(name.Name, RandName.sMaleNames));
    }

    [Fact]
    public void When_all_names_are_used_up_they_begin_anew()
    {
        // This is the number of different surname and given name pairs; ten more can only be
        // delivered by repeating some.
        var all = RandName.sSurnames.Length * RandName.sFemaleNames.Length;
        Assert.Equal(all + 10, RandName.Name(all + 10, isFeMale: true).Length);
    }

    /// <summary>
    /// A surname of two characters is found whole, as in 司马河, while 司 alone is none and gives null,
    /// as does a nickname.
    /// </summary>
    [Theory]
    [InlineData("沈河", "沈")]
    [InlineData("司马河", "司马")]
    [InlineData("司河", null)]
    [InlineData("小鱼", null)]
    public void A_child_can_be_called_after_whoever_has_chosen_his_own_name(string name, string? family) => Assert.Equal(family, RandName.SurnameOf(name));

    [Theory]
    [InlineData(498)]  // 林雪 would meet 林雪娴, whom every text would call 你娴
    [InlineData(7361)] // 顾靖 and 顾靖初
    public void The_heros_name_is_no_part_of_anothers(int seed)
    {
        session.StartGame();
        // The seed is set after StartGame, so the draws made there cannot shift the world that
        // GenSD builds from it.
        session.Randoms.Seed = seed;
        var world = VK_Game.GI().GenSD(80);
        var hero = world.m_oPlayer!.getName();
        // The hero's own key is one match; a second would be a longer name that contains his.
        Assert.Equal(hero, Assert.Single(world.m_dicPD.Keys, name => name.Contains(hero, StringComparison.Ordinal)));
    }

    /// <summary>
    /// The number of the face stays and the part before it changes: 女07 is 女小07 up to 14, 女青07 from
    /// 15 to 29 and 女07 from 30. A name without such a number comes back as it was.
    /// </summary>
    [Theory]
    [InlineData(false, 70, "男07", "男老07")]
    [InlineData(true, 10, "07", "女小07")]
    [InlineData(true, 14, "女小07", "女小07")]
    [InlineData(true, 15, "女小07", "女青07")]
    [InlineData(false, 29, "男青07", "男青07")]
    [InlineData(true, 30, "女青07", "女07")]
    [InlineData(false, 59, "男07", "男灰07")]
    [InlineData(false, 60, "男07", "男老07")]
    [InlineData(false, 100, "饕餮分身", "饕餮分身")]
    public void A_portrait_follows_sex_and_age(bool isFeMale, int age, string before, string after) =>
        Assert.Equal(after, VK_TouXiang.At(isFeMale, age, before));

    [Fact]
    public void Whoever_got_his_face_when_there_were_twenty_keeps_it()
    {
        session.StartGame();
        var faces = VK_TouXiang.GI();
        Assert.Equal(("男01", "男12"), (faces.Of("谢霖朔", isFeMale: false, 30), faces.Of("林小满", isFeMale: false, 30)));
        // 男20 and 男老20 are one face at two ages, so they count as a clash. The way out of 20 leads
        // to 01, that of 21 to 22, and that of 30 back to 01.
        Assert.Equal(("男01", "男22", "男01"), (faces.Apart("男20", "男老20"), faces.Apart("男21", "男21"), faces.Apart("男30", "男30")));
    }

    [Fact]
    public void Nobody_wears_the_face_of_somebody_who_plays_and_stands_beside_him()
    {
        session.StartGame();
        session.Company = new() { list = [new() { face = "男12" }, new() { face = "男青11" }] };
        // 男青11 takes 男11 although the age differs, and 男12 is worn too, so 13 is the next free
        // one; 女11 is another face and stays.
        Assert.Equal(("男13", "女11"), (VK_TouXiang.GI().OthersThanMine("男11"), VK_TouXiang.GI().OthersThanMine("女11")));
        session.Company = null;
        Assert.Equal("男13", VK_TouXiang.GI().OthersThanMine("男11")); // he keeps it when they leave
    }
}
