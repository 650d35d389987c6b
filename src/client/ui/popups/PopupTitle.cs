namespace kvo.client.ui;

/// <summary>Shows a popup's title. Without one, the message moves up.</summary>
static class PopupTitle
{
    const float Lift = 30f;

    public static void Show(string? title, SceneObject titleObject, TextLabel titleText, TextLabel message)
    {
        if (string.IsNullOrEmpty(title))
        {
            titleObject.IsActive = false;
            message.Place.LocalPosition += new Vector3(0f, Lift, 0f);
        }
        else titleText.Text = title;
    }
}
