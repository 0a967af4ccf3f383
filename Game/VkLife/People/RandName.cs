namespace Varnok;

/// <summary>Gives every person a name that nobody else of this session bears.</summary>
public static class RandName
{
    /// <summary>After so many draws in vain the names are used up, and those of earlier worlds may return.</summary>
    const int MostDraws = 1000;

    /// <summary>Every full name given out.</summary>
    public static Dictionary<string, int> dic_ND => Session.Current.GivenNames;

    public static readonly string[] sSurnames = Words("""
        褚 韩 戚 谢 窦 奚 彭 俞 袁 史 唐 费 倪 叶 郝 毕 邬 庚 顾 孟 阮 贾 庞 闵 聂 凌 霍 朱 嵇 邢 裴 柯 荣 宗 邓 左 龚 焦 甄 晁 郜 刘 胡 林
        司马 上官 夏侯 闻人 东方 皇甫 公冶 公孙 令狐 宇文 慕容 司徒 端木
        """);

    /// <summary>Other families of which many are: nobody is drawn from them, but players bring their own names.</summary>
    const string Others = "王李张陈杨赵黄周吴徐孙马高何郭罗梁宋郑冯于董萧程曹傅许沈曾吕苏卢蒋蔡丁魏薛阎余潘杜戴夏钟汪田任姜范方石姚谭廖邹熊金陆孔白崔康毛邱秦江侯邵龙万段雷钱汤尹黎易常武乔贺赖温";

    /// <summary>The family of somebody who is called so; null when his name doesn't tell.</summary>
    public static string? SurnameOf(string name) =>
        sSurnames.OrderByDescending(one => one.Length).FirstOrDefault(one => name.StartsWith(one, StringComparison.Ordinal))
        ?? (name.Length > 0 && Others.Contains(name[0]) ? name[..1] : null);

    public static readonly string[] sMaleNames = Words("""
        白 赤 凉 靖 剑 谙 翔 遐 翚 桓 鸠 弘勋 子竞 云启 宣恭 劲聪 冀洪 公焕 庆哲 良辰 景炎 昌久 零落 千言 弼光 缘逸 欣宥 风凯 碧空 长虹
        耀月 鹏飞 翰嘉 毓灵 星辉 辅国 靖初 君让 昭寒 攸讳 天佑 晨曦 北辰 敬弦 起乾 承嗣 云啸 海潜 百炼 万言 炳之 霖朔 无咎 不疑 复生 鸢戾
        申曦 益川 休雨 毅玄 宏述 汤浩 震岳 晓岚 天邃 之嘉 鲲鹏 逍遥 子谅 有涯
        """);

    public static readonly string[] sFemaleNames = Words("""
        仪 雪 苒 芸 薇 萱 茵 晴 雨 丽 敏 茜 婷 玲 婕 静 秀晴 远霞 语晴 欢芷 梦舒 雪娴 颜若 怡若 歆婷 思颖 婧琪 瑾萱 梦洁 依娜 玉珍 优璇 月婵
        怡香 灵芸 璟雯 彦歆 婧涵 彤萱 青霞 惜蕊 淑慧 灵萱 婉淑 诗霜 笑旋 湘灵 芃芃 忆雪 嘉淑 海珺
        """);

    /// <summary>A new name that is not among del_name either.</summary>
    public static NameData Name(bool isFeMale, ICollection<string> del_name)
    {
        while (true)
        {
            var name = One(isFeMale);
            if (!del_name.Contains(name.fullName)) return name;
        }
    }

    public static NameData[] Name(int num, bool isFeMale)
    {
        var names = new NameData[num];
        for (var i = 0; i < num; i++) names[i] = One(isFeMale);
        return names;
    }

    /// <summary>New names of either sex, 39 in 100 of them female.</summary>
    public static NameData[] Name(int num)
    {
        var names = new NameData[num];
        for (var i = 0; i < num; i++) names[i] = One(isFeMale: Manage.Next(0, 100) > 60);
        return names;
    }

    static NameData One(bool isFeMale)
    {
        for (var draws = 1; ; draws++)
        {
            var surname = Draw(sSurnames);
            var given = Draw(isFeMale ? sFemaleNames : sMaleNames);
            if (draws > MostDraws) dic_ND.Clear();
            if (dic_ND.TryAdd(surname + given, 0))
                return new() { SurName = surname, Name = given, isFeMale = isFeMale, fullName = surname + given };
        }
    }

    static string Draw(string[] names) => names[Manage.Next(0, names.Length)];

    static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}

/// <summary>One generated name.</summary>
public sealed class NameData
{
    public string SurName = "";
    public string Name = "";
    public bool isFeMale;
    public string fullName = "";
}
