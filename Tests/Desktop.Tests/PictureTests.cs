using Avalonia.Headless.XUnit;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

public class PictureTests
{
    [AvaloniaFact]
    public void Nobody_fights_without_a_face_and_no_good_lacks_its_sign()
    {
        using var game = new TestWindow();
        var faces = ManagePerson.GI().m_oLoadPDList.data.Values.Select(person => "人/" + person.m_sTouXiang);
        Assert.DoesNotContain(faces, face => Pictures.Find(face) == null);
        Assert.Empty(ManageExplains.GI().typeDic.Values.SelectMany(goods => goods).Where(good => GoodsLook.Picture(good) == null).Select(good => good.name));
    }
}
