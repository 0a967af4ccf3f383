/*
 * Turns books of an art into knowledge of it. The slider's answer starts a loop that counts one
 * book a round: the first teaches an unknown art, later ones raise it.
 */
namespace Varnok;

/// <summary>Studying books of an art, several in a row.</summary>
public partial class BagL_Click
{
    const int PeakLevel = 10;

    static void AskHowManyToStudy(M_PData player, explainsData book, GoodsInfoData gid)
    {
        if (book.name == WholeBook) { UIManage.GI().ShowCenterText("此心法对你来说太过于深奥。"); return; }
        ConfirmWin? question = null;
        question = UIManage.GI().ShowConfirmWin($"你确定要学习{book.name}吗？这将消耗掉该功法，在人物详情界面可以切换功法或查看进度，请选择要使用的数量。",
            () => Study(player, book, question!.getSliderNum()), isShowSlider: true, SliderNum: (int)Math.Clamp(gid.num, 1, 99));
    }

    static void Study(M_PData player, explainsData book, int books)
    {
        StrengthNews.Watch(player, () =>
        {
            // With three books of an unknown art, round one learns it and rounds two and three
            // study it. A refused study or reaching PeakLevel ends the loop early.
            for (; books > 0; books--)
            {
                if (player.getWGData(book.name) == null) Learn(player, book);
                else if (!WuGongOneClick.Study(player, book.name)) break;
                if (player.getWGData(book.name) is { lsLV: >= PeakLevel }) break;
            }
        });
        ShowChange();
    }

    static void Learn(M_PData player, explainsData book)
    {
        // A name without an art ends here, before a book is taken from the bag.
        if (ManageWuGong.GI().getBRByName(book.name) is not { } art) return;
        player.learnNewWG(art is not BR_NG, book.name, book.type == "武技" ? 0 : 1, false, isAddBag: true, 1, ForceIdx: false);
        player.subGoods4Bags(book.name, 1);
        UIManage.GI().ShowCenterText("你习得" + book.name);
    }
}
