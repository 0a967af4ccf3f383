namespace Varnok;

// Cities that were taken.
public abstract partial class ChatPage
{
    const string Took = "攻陷了", Battle = "。[id:";

    /// <summary>By which word the tables know somebody's colour: his number, or his name.</summary>
    protected abstract string ColourKey(string name, int id);

    /// <summary>Somebody took a city.</summary>
    /// <param name="s">The news: a record, or an older sentence.</param>
    /// <param name="zy">The camp of whoever took it.</param>
    /// <param name="c_e">Which of the two it is.</param>
    /// <param name="isJZ">Told to the family that has lost it.</param>
    public string getAtkCityS(string s, int zy, ChatRC_OneEnum c_e, bool isJZ)
    {
        if (c_e == ChatRC_OneEnum.Default) return Old(s, zy) ?? Default(UI_Fun.Quote(s));
        var news = G_Fun.getObFromJosn<ChatRC_One4AtkCity>(s) ?? new();
        var (city, where) = CityAt(news.pos);
        string attacker = Party(news.n, news.pd_id, news.zy), defender = string.IsNullOrEmpty(news.o_n) ? "" : Party(news.o_n, news.def_pd_id, news.def_zy);
        string replay = Replay($"{news.b_id}");
        return Default(news switch
        {
            { isPreEnd: true } => $"{attacker}{Took}{city}{where}。{replay}" + Default($"。该据点为{defender}的家族据点，再次围攻该玩家将游戏结束。"),
            { isEnd: true } when isJZ => $"{attacker}{Took}我们最后的据点{where}。{replay}"
                + Default("。帮主你的这盘游戏已经结束，请在设置菜单中返回开始界面，选择修真界退出该游戏。"),
            { isEnd: true } => $"{attacker}{Took}{defender}最后的据点{where}，该玩家游戏已经结束。{replay}",
            _ => $"{attacker}{Took}{(defender.Length == 0 ? "" : defender + "的")}{city}{where}。{replay}",
        });
    }

    /// <summary>甲攻陷了x_1_y_2。[id:3]</summary>
    static string? Old(string s, int zy)
    {
        int took = s.IndexOf(Took, StringComparison.Ordinal), battle = s.IndexOf(Battle, StringComparison.Ordinal), end = s.IndexOf(']');
        if (took < 0 || battle < took || end < battle) return null;
        var (city, where) = CityAt(s[(took + Took.Length)..battle]);
        return Default(UI_Fun.getUILabelString(ShiLiMa.getShiLiColor(zy), $"【{UI_Fun.Quote(s[..took])}】")
            + Took + city + where + "。" + Replay(s[(battle + Battle.Length)..end]));
    }

    /// <summary>The city's name and its place. Where no city is known the place says enough.</summary>
    static (string Name, string Where) CityAt(string pos)
    {
        var (x, y) = PlaceKey.Cell(pos);
        return (ShiLiMa.Map?.getCityD_ByPos(pos, MapPart.Cities)?.name ?? "", $"({x},{y})");
    }

    /// <summary>In the colour of the side on which he stood then: his family may have changed sides since.</summary>
    string Party(string name, int id, int zy) => zy != 0 ? UI_Fun.getUILabelString(ShiLiMa.getShiLiColor(zy), $"【{UI_Fun.Quote(name)}】")
        : $"[{CharacterManage.GI().getSLColorByName(ColourKey(name, id))}]【{UI_Fun.Quote(name)}】[-]";

    protected static string Replay(string battle) => new ChatClickContent { battleID = battle }.On("查看回放");

    protected static string Link(ChatClickContent content, string label) =>
        $"[url={G_Fun.getObToJosn(content)}]{label}[/url]";
}
