/*
 * Handles what the player does with a spouse and children: nights together, the due date, a
 * child's talk and wishes, sending one away, succession and renaming. Where the local save can
 * already rule a request out, the method refuses or lets the person answer. Otherwise a
 * FamilyMessages request goes out, and its callback shows or applies what the server says. A
 * child's wish is the number in PD_SD.a, with 0 for none, and talk, price and gift all start from
 * it.
 */
using System.Globalization;

namespace Varnok;

/// <summary>What one does with one's family (家族 JiaZu).</summary>
public static class JiaZuMa
{
    /// <summary>
    /// IsHouseFull compares with &gt;=, so four children leave room for one more and the fifth
    /// closes the house.
    /// </summary>
    public const int MostChildren = 5;

    /// <summary>From this age on a child can take the player's place.</summary>
    public const int AgeOfHeirs = 10;

    const string Poor = "金钱不足。";

    /// <summary>Whom the player got to know well doesn't speak like anybody.</summary>
    static string InHerWords(string spouse, string plain) => Bearing.GI().Of("", plain, spouse, TimeManage.GI().Turn);

    static void Say(string who, string words) => CharacterManage.GI().Answer(who, words);

    /// <summary>There is no bed for another child.</summary>
    internal static bool IsHouseFull => ManageSave.GI().getPDByE(PD_SD_E.PD_Son, HavePreE: true).Count >= MostChildren;

    static void Tell(string who, string line) => CharacterManage.GI().Listen(who, () => ChatWindow.GI().Narrate(line));

    public static void TongFang(string wife)
    {
        // The full house is tested first, so it refuses even while a child is on its way. The
        // pattern below needs an entry with a non-zero HuaiYunT; a wife without an entry falls
        // through to the request.
        if (IsHouseFull)
            UIManage.GI().Refuse("子嗣已达上限，需让一位子嗣隐居。");
        else if (ManageSave.GI().getPD_SD(wife) is { HuaiYunT: not 0 }) Say(wife, InHerWords(wife, Spouse.SaysWait));
        else FamilyMessages.Night.Ask(new() { n = wife }, TongFangCB);
    }

    static readonly List<string> quietNights =
    [
        "灯吹得早，话说到了后半夜。家里没有别的消息。",
        "话说到一半，两个人都睡着了。早上接着说，接不上了。",
        "商量要是添一只小碗，该摆在哪一头。商量到鸡叫，还没有定。",
        "补窗纸补到天亮。家里还是那几只碗。",
    ];

    static void TongFangCB(WS_FreeJZ_TongFangRC told)
    {
        // 0 means the night had no result: the save stays as it is and one of quietNights is told.
        if (told.hyT != 0) ManageSave.GI().AddPD_SD(told.n, PD_SD_E.PD_Wife, told.hyT);
        Tell(told.n, told.hyT != 0 ? "桌上的碗往里挪了挪，腾出一小块地方。\n家族中好像传来了新的消息，还请去消息界面中查看。" : G_Fun.getListRand(quietNights)!);
    }

    public static void HuaiYun(string wife)
    {
        // A missing entry and a HuaiYunT of 0 both match here, so the server is asked for a date
        // only when the save knows of a child.
        if (ManageSave.GI().getPD_SD(wife) is not { HuaiYunT: not 0 }) Say(wife, InHerWords(wife, Spouse.SaysNo));
        else FamilyMessages.Due.Ask(new() { n = wife }, told =>
        {
            // told.t is no date by itself; DateAbove works one out from it together with
            // m_uSeverStartT.
            string date = TimeManage.DateAbove(Manage.GI().m_uSeverStartT, told.t).toTimeS();
            Tell(told.n, $"{Spouse.Expecting(told.n)} {UI_Fun.getUILabelString(Rgba.Magenta, date)} 产下子嗣。小碗买好了，扣在柜顶上。");
        });
    }

    public static void SonSpeek(string name)
    {
        // A name without an entry is passed over in silence.
        if (ManageSave.GI().getPD_SD(name) is not { } child) return;
        var children = ChildMa.GI();
        if (child.a == 0 || child.e != PD_SD_E.PD_Son) // what a brother waited for he asked of their father
        {
            var lines = children.getCA(ManagePerson.GI().getSonPDByName(name)!.m_uAge).speak; // as old as on his card, whatever the calendar says
            Say(name, lines[Manage.Next(0, lines.Count)]);
        }
        else
        {
            // The row of the wish decides who speaks: with isMomRS set it is the parent who isn't
            // the player, otherwise the child.
            string who = children.getCAById(child.a).Row.isMomRS ? Spouse.OtherParent(child) : name;
            CharacterManage.GI().Listen(who, () =>
            {
                ChatWindow.GI().Say(who, WishOf(child));
                ChatWindow.GI().Narrate("愿意的话，点“给予”。");
            });
        }
    }

    static double Stones => ManagePerson.GI().m_oPlayerPD.getLS_Num();

    /// <summary>
    /// Depends on the wish and on the player's GetMeiLi, so it is worked out at each call and can
    /// differ between two looks at the same child.
    /// </summary>
    static float PriceOf(PD_SD child) => ChildMa.GI().PriceOf(child.a, ManagePerson.GI().m_oPlayerPD.GetMeiLi());

