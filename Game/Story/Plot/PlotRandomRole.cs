using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The numbers of a hero run by until the player stops them, and again until he likes them.</summary>
public sealed partial class PlotRandomRole : PlotBlock
{
    const string Rolling = "role", Preset = "预设_";

    readonly PlotAddItems page;

    internal PlotRandomRole(PlotAddItems page, Action confirmed)
    {
        (this.page, Window, Stop.Parent, Confirm.Parent) = (page, page, this, this);
        Stop.cb = StopOrRoll;
        Confirm.cb = () =>
        {
            Grow();
            confirmed();
        };
        Roll();
    }

    public BtnC Stop { get; } = new() { Text = "停止" };
    public BtnC Confirm { get; } = new() { Text = "确定", IsShown = false };

    /// <summary>炼体, 境界, 家族, 资质, 毅力.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<(string Name, int Value)> Values { get; private set; } = [];

    /// <summary>What a number is good for.</summary>
    public static string Meaning(string name) => name switch
    {
        "炼体" => "身子骨。气血多少，拳脚轻重",
        "境界" => "修真的底子。真气多少，法术轻重",
        "家族" => "街坊欠你家的人情。夜里有人提着篮子来还",
        "资质" => "同样练一天，你长进多少",
        "毅力" => "没做成的活，有几成肯再试一遍",
        _ => "",
    };

    /// <summary>He begins where the numbers stopped; what he has learned already stays his.</summary>
    void Grow()
    {
        var hero = ManagePerson.GI().m_oPlayerPD;
        foreach (var (name, value) in Values)
        {
            var key = Enum.Parse<goodsEnum>(name);
            int change = value - (int)hero.getKeyValue(key);
            hero.AddKeyValue(key, key is goodsEnum.炼体 or goodsEnum.境界 ? Math.Max(0, change) : change);
        }
        Session.Current.ShowAndSave();
    }

    void StopOrRoll()
    {
        if (Confirm.IsShown) Roll();
        else
        {
            page.Cancel(Rolling);
            page.LetRead(Window.DoubleTap); // no key takes him before one could read his numbers
            (Stop.Text, Confirm.IsShown) = ("重来", true);
        }
    }

    void Roll()
    {
        (Stop.Text, Confirm.IsShown) = ("停止", false);
        page.Repeat(0.05f, 0.25f, startRandomRole, Rolling);
    }

    /// <summary>Who comes from a good house has less left for gifts and will.</summary>
    void startRandomRole()
    {
        int body = Of("炼体") + Manage.Next(1, 200) + 100, realm = Of("境界") + Manage.Next(1, 200) + 100;
        int family = Of("家族") + Manage.Next(0, 100);
        int gift = Of("资质") + Manage.Next(0, Left(120 - family)), will = Of("毅力") + Manage.Next(0, Left(180 - gift - family));
        Values = [("炼体", body), ("境界", realm), ("家族", Bound(family)), ("资质", Bound(gift)), ("毅力", Bound(will))];
    }

    int Of(string key) => page.getDicProgress(Preset + key);

    static int Left(int rest) => Math.Clamp(rest, 0, 100);

    static int Bound(int value) => Math.Clamp(value, 1, 100);
}
