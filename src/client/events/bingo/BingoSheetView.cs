/*
 * Builds the sheet from a BingoSheetData and plays what happens when a number is drawn. Setup has
 * to run first, since it makes the cell views that other methods look up by index, and keeps the
 * data that ShowCompleteReward reads. The Play methods are routines for the caller to wait on.
 * They only show the draw; opening the cell in the data is left to the caller.
 */
using System.Collections;

namespace kvo.client.events;

/// <summary>The sheet with its cells, the rings around complete lines, and the drawn number.</summary>
public sealed class BingoSheetView : Component
{
    const int FlightFrames = 8;

    [Template] BingoLineView[] m_lineViews = [];

    /// <summary>Copied for each cell.</summary>
    [Template] BingoCellView m_cell = null!;
    [Template] SceneObject m_cellRoot = null!;
    [Template] BingoRewardIcon m_completeReward = null!;

    // The drawn number is shown large in front of the sheet, and then flies to its cell.
    [Template] TimelinePlayer m_bingoNumAnnounceEffect = null!;
    [Template] SceneObject m_announceNumber = null!;
    [Template] TextLabel m_announceNumberText = null!;
    [Template] SceneObject m_duplicationRoot = null!;

    [Template] TimelinePlayer m_bingoCompleteEffect = null!;

    BingoSheetData m_sheetData = null!;
    BingoCellView[] m_cellViews = [];

    public void Setup(BingoSheetData sheet, Action<BingoCellData> onSelectCell, Action<BingoLineData> onReceiveLine,
        Action onReceiveComplete)
    {
        m_sheetData = sheet;
        m_cell.Object.IsActive = false;
        // The views keep the order of the cells, so a cell's Index finds its view later: row 2,
        // column 3 is 2 * 6 + 3 = 15.
        m_cellViews = [.. sheet.Cells.Select(cell =>
        {
            var view = m_cell.Object.Copy(m_cellRoot).Get<BingoCellView>()!;
            view.Object.IsActive = true;
            view.OnSelectAction = onSelectCell;
            view.Setup(cell);
            return view;
        })];
        // GetLineView asks Shows before the line view's own Setup has run, so the answer can't
        // depend on that.
        foreach (var line in sheet.Lines) GetLineView(line).Setup(line, onReceiveLine);
        m_completeReward.Setup(sheet.CompleteReward, onReceiveComplete);
        m_bingoCompleteEffect.Object.IsActive = sheet.IsCompleted;
        ShowCompleteReward();
    }

    public BingoLineView GetLineView(BingoLineData line) => Array.Find(m_lineViews, view => view.Shows(line))!;

    public void ShowCompleteReward() =>
        m_completeReward.Show(m_sheetData.IsCompleted, m_sheetData.IsCompleteRewardReceived);

    public void SetSelectMode(bool isOn)
    {
        foreach (var cell in m_cellViews) cell.SetSelectMode(isOn);
    }

    public IEnumerator PlayLotteryAsync(BingoCellData cell, bool isDuplication)
    {
        m_duplicationRoot.IsActive = isDuplication;
        cTextUtl.SetText(m_announceNumberText, cell.Number);
        m_bingoNumAnnounceEffect.Object.IsActive = true;
        m_bingoNumAnnounceEffect.Play();
        while (m_bingoNumAnnounceEffect.IsPlaying) yield return null;
        // Only a new number flies to its cell; a duplicate is announced and then hidden.
        if (!isDuplication) yield return Fly(m_announceNumber.Place, m_cellViews[cell.Index].Place);
        m_bingoNumAnnounceEffect.Object.IsActive = false;
    }

    public IEnumerator PlayOpenAsync(BingoCellData cell) => m_cellViews[cell.Index].PlayOpenAsync();

    public IEnumerator PlayLineSuccessAsync(IEnumerable<BingoLineData> lines)
    {
        // The array starts the routines together. A lazy Select would start each line only after
        // the one before had ended.
        Routine?[] running = [.. lines.Select(line => StartRoutine(GetLineView(line).PlaySuccessAsync()))];
        foreach (var routine in running) yield return routine;
    }

    public IEnumerator PlayCompleteAsync()
    {
        m_bingoCompleteEffect.Object.IsActive = true;
        m_bingoCompleteEffect.Play();
        while (m_bingoCompleteEffect.IsPlaying) yield return null;
        ShowCompleteReward();
    }

    /// <summary>
    /// Takes 8 frames, so its duration follows the frame rate. Place and scale are put back at the
    /// end, because the next draw uses the same object.
    /// </summary>
    static IEnumerator Fly(Placement flying, Placement target)
    {
        var (start, scale) = (flying.Position, flying.LocalScale);
        // The scale that makes the number as wide as the cell: 60 against 240 gives 0.25. Height
        // uses it too, which keeps the proportions.
        float end = target.Size.X / flying.Size.X;
        for (int frame = 1; frame <= FlightFrames; frame++)
        {
            float way = (float)frame / FlightFrames;
            flying.Position = Vector3.Lerp(start, target.Position, way);
            flying.LocalScale = Vector3.Lerp(scale, new Vector3(end, end, 1f), way);
            yield return null;
        }
        (flying.Position, flying.LocalScale) = (start, scale);
    }
}
