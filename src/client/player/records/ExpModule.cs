/*
 * Carries experience and level from the server's message into the client. Clone copies all of it,
 * since the fields are only numbers and text.
 */
using kvo.api;

namespace ServerData;

public sealed class ExpModule
{
    public string section = "";
    public long exp;
    public int level;
    public int level_cap;

    public ExpModule() { }

    public ExpModule(ExperienceModuleProp prop)
    {
        section = prop.section ?? "";
        exp = prop.exp;
        level = prop.level;
        level_cap = prop.level_cap;
    }

    public ExpModule Clone() => (ExpModule)MemberwiseClone();
}
