namespace Varnok.Tests;

public sealed class LooksTests : IDisposable
{
    readonly Session session = Session.Open();

    public LooksTests()
    {
        session.Manage.Prepare();
        session.Looks.Init();
    }

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData("小灯在炉边打盹，石满仓来了。", 30, "纪小灯")] // who is told first
    [InlineData("满仓问你借三块灵石。", 9, "石满仓小")]
    [InlineData("满仓问你借三块灵石。", 70, "石满仓老")]
    [InlineData("迟婆婆敲了钟。", 9, "迟婆婆")] // she was old already
    [InlineData("锅里煮着豆子。", 30, "")]
    public void A_text_shows_whom_it_tells_of(string text, int age, string face) => Assert.Equal(face, session.Looks.FaceIn(text, age));

    [Theory]
    [InlineData("盐井城", "城", "盐井城")] // a woodcut of its own
    [InlineData("老井", "房", "房")]
    [InlineData("老井", "", "井")]
    [InlineData("林家药铺", "商店", "药")] // the icon only says that one can buy there
    [InlineData("绸缎铺", "商店", "商店")]
    [InlineData("某处", "", "亭")]
    public void A_place_finds_its_woodcut(string name, string icon, string woodcut) =>
        Assert.Equal(woodcut, session.Looks.Woodcut(name, icon, picture => picture is "盐井城" or "城" or "房" or "商店"));

    [Theory]
    [InlineData("9", "雪", "雪岭", "白桦", "冰河")]
    [InlineData("9", "城", "南城门", "小河", "大树")] // one gate makes it a town
    [InlineData("9", "村", "小河", "大树", "豆腐坊")]
    [InlineData("100_12", "雾", "雪岭", "白桦", "冰河")] // told, whatever it says
    public void A_map_feels_like_its_places(string map, string mood, params string[] places) =>
        Assert.Equal(mood, session.Looks.Ground(map, [.. places.Select(name => new PlaceWords(name, "", ""))]));
}
