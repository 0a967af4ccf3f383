/*
 * Teaches the player arts from books and gives or raises talents, changing his data directly and
 * taking the item from the bag as payment. AskHowManyToStudy confirms a number and runs Study,
 * which learns an unknown art itself and leaves further books to WuGongOneClick. LearnTalent and
 * RaiseTalent share two tables: talents by name, and slots that point to those names. Refusals
 * come before payment, so they cost nothing.
 */
namespace Varnok;

/// <summary>Books and talents.</summary>
public partial class BagL_Click
{
    /// <summary>A book that nobody can learn from.</summary>
    public static bool IsTooDeep(string book) => book == WholeBook;

    static void AskHowManyToStudy(explainsData book, string key)
    {
        if (IsTooDeep(book.name))
        {
            UIManage.GI().Refuse("此心法对你来说太过于深奥。");
            return;
        }
        var held = (int)Player.getGoodNum(key);
        if (held < 1) return;
        ConfirmWin? question = null;
        // The slider is read when the player confirms, not when the window opens, which is why the
        // callback needs the window it belongs to.
        question = UIManage.GI().ShowConfirmWin($"你确定要学习{book.name}吗？这将消耗掉该功法，在人物详情界面可以切换功法或查看进度，请选择要使用的数量。", () =>
        {
            StrengthNews.Watch(Player, () => Study(book, key, question!.getSliderNum()));
            ShowChange();
        }, isShowSlider: true, SliderNum: Math.Min(99, held));
    }

    /// <summary>The first book teaches the art, every further one brings it on, until it has reached its peak.</summary>
    static void Study(explainsData book, string key, int count)
    {
        if (ManageWuGong.GI().getBRByName(book.name) is not { } art) return;
        // Stops at level 10, so surplus books stay in the bag. The count falls even when a further
        // book is refused, which keeps the loop finite. Five books of an unknown art teach it once
        // and then add practice four times.
        for (; count > 0 && Player.getGoodNum(key) >= 1 && Player.getWGData(book.name) is null or { lsLV: <= 9 }; count--)
        {
            if (Player.getWGData(book.name) != null)
            {
                WuGongOneClick.Study(Player, book.name);
                continue;
            }
            bool isOuter = art is not BR_NG;
            // An outer art needs a slot, which MakeRoomFor supplies, and is forced into it; an
            // inner art passes 0 and is not forced.
            Player.learnNewWG(isOuter, book.name, isOuter ? Player.MakeRoomFor(book.name) : 0, isAddBag: true, ForceIdx: isOuter);
            Player.subGoods4Bags(key, 1);
            Say("你习得" + book.name);
        }
    }

    /// <summary>A talent goes into the first free of the three slots; without one it waits.</summary>
    static void LearnTalent(string talent, string key)
    {
        var talents = Player.m_oTF_D.learn_d;
        if (talents.m_oHaveDic.ContainsKey(talent))
        {
            UIManage.GI().Refuse($"你已经拥有【{talent}】天赋。");
            return;
        }
        // With slots 1 and 3 taken this gives "2". With all three taken it gives "", and the
        // talent is then recorded as owned but entered in no slot.
        var slot = new[] { "1", "2", "3" }.FirstOrDefault(slot => !talents.m_oIdxDic.ContainsKey(slot), "");
        Player.subGoods4Bags(key, 1);
        talents.m_oHaveDic.Add(talent, new LearnSkillOneD(talent, slot, 1, 0));
        if (slot != "") talents.m_oIdxDic.Add(slot, talent);
        Say($"你获得了【{talent}】天赋。");
    }

    static void RaiseTalent(string talent, string key)
    {
        if (!Player.m_oTF_D.learn_d.m_oHaveDic.TryGetValue(talent, out var own))
        {
            UIManage.GI().Refuse($"你还没有【{talent}】天赋。");
            return;
        }
        // The peak is not a number here: it is reached when the level table has no row for the
        // next level.
        if (XiuLianWuGong.GI().getDByLV(own.lv + 1) == null)
        {
            UIManage.GI().Refuse("该天赋已经到达顶峰。");
            return;
        }
        Player.subGoods4Bags(key, 1);
        own.lv++;
        Say("该天赋经验值提升");
    }
}
