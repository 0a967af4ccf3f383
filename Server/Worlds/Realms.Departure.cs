namespace Varnok.Server;

// Somebody above sends a child of his to the other realm, or a relative.
sealed partial class Realms
{
    const int AgeToWalk = 6;

    /// <summary>What was asked for, as it can be granted.</summary>
    /// <param name="World">Where they go.</param>
    /// <param name="Children">Who leaves home: the first of them is played, the others go with him. Nobody when a relative goes.</param>
    /// <param name="Heir">Whose gifts the relative has.</param>
    sealed record Departure(Realm World, List<PD_SD> Children, PD_SD? Heir);

    WS_GetFreeSaveDataRC Depart(Call call, WS_CreateRoleSaveData4FreeC ask)
    {
        var me = call.Me;
        var (world, children, heir) = Check(me, ask);
        call.Change(me, person => children.ForEach(child => Unload(person, child, gear => Luggage.IsBorne(gear, world.Cap))));
        var first = children.Count > 0 ? Grown(children[0], me) : Relative(me, world.Id);
        if (heir != null) Settler.Inherit(first, heir);
        Settler.Prepare(first, ask.m_oE);
        Homes.Arm(first);
        first.m_uTongQian = Math.Max(first.m_uTongQian, Homes.Coins);
        var settled = Settle(call.Account, world.Id, ask.zy, children.Count > 0 ? AgeOf(children[0]) : AgeOfRelatives, first, isGuest: true);
        settled.Person.m_uXingDongLi = rules.Ascension.StrengthLeft(me);
        if (settled.Person.m_uXingDongLi < Character.MostPoints) rules.Chat.Note(call, settled, rules.Words.News("同一锅饭"));
        if (Settler.PeopleWith(ask.m_oE) is > 0 and var people)
        {
            rules.Lands.Follow(settled, people);
            rules.Chat.Note(call, settled, rules.Words.News("随行", people));
        }
        if (children.Count > 0) SeeOff(call, me, children, settled);
        else rules.Ascension.MarkRelative(settled);
        rules.Family.BecomeRelatives(call, settled); // they are his brothers
        TakeAlong(call, me, ask.ChooseGoodsDic, settled);
        call.Keep(me);
        call.Keep(settled);
        call.TellCamp(settled, RealmMessages.MapChanged);
        rules.Chat.AnnounceCamp(call, settled, rules.Words.News("投营", settled.Name));
        return new();
    }

    /// <summary>Every refusal is found before anybody packs.</summary>
    Departure Check(Character me, WS_CreateRoleSaveData4FreeC ask)
    {
        if (me.Kind != SaveDataE.YueKa_FS || ChildOf(me.Account) != 0) throw new Refused("请退出其他修真界，再进入。");
        if (ask.zy is not (1 or -1)) throw new Refused("请选择阵营");
        var world = All().Find(one => one.Id == ask.r_id) ?? throw rules.Words.No("找不到人");
        if (!Settler.IsTalent(ask.m_oE)) throw new Refused("请先选择一个天赋。");
        Refused.If(Luggage.Check(ask.ChooseGoodsDic, me.Person, world.Cap));
        if (ask.ChooseGoodsDic.Any(goods => rules.Runs.Own(me, goods.Key) < goods.Value)) throw new Refused(Refusal.NotOwned);
        var known = ChildrenOf(me, 0);
        if (ask.ChooseSonList.Count > YiJieChooseMa.MostSons || ask.ChooseSonList.Distinct().Count() != ask.ChooseSonList.Count)
            throw rules.Words.No("人数已满");
        var children = ask.ChooseSonList.ConvertAll(name => known.Find(child => child.n == name) ?? throw rules.Words.No("找不到人"));
        if (children.Count > 0 && AgeOf(children[0]) < AgeToLeave) throw new Refused(YiJieChooseMa.LeaderTooYoung);
        var heir = ask.m_oSelSonName.Length == 0
            ? null
            : HeirsOf(me).Find(one => one.n == ask.m_oSelSonName) ?? throw rules.Words.No("找不到人");
        if (heir != null && children.Count > 0) throw new Refused("去的是你的子嗣，他有自己的资质。");
        return new(world, children, heir);
    }

    /// <summary>The house is told who has left it. Whoever isn't played himself belongs to the first one's people from now on.</summary>
    void SeeOff(Call call, Character me, List<PD_SD> children, Character settled)
    {
        foreach (var child in children)
        {
            rules.Chat.AnnounceFamily(call, me, rules.Words.News(AgeOf(child) < AgeToWalk ? "孩子抱下去" : "孩子下去", child.n, children[0].n));
            rules.Family.Part(me, child.n);
            if (child == children[0]) continue;
            settled.Save.m_dicPD_SD[child.n] = child;
            Unload(settled.Person, child, piece => !piece.IsBeyond(settled.Person));
        }
        me.Save.AddFuBenCondi(ManageCharacterAction.ChildAway);
    }

    /// <summary>The chosen goods change hands.</summary>
    static void TakeAlong(Call call, Character me, IEnumerable<KeyValuePair<string, int>> chosen, Character settled)
    {
        foreach (var (key, count) in chosen)
        {
            var goods = me.Person.m_dicGoodsNum[key];
            if (goods.IsForged) settled.Person.m_dicGoodsNum[key] = goods.Clone();
            else settled.Person.addGoods4Bag(key, count, goods.lv);
            call.Give(me, key, -count, isSaidElsewhere: true); // it went along
        }
    }

    /// <summary>
    /// A world bears no more on somebody's back than in his bag, and nobody wears there what his eldest brother is too young for. It lies in
    /// the bag of whoever has him with him.
    /// </summary>
    static void Unload(M_PData owner, PD_SD child, Predicate<explainsData> canWear)
    {
        foreach (var (slot, piece) in child.m_dicGoods.ToList())
        {
            if (piece.toED(piece.Name) is { } gear && canWear(gear)) continue;
            child.m_dicGoods.Remove(slot);
            Gifts.GiveBack(owner, piece);
        }
    }

    M_PData Grown(PD_SD child, Character parent)
    {
        var person = child.toPD(parent.Person);
        person.m_sTouXiang = VK_TouXiang.GI().Of(child.borthN, person.isFeMale, AgeOf(child));
        return person;
    }

    /// <summary>Whoever has no child of age sends a relative.</summary>
    M_PData Relative(Character me, int world)
    {
        var relative = Settler.Relative();
        Homes.GiveLooks(relative, me.Person.isFeMale);
        relative.m_sTouXiang = VK_TouXiang.GI().Apart(relative.m_sTouXiang,
            [.. rules.Here.Select(player => rules.Characters.Here(player.Character)?.Person.m_sTouXiang ?? "").Distinct()]); // or one wouldn't know who one is
        var name = RandName.Name(relative.isFeMale, [me.Name, .. Data.All($"SELECT name FROM character WHERE world = {world}", row => row.GetString(0))]);
        (relative.SurName, relative.Name) = (name.SurName, name.Name);
        return relative;
    }
}
