using System.Collections;

namespace kvo.client.battle;

/// <summary>A unit of the team on the page after a victory, with the experience that it has won.</summary>
public sealed class ResultSDParamView : Component
{
    const int FigureOrder = CanvasOrder.BattleResult + 30;
    const float DefaultUnitDrawSize = 30f;
    const float LevelUpSeconds = 1.5f;

    /// <summary>Holds the figure.</summary>
    [Template] SceneObject m_unitContent = null!;

    /// <summary>Fades the unit in and out.</summary>
    [Template] TimelinePlayer m_animation = null!;
    [Template] cTimelineSkeletonFadeProxyRegister m_fadeRegister = null!;
    [Template] Slider m_slider = null!;
    [Template] TextLabel m_level = null!;
    [Template] TextLabel? m_exp = null;

    /// <summary>The largest size of a figure. A larger one would push its neighbours away.</summary>
    [Template] float MaxUnitDrawSize = 40f;
    SkeletonDrawObject? m_skeletonObj;
    SceneObject? m_levelUpEffectPrefab;

    public UnitBasisData StartPlayerValue { get; private set; } = null!;
    public UnitBasisData EndPlayerValue { get; private set; } = null!;

    public void Setup(UnitBasisData before, UnitBasisData after, SceneObject? effect)
    {
        (StartPlayerValue, EndPlayerValue, m_levelUpEffectPrefab) = (before, after, effect);
        if (GameDataFactory.Instance.CreatePlayerData(before, isRental: false) is { } unit) SetParam(unit);
        GameDataFactory.Instance.LoadPlayerUnitSDAsyncToUI(
            before.CharaId, m_unitContent, FigureOrder, ShowFigure,
            new UnitDrawSizeOption(MaxUnitDrawSize, ShrinkEnabled: false, ExpandEnabled: true, DefaultUnitDrawSize));
    }

    public void SetParam(PlayerData data)
    {
        var levels = GameDataFactory.Instance.UnitExperience;
        // A unit at its highest level has a full bar, as on its own page. There may be no next level to measure it by.
        bool isHighest = data.NextLevelExp == 0;
        m_slider.Max = isHighest ? 1f : levels.GetDifferenceExp(data.Rarity, data.Level + 1, 0);
        m_slider.Min = isHighest ? 0f : levels.GetDifferenceExp(data.Rarity, data.Level, 0);
        m_slider.Value = isHighest ? 1f : data.LevelExp;
        m_level.Text = $"Lv {data.Level}";
        cTextUtl.SetText(m_exp, data.NextLevelExp);
    }

    public void OnLevelupEvent()
    {
        if (m_levelUpEffectPrefab == null) return;

        var effect = m_levelUpEffectPrefab.Copy(Object);
        effect.IsActive = true;
        StartRoutine(TimeEndDestroy(effect, LevelUpSeconds));
    }

    public void OnFirstLevelupEvent() => Cheer();

    public void OnClose() => Fade(Color.White, Color.White.WithAlpha(0f));

    void ShowFigure(GeneralDrawObject figure)
    {
        m_skeletonObj = figure as SkeletonDrawObject;
        cTimelineUtl.Bind(m_animation, m_fadeRegister.TrackName, figure.Object);
        Cheer();
        Fade(Color.White.WithAlpha(0f), Color.White);
    }

    void Cheer() =>
        m_skeletonObj?.ChangeAnimation(
            CharacterState.GetData(CharacterState.Type.Victory).animName, InGameObjectData.LoopType.Midway,
            instant: true);

    void Fade(Color start, Color end)
    {
        m_animation.Stop();
        m_fadeRegister.SetData(start, end);
        m_animation.Play();
    }

    static IEnumerator TimeEndDestroy(SceneObject obj, float time)
    {
        yield return Wait.Seconds(time);
        if (Life.IsAlive(obj)) obj.Destroy();
    }
}
