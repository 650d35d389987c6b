namespace kvo.client;

/// <summary>Named periods that repeat. Tables use their names instead of dates.</summary>
public sealed class TermDataBase : TableSingleton<TermDataBase>
{
    cTermTemplateTable? m_termTemplateTable;

    public override void Init() =>
        m_termTemplateTable = DataBaseManager.Instance.LoadFromCache<cTermTemplateTable>("term_template.asset");

    public cTermTemplate? GetTermTemplate(string id) => m_termTemplateTable?.Get(id);
}
