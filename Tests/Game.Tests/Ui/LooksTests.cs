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
    [InlineData("满仓问你借三块灵石。", 16, "石满仓青")] // no beard yet
    [InlineData("满仓问你借三块灵石。", 70, "石满仓老")]
    [InlineData("迟婆婆敲了钟。", 9, "迟婆婆")] // she was old already
    [InlineData("葛大勺把勺子横在锅上。", 8, "葛大勺")] // he had a moustache when the player still had milk teeth
    [InlineData("葛大勺把勺子横在锅上。", 40, "葛大勺老")]
    [InlineData("锅里煮着豆子。", 30, "")]
    public void A_text_shows_whom_it_tells_of(string text, int age, string face) =>
        Assert.Equal(face, session.Looks.FaceIn(text, age));

    [Theory, InlineData(0, "豆子小"), InlineData(19, "豆子青"), InlineData(25, "豆子")]
    public void A_child_whom_an_old_man_meets_grows_up(int years, string face) =>
        Assert.Equal(face, session.Looks.FaceOf("豆子", 90, met => met == "[传半本]" ? years : null));
}
