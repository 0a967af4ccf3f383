namespace Varnok;

// What the card tells about a person, a place or an event.
public sealed partial class CharacterWin
{
    /// <summary>The city to which the card belongs, if it shows one.</summary>
    CityCard? city;

    /// <summary>Writes the text and the small labels. Gives the friendship with the person shown, 0 without one.</summary>
    int setRoleInfo(CharacterOne_D _d)
    {
        if (IsReply)
        {
            m_oLabel.Text = _d.explain ?? "";
            return 0;
        }
        var person = ManagePerson.GI().getPDByName(_d.name ?? "", isCheck: _d.isRole, isCheckSon: true);
        string text = getXingGeString(MC_ActionOne_D.TrueNow(_d.explain ?? ""), person, _d.id);
        if (_d.isRole && person != null) return DescribePerson(_d, AsStrongAsHere(person), text);
        if (m_oCOD != null && CharacterManage.GI().CityAt?.Invoke(m_oCOD, m_oE_Type, m_oPCBD) is { } city)
        {
            if (this.city == null) city.AskAnew?.Invoke(TellAgain);
            this.city = city;
            (m_oNameLabel.Text, m_oRoleNumL.Text, m_oMoneyL.Text, m_oLabel.Text) = (city.Name, city.Guards, city.Yield, city.Text);
            return 0;
        }
        if (m_oE_Type == CW_TypeEnum.捐献) m_oMoneyL.Text = ManagePerson.GI().Purse;
        m_oLabel.Text = texts.GetValueOrDefault(m_oE_Type) ?? m_oPostData switch
        {
            FuBenOne_D dungeon => Describe(dungeon, text),
            WS_ZZ_TuRangRC { zz_c: not null } soil => Describe(soil),
            _ => TellOfTribulation(text),
        };
        return 0;
    }

    /// <summary>What it tells may have changed while it was open.</summary>
    internal void TellAgain() => setRoleInfo(m_oC_D);

    /// <summary>Whoever waits in a dungeon above has come as far as everybody there.</summary>
    static M_PData AsStrongAsHere(M_PData person)
    {
        if (!KV.isAbove || person.m_bIsPlayer || ManagePerson.GI().IsToldByServer(person) || FuBenD_Ma.Here is not { id: not FuBenD_Ma.IllusionRealm, Strength: > 0 and var strength }
            || ManageSave.GI().Playing?.m_dicPD_SD.ContainsKey(person.getName()) == true)
            return person;
        var here = person.clone();
        here.m_uXiuZhenExp = here.m_uBodyExp = strength;
        return here;
    }

    int DescribePerson(CharacterOne_D _d, M_PData person, string text)
    {
        int friendship = ManageCharacterAction.FriendshipWith(person);
        ShowFriendship(KV.isAbove && _d.isAnimal ? -1 : friendship);
        m_oMoneyL.Text = KV.isAbove && (_d.isAnimal || person.getTongQian() < 1) ? "" : $"{VerUI_Ma.GI().getPD_PreTongQianS()}:{VerUI_Ma.GI().getPD_TongQianS(person)}";
        m_oLiChangL.Text = getLiChangS(person.m_uLiChang);
        UIManage.ExplainsWord(m_oLiChangL, "立场");
        m_oLabel.Text = texts.GetValueOrDefault(m_oE_Type) ?? (_d.isShowInput ? text : text + Bearing(_d, person));
        return friendship;
    }

    /// <param name="friendship">-1 for whoever has none.</param>
    internal void ShowFriendship(int friendship)
    {
        m_oFriendL.Text = friendship == -1 ? "" : "好友度：" + friendship;
        (Friendship.Text, Friendship.Value, Friendship.IsShown) = ($"{friendship}", friendship / 100f, friendship != -1);
    }

    /// <summary>An answer may have changed it.</summary>
    public void updataFriend()
    {
        if (ManagePerson.GI().Find(getCharacterName()) is { } person)
            ShowFriendship(ManageCharacterAction.FriendshipWith(person));
    }

    /// <summary>How somebody looks, has practised, and feels.</summary>
    string Bearing(CharacterOne_D _d, M_PData person)
    {
        bool isPlayer = person == ManagePerson.GI().m_oPlayerPD;
        string they = isPlayer ? "你" : _d.They;
        string age = _d.isAnimal ? "" : AgeOf(_d, person); // who guesses the years of a goose?
        string looks = m_oPCBD != null || age.Length == 0 && !_d.isAnimal || string.IsNullOrEmpty(_d.zhangxiang) ? ""
            : $"\n{they}{(isPlayer && !Manage.IsOnline || _d.name == SaveData.Sister || _d.isAnimal ? "" : "看起来")}{age}生得{UI_Fun.getUILabelString(Rgba.Magenta, MC_ActionOne_D.TrueNow(_d.zhangxiang))}。";
        const int toddler = 6;
        if (ManageSave.GI().getPD_SD(person.getName()) is { BirthT: not 0 } child && child.getNowAge(Manage.GI().m_uSeverStartT, TimeManage.GI().m_oD.m_uY) < toddler)
            return $"{looks}\n{they}的筋骨和悟性都还没有长出来，先忙着长牙。";
        var fighter = Calculate.getBRD_ByPData(person, isAddEquit: true);
        var realms = XiuLianJingJie.GI();
        Func<string, string> Own(string about, int day = 0) => plain =>
            _d.isAnimal && !Varnok.Bearing.GI().IsKnown(person.getName(), plain) ? plain // bats have no fists
            : Varnok.Bearing.GI().Of(about, plain, person.KnownAs(), day, _d.id);
        const int steadyDaysAbove = 720; // a day there is two minutes, and nobody changes while one talks to him
        int today = TimeManage.Today / (Manage.IsOnline ? steadyDaysAbove : 1);
        return $"{looks}\n{they}炼体造诣在{realms.getZhiZiColorS(person, JJEnum.炼体, true, Own("炼体资质"))}"
            + $"\n{they}修真境界在{realms.getZhiZiColorS(person, JJEnum.修真, true, Own("修真资质"))}"
            + $"\n{they}{(_d.isAnimal && !Varnok.Bearing.GI().IsKnown(person.getName()) ? "看起来" : "")}"
            + $"{getHpS(fighter.hp, fighter.max_hp, Own("气血", today))}{getMpS(fighter.mp, fighter.max_mp, Own("真气", today))}{Sides(they)}";
    }