    /// <summary>
    /// At most one decimal, with a point in every culture: 12 gives "12" and 12.34 gives "12.3".
    /// This is for display; the checks compare the unrounded price.
    /// </summary>
    static string Told(float price) => price.ToString("0.#", CultureInfo.InvariantCulture);

    /// <summary>The opportunity that waits for a child, and what it costs.</summary>
    static string WishOf(PD_SD child)
    {
        // The id leads to a row and to one option in it, whose sentence is r_speek[option]. Its
        // line breaks are taken out so that the price follows on the same line.
        var (row, option) = ChildMa.GI().getCAById(child.a);
        return $"{row.r_speek[option].Replace("\n", "")}需要花费 {Told(PriceOf(child))} 灵石。";
    }

    /// <summary>Why nothing can be given to a child now; null when it can.</summary>
    internal static string? WhyNothing(PD_SD child) =>
        child.a == 0 ? "还没有新的机遇" : Stones < PriceOf(child) ? $"要{Told(PriceOf(child))}灵石" : null;

    public static void SonGeiYu(string name)
    {
        // No entry and a wish of 0 end in the same refusal. The price is tested before the
        // question, so nobody confirms what he can't pay.
        if (ManageSave.GI().getPD_SD(name) is not { a: not 0 } child) UIManage.GI().Refuse("他现在还没有新的机遇。");
        else if (Stones < PriceOf(child)) UIManage.GI().Refuse(Poor);
        else
        {
            // Remembered because the child can change while the question is open. If it was 3 and
            // is 5 on confirming, SonGeiYu starts over with the new wish and its price; if the
            // child is gone, that second run refuses.
            int wish = child.a;
            UIManage.GI().ShowConfirmWin($"{WishOf(child)}\n给他吗？", () =>
            {
                if (ManageSave.GI().getPD_SD(name)?.a == wish) Support(name);
                else SonGeiYu(name); // he has grown meanwhile, and wants something else
            });
        }
    }

    /// <summary>
    /// The server has the last word on the money: it can still answer false after the local price
    /// check has passed. When it agrees, nothing is shown from here.
    /// </summary>
    static void Support(string name) => FamilyMessages.Support.Ask(new() { n = name }, told =>
    {
        if (!told.b) UIManage.GI().Refuse(Poor);
    });

    /// <summary>
    /// The callback only shows a text and leaves the save alone. Taking the name out of the save
    /// and refreshing the house is the work of ManageWS4JZ.WS_FreePD_Son_Remove.
    /// </summary>
    public static void YinJu(string name) => UIManage.GI().AskBeforeLoss(
        "你确定让其隐居么？该操作不可返回。\n走了就不再回来，家里空出一个位子。", () => FamilyMessages.LetGo.Ask(new() { n = name }, told =>
    {
        if (told.b) UIManage.GI().ShowCenterText("你已经让其隐居。");
    }));

    /// <summary>The player is his child from now on. The others are to him what they are to that one.</summary>
    public static void ChuanCheng(string name)
    {
        // The heir is left out: with A, B and C at home and B chosen, this is "A、C". For an only
        // child it is empty, and the line about brothers becomes null.
        string brothers = string.Join('、', ManageSave.GI().getPDByE(PD_SD_E.PD_Son, HavePreE: true).Select(child => child.n).Where(child => child != name));
        UIManage.GI().AskBeforeLoss(UI_Fun.Lines(
            "你确定将所有物品传承给予他么？该操作会丢失主角当前10%修为，传承后将会扮演子嗣，子嗣将会继承主角的名号，但是天赋将是自己的，另需子嗣达到10岁以上。",
            Spouse.Name is { } spouse ? $"你成了他，{spouse}就是长辈，不再是{Spouse.Title}。" : null,
            brothers.Length > 0 ? $"{brothers}就是兄弟，还住在家里。" : null), () => FamilyMessages.Inherit.Ask(new() { n = name }, told =>
        {
            // The open house window lists the family of the old player, so it goes before the save
            // in told.sd is handed over for loading.
            JiaZuUI_Ma.GI()?.Remove();
            UIManage.GI().ShowCenterText("传承成功");
            Manage.WS_GetFreeSaveDataFun4_FS(told.sd, null);
            ChatWindow.GI().Narrate("老当家把钥匙和名字都交给了你，自己往后山去了。往后有人在门口喊这个名字，应的就是你。");
        }));
    }

    /// <summary>
    /// Nothing is tested here beforehand; isSuc tells whether the server took the name. What
    /// follows uses the names from its answer, not the typed ones.
    /// </summary>
    public static void Rename(string name, string newName) => FamilyMessages.Rename.Ask(new() { n = name, newN = newName }, told =>
    {
        if (!told.isSuc)
        {
            UIManage.GI().Refuse("该名称已经存在或有非法字符。");
            return;
        }
        // The save comes first, because the map and the house window are then built again from the
        // people it holds.
        ManageSave.GI().ChangePD_SD(told.n, told.newN);
        UIManage.GI().ShowCenterText("他已经成功改名。");
        ManageWS.FlushNowMap();
        JiaZuUI_Ma.GI()?.Init();
    });
}
