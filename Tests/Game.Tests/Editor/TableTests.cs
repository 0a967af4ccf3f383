/*
 * Drives the desk's table editor by taps and typing, then compares its rows and what its callbacks
 * hand out. Open fills the table and must run first, since Rows and Button read whatever rows are
 * on show at that moment. The callbacks leave their answers in saved and chosen, where the tests
 * look for them.
 */
namespace Varnok.Tests;

/// <summary>The one table in which everything is written.</summary>
public sealed class TableTests : EditorFixture
{
    Dictionary<string, List<string>>? saved;
    List<string>? chosen;

    /// <summary>
    /// The second column is one value short, so the third row falls back on init_v and reads "林依凝
    /// 0".
    /// </summary>
    void Open(EM_CD_Setting? setting) => Desk.ShowChangeData("试", null, new()
    {
        ["名字"] = new(200, ["阿飞", "妹妹", "林依凝"]),
        ["次数"] = new(50, ["3", "1"], new() { m_oType = EM_CD_ShowOneType.Int, init_v = "0" }),
    }, texts => (saved = texts) != null, setting);

    static string[] Rows => [.. Table.List_EMC.Select(row => string.Join(' ', row.getV()))];

    BtnC Button(int row, string name) => Table.List_EMC[row].Buttons.Single(button => button.Text == name);

    [Fact]
    public void Rows_are_written_moved_added_and_given_back_by_column()
    {
        Open(null);
        Assert.Equal(["阿飞 3", "妹妹 1", "林依凝 0"], Rows);
        // The first row has nowhere to go up, so this changes nothing; the next tap swaps it with
        // 妹妹.
        Tap(Button(0, "上"));
        Tap(Button(0, "下"));
        Tap(Button(2, "删"));
        Tap(Table.m_oAdd);
        Table.List_EMC[2].listD[0].Write("凌霸");
        Table.List_EMC[2].listD[1].Write("-1两");
        Tap(Table.m_oSave);
        Assert.Equal(["妹妹", "阿飞", "凌霸"], saved!["名字"]);
        Assert.Equal(["1", "3", "-1"], saved["次数"]);
        Assert.Null(Desk.Right);
    }

    [Fact]
    public void A_filter_begins_anew_with_what_the_table_was_given()
    {
        Open(new());
        Table.List_EMC[0].listD[0].Write("阿飞飞");
        Table.m_oLimitInput.Write("飞");
        Assert.Equal(["阿飞 3"], Rows);
        Table.m_oLimitInput.Write("蛇");
        Assert.Equal((true, "没有名字里带“蛇”的。换个字试试。"), (Table.m_oNoneL.IsShown, Table.m_oNoneL.Text));
        Tap(Table.m_oAdd);
        Assert.False(Table.m_oNoneL.IsShown); // there is a row to write in
        Table.m_oLimitInput.Write("");
        // Clearing the filter drops both the typed 阿飞飞 and the row added meanwhile.
        Assert.Equal(["阿飞 3", "妹妹 1", "林依凝 0"], Rows);
    }

    [Fact]
    public void Who_picks_a_row_gets_it_as_it_was()
    {
        Open(new() { isOnlySel = true, isShowMove = false, selA = texts => chosen = texts });
        Table.List_EMC[1].listD[0].Write("姐姐");
        Tap(Button(1, "选择"));
        Assert.Equal(["妹妹", "1"], chosen);
    }
}
