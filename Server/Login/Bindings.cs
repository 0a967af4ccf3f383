using System.Globalization;
using System.Security.Cryptography;

namespace Varnok.Server;

/// <summary>The postmaster's slate and invitations. A word is never kept, only what it gives when it is signed.</summary>
sealed class Bindings
{
    const int MostCodes = 5, MostTries = 5, CodeLasts = 10 * 60, Thanks = 20, MostThanks = 5;
    const string Signs = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789", Brought = "邀请";

    readonly Rules rules;
    readonly Dictionary<int, Code> codes = [];

    sealed record Code(string Phone, int Number, int Until) { public int Tries; }

    public Bindings(Rules rules, Answers answers)
    {
        this.rules = rules;
        answers.On(BindingMessages.Code, SendCode);
        answers.On(BindingMessages.Phone, Bind);
        answers.On(BindingMessages.Referrer, (call, ask) => { CheckReferrer(call, ask.tj_id); return new(); });
        answers.On(GiftMessages.Invitation, Invite);
        answers.On(GiftMessages.Invited, Thank);
    }

    Database Data => rules.Data;

    /// <summary>Somebody else has written that word.</summary>
    Refused Taken => new(rules.Words.石板["有人"]);

    /// <summary>A code that people copy by hand: no sign looks like another.</summary>
    public static string NewCode(int length) => RandomNumberGenerator.GetString(Signs, length);

    /// <summary>No message leaves this house: the postmaster reads the word back and names its line himself.</summary>
    WS_UI_GetYZM_RC SendCode(Call call, WS_UI_GetYZM_C ask)
    {
        string phone = ask.phone ?? "";
        if (phone.Length is 0 or > BangDingShouJi.LongestWord || !phone.All(sign => Names.IsPlain(sign) && !char.IsAscii(sign)))
            throw new Refused(rules.Words.石板["看不懂"]);
        string hidden = rules.Accounts.Hide(phone);
        if (Data.Number($"SELECT count(*) FROM account WHERE phone = {hidden}") > 0) throw Taken;
        if (Data.Change($"UPDATE account SET codes = codes + 1 WHERE id = {call.Account} AND codes < {MostCodes}") == 0)
            throw new Refused(rules.Words.石板["写满"]);
        var code = codes[call.Account] = new(hidden, RandomNumberGenerator.GetInt32(100_000, 1_000_000), rules.Clock.Now + CodeLasts);
        return new() { phone = phone, said = string.Format(CultureInfo.InvariantCulture, rules.Words.石板["先生念"], phone, code.Number) };
    }

    WS_NormalRC Bind(Call call, WS_UI_BangDingPhoneC ask)
    {
        if (!codes.TryGetValue(call.Account, out var code) || code.Until < rules.Clock.Now || ++code.Tries > MostTries
            || code.Number != ask.yzm || code.Phone != rules.Accounts.Hide(ask.phone ?? "")) throw new Refused(rules.Words.石板["念错"]);
        if (ask.tj_id != 0) CheckReferrer(call, ask.tj_id);
        if (Data.Change(
                $"UPDATE account SET phone = {code.Phone} WHERE id = {call.Account} AND NOT EXISTS (SELECT 1 FROM account WHERE phone = {code.Phone})") == 0)
            throw Taken;
        codes.Remove(call.Account);
        return new();
    }

    /// <summary>Somebody who was here before.</summary>
    void CheckReferrer(Call call, int id)
    {
        if (id >= call.Account || Data.Number($"SELECT count(*) FROM account WHERE id = {id}") == 0) throw rules.Words.No("找不到人");
    }

    /// <summary>Whoever tells it to somebody from whom he has parted takes the step towards him.</summary>
    WS_UI_FengXiangRC Invite(Call call, string whom)
    {
        if (int.TryParse(whom, NumberStyles.None, CultureInfo.InvariantCulture, out int other) && rules.Characters.Find(rules.Homes.ParentOf(call.Account)) is { } ofHouse)
            rules.Friends.MakeUp(ofHouse, other);
        return new() { yqm = InvitationOf(call.Account) };
    }

    string InvitationOf(int account)
    {
        string? Known() =>
            Data.First($"SELECT invitation FROM account WHERE id = {account} AND invitation IS NOT NULL", row => row.GetString(0));
        while (Known() == null) Data.Change($"UPDATE OR IGNORE account SET invitation = {NewCode(GiftMa.InvitationLength)} WHERE id = {account}");
        return Known()!;
    }

    /// <summary>Both get something for it, the one who invites only so often.</summary>
    WS_NormalRC Thank(Call call, WS_UI_YaoQingC ask)
    {
        int host = Data.Number($"SELECT id FROM account WHERE invitation = {(ask.yqm ?? "").Trim().ToUpper(CultureInfo.InvariantCulture)}");
        if (host == 0) throw rules.Words.No("没这码");
        if (host == call.Account) throw rules.Words.No("自己的码");
        var me = call.Me;
        // Whoever is out in the other realm makes friends for his house: only there letters are read.
        Character? ofHouse = rules.Characters.Find(rules.Homes.ParentOf(call.Account)), other = rules.Characters.Find(rules.Homes.ParentOf(host));
        if (ofHouse != null && other != null) rules.Friends.CheckParted(ofHouse, other);
        bool isNew = ofHouse != null && other != null && rules.Friends.Befriend(call, ofHouse, other);
        bool hasBroughtHim = Data.Number($"SELECT count(*) FROM account WHERE id = {host} AND inviter = {call.Account}") > 0; // nobody leads the one who led him
        if (hasBroughtHim || Data.Change($"UPDATE account SET inviter = {host} WHERE id = {call.Account} AND inviter IS NULL") == 0)
            return isNew ? new() // only the first one is a present
                : throw (ofHouse != null && other != null ? rules.Friends.HaveMet(ofHouse, other) : rules.Words.No("已领过"));
        call.Give(me, Character.Stones, Thanks, isSaidElsewhere: other != null);
        if (other == null) return new();
        string thanked = rules.Words.News("跟人来", other.Name, Thanks);
        foreach (int place in (int[])[0, 1]) call.Tell(call.Account, TextMessages.Said, new() { text = thanked, type = place }); // the page of the codes lies over the log
        if (rules.Limits.Ever(other, Brought) < MostThanks)
        {
            rules.Limits.UseUp(other, Brought);
            call.Give(other, Character.Stones, Thanks, isSaidElsewhere: true);
            rules.Chat.Inform(call, other, rules.Words.News("带人", (ofHouse ?? me).Name, Thanks));
        }
        return new();
    }
}
