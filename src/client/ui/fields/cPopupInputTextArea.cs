namespace kvo.client.ui;

/// <summary>Several lines that others will read.</summary>
public sealed class cPopupInputTextArea : cPopupInput
{
    protected override bool RefusesNgWords => true;
}
