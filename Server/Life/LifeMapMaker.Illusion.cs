using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Varnok.Server;

// The illusion realm: a maze whose cells somebody or something waits on.
sealed partial class LifeMapMaker
{
    const string Battle = "战斗", Hearth = "灶台", GiveUp = "200500", Won = "01";

    /// <summary>The illusion realm looks the same to everybody, and different every day.</summary>
    GenMapSaveGo Illusion(int part)
    {
        var (luck, map) = (ThreadRandoms.New(clock.Today), new GenMapSaveGo { fb_id = part });
        var cells = F_HuanJing.GI().m_oData.data;
        var left = cells.Keys.Where(cell => cell != Hearth).OrderBy(_ => luck.Next()).ToList();
        var foes = words.生成副本.Keys.Select(id => FuBenD_Ma.GI().getD4ID(id)!.guard).Distinct().OrderBy(_ => luck.Next()).ToList();
        int id = 200;
        foreach (var (y, row) in words.幻境样图.dic)
        {
            var places = new JObject { ["id"] = y };
            foreach (var (column, sample) in row.Where(cell => cell.Key != "id"))
            {
                string kind = cells[sample].type, name = (sample == Hearth ? null : left.Find(one => cells[one].type == kind)) ?? sample;
                left.Remove(name);
                places[column] = cells[name].pos;
                Guard(
                    map,
                    id++,
                    kind,
                    name,
                    kind == Battle ? foes[id % foes.Count] : name,
                    (int.Parse(column[1..].Replace('_', '-'), CultureInfo.InvariantCulture), int.Parse(y, CultureInfo.InvariantCulture)),
                    luck);
            }
            Put(map.place_d, y, places);
        }
        return map;
    }

    /// <summary>Has somebody been beaten there, when this happened? Ids of fights are longer than those of menus.</summary>
    public static bool IsVictory(string node) => node.Length == 5 && node.EndsWith(Won, StringComparison.Ordinal);

    /// <summary>Whoever or whatever waits on a cell. What was dealt with is gone.</summary>
    void Guard(GenMapSaveGo map, int id, string kind, string place, string name, (int X, int Y) at, Random luck)
    {
        int stones = luck.Next(3, 13);
        var (says, answers, to) = kind switch
        {
            "答题" => ("我问你一句。", ["答题", "放弃"], ["200501", GiveUp]),
            "运气" => ("", ["给予"], ["200502"]), // what he says and offers follows from the stones he asks for
            "入口" => ("三条路，随你。", ["道之境", "武之境", "运之境"], ["200503", "200504", "200505"]),
            "密室" => ("", ["打开"], ["200506"]),
            "时间" => ("", ["修炼"], ["200507"]),
            Battle => (words.InTurn("拦路", clock.Today + id), ["一战", "放弃"], [Text(id * 100), GiveUp]),
            _ when place == Hearth => ("灶膛黑着。往里添根柴，门就在灶后头。", ["添根柴"], [Text(id * 100)]),
            _ => ("", (string[])[], (string[])[]),
        };
        if (answers.Length == 0) return;
        Put(map.mca_d, Text(id), new
        {
            id = Text(id),
            name,
            maxFriend = 100,
            speakText = (string[])(says.Length > 0 ? [says] : []),
            actionText = (string[])[.. answers, "返回"],
            resultTo = (string[])[.. to, Close],
            posTo = (string[])[Text(id)],
            yq_num = kind == "运气" ? stones : 0,
            isHuanJing = true
        });
        Put(map.exp_d, Text(id), new { _id = id, id = Text(id), name, pos = (int[])[at.X, at.Y], isRemove = kind != "入口" });
        Put(map.c_d, Text(id), new
        {
            id = Text(id),
            name,
            explain = CharacterManage.GI().getDByName(name)?.explain ?? F_HuanJing.GI().m_oData.data[place].pos.Split('\n')[^1]
        });
        if (kind == Battle) AddFight(map, id, name);
        else if (place == Hearth) AddWayOut(map, id);
    }

    /// <summary>What follows when he is challenged, and when he is beaten.</summary>
    static void AddFight(GenMapSaveGo map, int id, string name)
    {
        Put(map.mca_d, Text(id * 100), new
        {
            id = Text(id * 100),
            rewardName = (string[])["战斗", "关闭对话框"],
            battleEndTo = (string[])[id + Won, Lost]
        });
        Put(map.mca_d, id + Won, new
        {
            id = id + Won,
            name,
            posTo = (string[])[Text(id)],
            showText = "路让开了。走过去才看见，那碗茶也替你续上了。",
            moreText = (string[])["路让开了半边，另外半边也跟着让了，说是一块儿的。", "路让开了。身后问下一位到了没有，你回头看了看，说还没有。"],
            rewardName = (string[])["灵石"],
            rewardNum = (float[])[5],
            rewardRand = (int[])[100],
            rewardType = (int[])[1]
        });
    }

    /// <summary>Behind the hearth the realm ends.</summary>
    static void AddWayOut(GenMapSaveGo map, int id) => Put(map.mca_d, Text(id * 100), new
    {
        id = Text(id * 100),
        isNet = true,
        posTo = (string[])[Text(id)],
        rewardName = (string[])["副本结束", "关闭对话框"],
        rewardNum = (float[])[1, 0],
        showText = "火一着，四面墙都退了一步。你看见来时的门，还虚掩着。",
        moreText = (string[])["火一着，四面墙都靠过来烤了烤，又各回各的地方，露出了门。", "火认得你了，往旁边让了让，好照着门。"]
    });
}

/// <summary>One arrangement of the illusion realm: row by row, column by column, the name of a cell.</summary>
sealed class IllusionPlan
{
    public OrderedDictionary<string, OrderedDictionary<string, string>> dic = [];
}
