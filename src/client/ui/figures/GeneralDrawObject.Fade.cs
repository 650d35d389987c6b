namespace kvo.client.ui;

/// <summary>Fades from one colour to another in steps, and back when it repeats.</summary>
public partial class GeneralDrawObject
{
    float mFadeCounter;
    int mFadeInterval;

    /// <summary>How many phases of the fade are left; negative for an endless one.</summary>
    int mFadeRepeat;
    bool mIsFadeIn;
    Color mStartColor;
    Color mEndColor;
    Color mFadeColor;
    Action? mFadeFinishCall;

    public void StartFade(Color startColor, Color endColor, int interval, int repeat, Action? fadeFinishCall)
    {
        SetColor(startColor);
        StartFade(endColor, interval, repeat, fadeFinishCall);
    }

    public void StartFade(Color endColor, int interval, int repeat, Action? fadeFinishCall)
    {
        if (interval == 0) return;

        mFadeCounter = 0f;
        mFadeInterval = interval;
        mFadeRepeat = repeat;
        mIsFadeIn = true;
        mFadeFinishCall = fadeFinishCall;
        mStartColor = GetColor();
        mEndColor = endColor;
        mFadeColor = new Color(
            (endColor.R - mStartColor.R) / interval, (endColor.G - mStartColor.G) / interval,
            (endColor.B - mStartColor.B) / interval, (endColor.A - mStartColor.A) / interval);
    }

    public void FadeIn(int interval, Action? fadeFinishCall) => FadeIn(Color.Clear, interval, fadeFinishCall);

    public void FadeIn(Color startColor, int interval, Action? fadeFinishCall) =>
        StartFade(startColor, startColor.WithAlpha(1f), interval, 1, fadeFinishCall);

    public void FadeOut(int interval, Action? fadeFinishCall) => FadeOut(Color.White, interval, fadeFinishCall);

    public void FadeOut(Color startColor, int interval, Action? fadeFinishCall) =>
        StartFade(startColor, startColor.WithAlpha(0f), interval, 1, fadeFinishCall);

    /// <summary>Stops the fade without its callback. The colour stays as it is.</summary>
    public void StopFade()
    {
        mFadeInterval = mFadeRepeat = 0;
        mFadeCounter = 0f;
    }

    void StepFade()
    {
        if (mFadeRepeat == 0) return;

        if (mFadeCounter < mFadeInterval)
        {
            var color = GetColor();
            float way = mIsFadeIn ? 1f : -1f;
            SetColor(new Color(color.R + mFadeColor.R * way, color.G + mFadeColor.G * way, color.B + mFadeColor.B * way,
                color.A + mFadeColor.A * way));
            mFadeCounter += 1f;
            return;
        }
        // The sum of the steps misses the last colour by a little, so the end of a phase sets it exactly.
        SetColor(mIsFadeIn ? mEndColor : mStartColor);
        mFadeCounter = 0f;
        mIsFadeIn = !mIsFadeIn;
        if (mFadeRepeat > 0 && --mFadeRepeat == 0)
        {
            mFadeFinishCall?.Invoke();
            return;
        }
        mFadeCounter = 1f;
    }
}
