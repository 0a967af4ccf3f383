namespace Varnok;

public sealed partial class Session
{
    static Room SocietyRoom => new(
        Tables: [],
        Derived: []);
}
