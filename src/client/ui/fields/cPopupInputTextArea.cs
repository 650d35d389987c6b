namespace kvo.client.ui;

/// <summary>Asks for several lines that other players can read.</summary>
public sealed class cPopupInputTextArea : cPopupInput
{
    protected override bool RefusesNgWords => true;
}
