/*
 * Checks that the pictures the game asks for exist, going through all loaded persons and goods,
 * and that a picture survives the loss of its file.
 */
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
        // Companions, and whatever isn't a thing, are left out of the check.
        var goods = ManageExplains.GI().typeDic.Values.SelectMany(goods => goods).Where(good => good is { type: not "队友", IsThing: true }).ToList();
        // Selecting the names makes a failure list the goods that lack a picture or a sign.
        Assert.Empty(goods.Where(good => GoodsLook.Picture(good) == null || GoodsLook.Find(good.Called) == null).Select(good => good.name));
        var ore = Pictures.Find("物/矿石");
        Assert.Empty(goods.Where(good => good.type == "宝石" && GoodsLook.Picture(good) == ore).Select(good => good.name)); // from a mine, too
    }

    [AvaloniaFact]
    public void A_picture_whose_file_is_gone_leaves_its_place_empty()
    {
        var file = Path.Combine(Directory.CreateTempSubdirectory("varnok").FullName, "a.webp");
        File.Copy(Pictures.FileOf("物/灵石")!, file);
        var picture = new Picture(file);
        // The picture was made while the file existed, but is asked for its 12 pixels of width
        // only now.
        File.Delete(file);
        Assert.Equal(12, picture.At(12).PixelSize.Width);
    }
}
