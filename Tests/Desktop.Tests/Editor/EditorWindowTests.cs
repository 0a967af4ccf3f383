using Avalonia.Headless.XUnit;
using Varnok.Desktop.Editor;

namespace Varnok.Desktop.Tests;

public class EditorWindowTests
{
    /// <summary>
    /// Tools, map and table lie beside the page of the game; fingers must reach them there, and cards above them.
    /// </summary>
    [AvaloniaFact]
    public void A_place_is_drawn_gets_somebody_and_he_can_be_talked_to()
    {
        var usual = Options.Current;
        Options.Current = Options.Parse(["--edit"]);
        try
        {
            using var game = new TestWindow();
            game.Pass(1);
            var tools = EM_Control.GI()!;
            game.Tap(tools.m_oNewPlace);
            game.Tap(EM_UIMa.GI()!.listNewPlace.Single(mark => mark.m_oPos == (1, 0)));
            game.Tap(ExploreManage.GI()!.getKuang()["x_1_y_0"]);
            game.Tap(tools.m_oAddPerson);
            game.Tap(EM_ChangeData.GI()!.m_oAdd);
            foreach (var (cell, text) in EM_ChangeData.GI()!.List_EMC[0].listD.Zip(["阿飞", "借伞"]))
                game.Find<Cell>(shown => shown.Model == cell).Text = text;
            game.Tap(EM_ChangeData.GI()!.m_oSave);
            game.Pass(1);
            game.Tap(ExploreManage.GI()!.m_ListNPCBtn.Single());
            game.Pass(1);
            Assert.Equal("阿飞", CharacterManage.GI().getTopWin()!.getCharacterName());
            game.Tap(CharacterManage.GI().getTopWin()!.Buttons.Single());
            Assert.Null(CharacterManage.GI().getTopWin());
        }
        finally { Options.Current = usual; }
    }
}