    /// <summary>Before a battle: who stands by him, and who by the player.</summary>
    string Sides(string they)
    {
        if (m_oPCBD is not { } battle) return "";
        var party = ManagePerson.GI().m_oPlayerPD.Companions.Select(one => one.getName()).ToList();
        int room = Math.Max(0, Lineup.OwnSide - 1 - party.Count);
        List<string> Names(bool isPlayerTeam) =>
            [.. battle.listCBD.Where(one => one.isPlayerTeam == isPlayerTeam).Select(one => one.name).Where(name => name != getCharacterName())];
        List<string> theirs = Names(false), own = [.. Names(true).Except(party)], late = [.. own.Skip(room)];
        return Told(theirs, $"{they}还有下列同伴：", Rgba.Magenta, "。") + Told(own.Take(room), "你有如下同伴临时加入：", new(0, 1, 1), "。")
            + Told(late, "", new(0, 1, 1), $"也来了，可你这边站满了。想让{(late is [var one] ? CharacterManage.GI().They(one) : "他们")}上，先去“队伍”里请走一位。");

        static string Told(IEnumerable<string> names, string before, Rgba colour, string after) =>
            names.Any() ? $"\n{before}{UI_Fun.getUILabelString(colour, string.Join('，', names))}{after}" : "";
    }

    static string AgeOf(CharacterOne_D _d, M_PData person)
    {
        const int ten = 10, grownUp = 20;
        var words = ManageCharacterAction.GI();
        if (string.IsNullOrEmpty(_d.age)) return "";
        if (!Manage.IsOnline && Manage.SeenAge(person) is > ten and var years && (years < grownUp || person == ManagePerson.GI().m_oPlayerPD))
            return Numerals.Whole(years) + "岁，"; // among the young each year is seen, and one's own are known
        if (!Manage.IsOnline) return Seen(words.getCharacterAge(_d.name ?? "", words.ageToNumF(_d.age))) + "岁，";
        return (_d.age == CharacterManage.Growing ? Grown(Math.Min(VK_TouXiang.SeenAge(person), VK_TouXiang.OldestAbove)) : _d.age + "多") + "岁，";
    }

    /// <summary>Children above are born on one card and grow up on it.</summary>
    static string Grown(int years) => years switch
    {
        < 10 => "不满十",
        < 20 => Numerals.Whole(years),
        _ => Numerals.Of(Math.Min(years / 10 * 10, 90)) + "多",
    };

    /// <summary>三十多 is a guess already.</summary>
    static string Seen(string age) => age.EndsWith('多') ? age.TrimStart('约') : age;

    /// <summary>The text, and what somebody's personality is like.</summary>
    static string getXingGeString(string pre, M_PData? _d, string? number)
    {
        if (_d == null || _d.m_oTF_D.m_sTF_XG.Length == 0 || Manage.IsOnline && pre.Length > 0) return pre; // above, whoever has a tale is told by it
        string temper = _d.m_oTF_D.m_sTF_XG, told = Varnok.Bearing.GI().Of("性格", temper, _d.getName(), number: number);
        return pre + (told == temper ? XingGeData.GI().getDByName(temper)?.explain : told);
    }

    /// <summary>A text that asks for it tells which pills make the next tribulation (渡劫) easier.</summary>
    static string TellOfTribulation(string text)
    {
        const string mark = "#渡劫";
        if (!text.Contains(mark)) return text;
        var next = XiuLianJingJie.GI().NextThunder(ManagePerson.GI().m_oPlayerPD);
        return text.Replace(mark, "") + (next == null
            ? "\n你已经到达目前三界最高境界，无法再提升。"
            : XiuLianManage.GI().isUseDuJieDan ? $"\n{next.Pills}已经备好，上台就作数。"
            : XiuLianManage.PillsToWear.Length > 0 ? $"\n你包里有{next.Pills}，够了。上台的时候先吃，雷轻三成。"
            : $"\n若要降低渡劫难度，需要使用{next.Pills}。{(KV.isAbove ? TownWords.GI().WhereToFind(next.yaoK) : "")}");
    }
}
