/*
 * Binds a phone number to an account and pays gifts for invitations. Binding takes two steps:
 * SendCode stores a code with the sealed number as pending, then BindPhone turns the pending
 * number into the bound one. Invitations share one row per account, which holds both the account's
 * own code from Share and the inviter set by EnterCode, so either may be written first.
 */
using System.Globalization;
using System.Security.Cryptography;

namespace Varnok.Server;

/// <summary>An account's phone, and who has invited whom.</summary>
sealed class LifeBindings : LifeRoom
{
    const int PhoneSigns = 11, MostCodes = 5, MostTries = 5, CodeLasts = 10 * 60, InvitationSigns = 8, Gift = 20, MostGifts = 5;
    const string WrongCode = "验证码错误", Invited = "邀请", Signs = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    public LifeBindings(Rules rules, Answers answers) : base(rules, answers)
    {
        On(BindingMessages.SendCode, SendCode);
        On(BindingMessages.BindPhone, BindPhone);
        On(BindingMessages.Check, CheckRecommender);
        On(BindingMessages.BindService, (_, _) => throw new Refusal("该功能暂未开放"));
        On(BindingMessages.Share, Share);
        On(BindingMessages.EnterCode, EnterCode);
    }

    /// <summary>There is no road to real phones: the postmaster reads the code out.</summary>
    WS_UI_GetYZM_RC SendCode(Deed deed, WS_UI_GetYZM_C ask)
    {
        int account = deed.Me.Account;
        if (ask.phone.Length != PhoneSigns || !ask.phone.All(char.IsAsciiDigit)) throw new Refusal("手机号码不对。");
        string number = Rules.Accounts.Seal(ask.phone);
        // Only a finished binding fills bound, so a number still pending elsewhere doesn't block
        // this one.
        if (Data.Number($"SELECT count(*) FROM phone WHERE bound = {number}") > 0) throw Rules.Words.No("已领过");
        if (Data.Number($"SELECT sent FROM phone WHERE account = {account}") >= MostCodes) throw new Refusal("一个账号只能接收5个验证码。");
        // The upper bound is exclusive, giving 100000 to 999999. With no leading zero, the code
        // survives the comparison in BindPhone, where the answer arrives as a number.
        string code = RandomNumberGenerator.GetInt32(100_000, 1_000_000).ToString(CultureInfo.InvariantCulture);
        // A new code replaces the old one and its number, and restarts the tries, while sent keeps
        // growing towards its limit of 5.
        Data.Change($"""
            INSERT INTO phone (account, sent, code, until, number) VALUES ({account}, 1, {code}, {Now + CodeLasts}, {number})
            ON CONFLICT DO UPDATE SET sent = sent + 1, code = excluded.code, until = excluded.until, number = excluded.number, tries = 0
            """);
        deed.Say($"收发先生：验证码是{code}。", isOverPage: true);
        return new() { phone = ask.phone };
    }

    WS_NormalRC BindPhone(Deed deed, WS_UI_BangDingPhoneC ask)
    {
        int account = deed.Me.Account;
        // Checked before the try is counted, so an unknown recommender doesn't use one up.
        if (ask.tj_id != 0) CheckRecommender(deed, new() { tj_id = ask.tj_id });
        // One statement both checks and counts the try. No row changes if the code has expired,
        // five tries are used, or the phone isn't the one the code was sent for.
        if (Data.Change($"UPDATE phone SET tries = tries + 1 WHERE account = {account} AND until >= {Now} AND tries < {MostTries} AND number = {Rules.Accounts.Seal(ask.phone)}") == 0) throw new Refusal(WrongCode);
        // Setting until to 0 spends the code, so it can't bind again.
        if (Data.Change($"UPDATE phone SET bound = number, until = 0 WHERE account = {account} AND code = {ask.yzm.ToString(CultureInfo.InvariantCulture)}") == 0) deed.Call.Failure = WrongCode; // the try counts
        return new();
    }

    WS_NormalRC CheckRecommender(Deed deed, WS_UI_GetCanBD_C ask)
    {
        // A recommender must have a lower id: account 12 may name 7, but not 12 or 15.
        if (Data.Number($"SELECT count(*) FROM account WHERE id = {ask.tj_id} AND id < {deed.Me.Account}") == 0) throw Rules.Words.No("找不到人");
        return new();
    }

    WS_UI_FengXiangRC Share(Deed deed)
    {
        int account = deed.Me.Account;
        // The row can exist without a code when the account entered somebody's invitation first,
        // hence the null test here and the update on conflict below.
        string? Known() => Data.First($"SELECT code FROM invitation WHERE account = {account} AND code IS NOT NULL", row => row.GetString(0));
        while (Known() == null) Data.Change($"INSERT INTO invitation (account, code) VALUES ({account}, {RandomNumberGenerator.GetString(Signs, InvitationSigns)}) ON CONFLICT (account) DO UPDATE SET code = excluded.code");
        return new() { yqm = Known()! };
    }

    WS_NormalRC EnterCode(Deed deed, WS_UI_YaoQingC ask)
    {
        // Codes are made of capitals and digits, so small letters are accepted by raising them.
        int account = deed.Me.Account, inviter = Data.Number($"SELECT account FROM invitation WHERE code = {ask.yqm.ToUpperInvariant()}");
        if (inviter == 0 || inviter == account) throw Rules.Words.No("找不到人");
        // Fills the inviter only while it is null; a second invitation changes no row and is
        // refused before any gift.
        if (Data.Change($"INSERT INTO invitation (account, inviter) VALUES ({account}, {inviter}) ON CONFLICT (account) DO UPDATE SET inviter = excluded.inviter WHERE inviter IS NULL") == 0) throw Rules.Words.No("已领过");
        deed.Gain(Gift);
        // The limit binds the inviter alone: a sixth newcomer still gets 20, but the inviter gets
        // nothing more.
        if (Rules.Characters.Find(Rules.Homes.AncestorOf(inviter)) is { } friend && Rules.Limits.Ever(friend, Invited) < MostGifts)
        {
            Rules.Limits.UseUp(friend, Invited);
            deed.Call.Give(friend, "灵石", Gift);
        }
        return new();
    }
}
