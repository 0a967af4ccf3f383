namespace Varnok.Server;

/// <summary>What players are called among each other, and what nobody may be called.</summary>
sealed class Names
{
    readonly Rules rules;

    public Names(Rules rules, Answers answers)
    {
        this.rules = rules;
        answers.On(LoginMessages.Register, Register);
    }

    Database Data => rules.Data;

    /// <summary>His name among the others of his area; none as long as he has not chosen one.</summary>
    public string? Of(int account) =>
        Data.First(
            $"SELECT nick.name FROM nick JOIN account ON account.id = nick.account AND account.area = nick.area WHERE account.id = {account}",
            row => row.GetString(0));

    /// <summary>A name that is still free: the one wished for, or else what such a person might be called among friends.</summary>
    public string? Offer(int account, string wish)
    {
        string own = string.Concat(wish.Where(IsPlain).Take(Login4UserName.LongestNick));
        if (own.Length == 0) return null;
        int area = Data.Number($"SELECT area FROM account WHERE id = {account}");
        string start = own[..Math.Min(own.Length, Login4UserName.LongestNick - 2)];
        IEnumerable<string> near = [own, $"小{own[^1]}", $"阿{own[^1]}", $"老{own[0]}", .. Enumerable.Range(2, 98).Select(i => $"{start}{i}")];
        return near.FirstOrDefault(name => IsFree(name) && !IsTaken(area, name));
    }

    WS_SucResultC Register(Call call, WS_RegisterC ask)
    {
        string name = ask.nickName ?? "";
        if (!IsFree(name)) return new();
        int area = Data.Number($"SELECT area FROM account WHERE id = {call.Account}");
        if (area == 0
            || !rules.Homes.Open().Contains(area) // nobody begins a second time where nobody lives
            || IsTaken(area, name)
            || Data.Number($"SELECT count(*) FROM nick WHERE area = {area} AND account = {call.Account}") > 0)
            return new();
        Data.Change($"INSERT INTO nick (account, area, name) VALUES ({call.Account}, {area}, {name})");
        return new() { isSuc = true, showS = name };
    }

    /// <summary>He is called otherwise from now on.</summary>
    public void Rename(int account, string name)
    {
        int area = Data.Number($"SELECT area FROM account WHERE id = {account}");
        if (!IsFree(name) || IsTaken(area, name, account)) throw rules.Words.No("重名");
        Data.Change($"UPDATE nick SET name = {name} WHERE account = {account} AND area = {area}");
    }

    /// <summary>
    /// Letters, digits and Chinese, and not too many. Other signs are invisible, or look like one of these: two names that differ must
    /// also look different.
    /// </summary>
    public static bool IsLegible(string name) => name is { Length: >= 1 and <= Login4UserName.LongestNick } && name.All(IsPlain);

    /// <summary>Such a name, and nobody's whom the tables know.</summary>
    static bool IsName(string name) =>
        IsLegible(name) && name is not ("系统" or "家族" or "收发先生" or "迎新使者")
            && ManagePerson.GI().getPDByName(name, isCheck: false) == null;

    /// <summary>Nobody may be taken for those who have always talked, or for whoever stands behind a counter or marries a friend.</summary>
    public bool IsFree(string name) => IsName(name) && !Residents.Exists(one => AreAlike(name, one));

    List<string> Residents => residents ??= [.. new HashSet<string>(
    [
        .. rules.Words.路人闲话.Concat(rules.Words.路人日子.Values.Concat(rules.Words.路人平日.Values)
            .Concat(rules.Words.底下平日.Values).SelectMany(day => day)).Select(said => said[0]),
        .. rules.Words.相遇.名单.Keys, .. rules.Words.相遇.良人.Keys, // somebody may be married to them
        .. from part in (int[])[MapPart.Home, MapPart.OtherRealm, MapPart.Cities, MapPart.OwnSect, MapPart.Summit]
           from one in rules.Maps.Of(part).Schedule.data.Values
           select one.name ?? "",
    ])];
    List<string>? residents;

    public static bool IsPlain(char sign) =>
        char.IsAsciiLetterOrDigit(sign) || sign is (>= '\u4E00' and <= '\u9FFF') or (>= '\u3400' and <= '\u4DBF');

    /// <summary>Signs that few eyes tell apart: each of a group stands for its first.</summary>
    static readonly string[] alike = ["0O", "1IL", "已己巳", "日曰", "未末", "土士", "戊戌戍"];

    /// <summary>Would somebody who reads both take one name for the other?</summary>
    public static bool AreAlike(string one, string other) =>
        one.Length == other.Length && one.Zip(other).All(pair => Seen(pair.First) == Seen(pair.Second));

    static char Seen(char sign) =>
        char.ToUpperInvariant(sign) is var upper && Array.Find(alike, group => group.Contains(upper)) is { } group ? group[0] : upper;

    /// <summary>Does somebody else in this area have the name, or one that looks like it?</summary>
    bool IsTaken(int area, string name, int but = 0) =>
        Data.All(
            $"SELECT name FROM nick WHERE area = {area} AND account <> {but} AND length(name) = {name.Length}", row => row.GetString(0))
            .Exists(other => AreAlike(name, other));

    /// <summary>Is some player called so, or almost so, wherever he lives?</summary>
    public bool IsSomebody(string name) =>
        Data.All($"SELECT name FROM nick WHERE length(name) = {name.Length}", row => row.GetString(0))
            .Exists(other => AreAlike(name, other));
}
