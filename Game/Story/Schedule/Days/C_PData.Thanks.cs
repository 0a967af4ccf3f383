/*
 * Turns the favours that neighbours repay in a quarter into one sentence for the evening log. Tell
 * puts it between the quarter's aside and its gains. Thanks picks the list by the number of
 * favours, and Fresh takes from it a sentence not yet in the saved Told set.
 */
using System.Globalization;

namespace Varnok;

// What neighbours bring in the evening who owe the player something.
public sealed partial class C_PData
{
    /// <summary>Neighbours pay for favours; what they pay isn't wages.</summary>
    static string Thanks(PlayerAction quarter)
    {
        // The source is filtered first, the key looked up after; a key without changes yields an
        // empty group, whose sum 0 gives no sentence.
        var paid = quarter.m_oAD.Where(change => change.fromType == ADFromType.家族).ToLookup(change => change.key, change => change.value);
        // Two changes of -1 sum to -2 and so speak of several, with 2 counted.
        return paid[goodsEnum.家族].Sum() switch
        {
            -1 => Fresh(FromOne),
            < 0 and var favours => string.Format(CultureInfo.InvariantCulture, Fresh(FromSeveral), Numerals.Count(-favours)),
            _ => "",
        };
    }

    /// <summary>Nobody leaves his spar where it lay once before, as long as there is another place.</summary>
    static string Fresh(string[] places)
    {
        int turn = TimeManage.GI().Turn;
        // Add returns true for a new sentence and records it at once. With 15 places, turn 17
        // starts at index 2 and wraps round; when all are told, that one repeats.
        return Enumerable.Range(turn, places.Length).Select(place => places[place % places.Length]).FirstOrDefault(ManageTime.Kept.Told.Add)
            ?? places[turn % places.Length];
    }

    /// <summary>
    /// Told stores the raw text, {0} unfilled, so a reworded sentence counts as new in old saves.
    /// </summary>
    static readonly string[] FromOne =
    [
        "门口多了只篮子，篮底压着晶石。",
        "隔壁来还人情，喊一声就跑，门槛上留着晶石。",
        "矮墙上搁着一包晶石，菜叶裹的。菜叶是你家地里的。",
        "欠着你一顿饭的来过，放下晶石，还把门口扫了。",
        "隔壁还人情，推了半天，把晶石塞进了你的鞋里。",
        "灶台上多了一碗热的，碗底下压着晶石。问隔壁，隔壁说是碗自己来的。",
        "墙那头喊还人情，喊完，晶石从墙头上递过来。",
        "门环上挂着一袋晶石，袋口打了个死结，怕你不收。",
        "隔壁的孩子替大人送晶石来，攥了一路，攥得发热。",
        "水缸盖上摆着晶石，一粒挨一粒，排着队还的。",
        "隔壁把晶石裹在一件补好的衣裳里，衣裳是你丢的那件。",
        "狗叼来一只布袋，里头是晶石。它等你夸完才走。",
        "柴缝里夹着晶石，柴是隔壁替你劈的。",
        "井台上的桶满了，桶底沉着晶石。隔壁说他没来过。",
        "台阶上搁着晶石。隔壁敲过门，人已经走到街口了。",
    ],
    FromSeveral =
    [
        "门口多了{0}家街坊的篮子，篮底压着晶石。",
        "{0}家街坊来还人情，喊一声就跑，门槛上留着晶石。",
        "矮墙上搁着一包晶石，拿菜叶裹着，是{0}家街坊凑的。",
        "欠着你饭的来过{0}家，放下晶石，还把门口扫了。",
        "{0}家街坊还人情，推了半天，把晶石塞进了你的鞋里。",
        "灶台上多了一碗热的，碗底下压着晶石。问了{0}家，都说不是自己。",
        "{0}家街坊隔着墙喊还人情，喊完，晶石从墙头上递过来。",
        "门环上挂着个布袋，晶石是{0}家凑的，袋口打了{0}种结。",
        "孩子们替{0}家大人送晶石来，一人一把，攥得发热。",
        "水缸盖上摆着晶石，{0}小堆，谁家的都不挨着谁家的。",
        "夜里{0}家的灯先后亮了一下，早上窗台多了几粒晶石。",
        "狗叼来一只布袋，是{0}家凑的晶石。它等你夸完才走。",
        "晾衣绳上挂着一串晶石，{0}家街坊串的，还滴着水。",
        "收衣裳的时候，口袋里沉甸甸的，{0}家街坊趁晒着塞的。",
        "{0}家街坊约好一起来，又都不肯先敲门，晶石搁在了台阶上。",
        "磨盘上摆着晶石，底下压张纸，画了{0}个人头，没写名字。",
        "柴堆高了一截，{0}家街坊劈的，晶石夹在柴缝里。",
        "{0}家街坊各拿各的秤来还晶石，多出来的也不肯拿回去。",
        "井台上的桶都满了，{0}家街坊打的，桶底沉着晶石。",
        "{0}家街坊来还晶石，顺手给你家门轴上了油，今晚不响了。",
        "晶石撒在院子里，{0}家街坊隔着墙扔的，说是怕你推。",
    ];
}
