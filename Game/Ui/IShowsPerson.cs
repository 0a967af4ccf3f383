namespace Varnok;

/// <summary>A window about somebody or his belongings. Whatever changes them has it shown anew.</summary>
public interface IShowsPerson
{
    void Flush();

    /// <summary>Whatever is open of them shows what there is now.</summary>
    static void FlushAll()
    {
        foreach (var shown in Session.Current.Stage.Windows.OfType<IShowsPerson>().ToArray()) shown.Flush();
    }
}
