namespace Varnok;

/// <summary>A window about somebody or his belongings. Whatever changes them has it shown anew.</summary>
public interface IShowsPerson
{
    void Flush();
}
