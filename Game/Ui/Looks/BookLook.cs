namespace Varnok;

/// <summary>A seal on the cover of books (火, 水, 刃 ...), and the letters in the name of an art that earn it.</summary>
public sealed class BookLook
{
    public string id = "", name = "", letters = "";
}
