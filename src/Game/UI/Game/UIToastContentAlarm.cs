/*
 * Keeps a queue of content types and shows its front on a fixed row of cards. Card i always stands
 * for listData[i], and entries past the last card wait unseen. AddToast appends, and CloseAlarm
 * removes an entry and moves the later ones up, which is how a waiting one gets its card.
 */
namespace Quorvan;

public enum eToastContentType { Lab, BattleAcademy, Max }

/// <summary>The cards that tell of a content which needs attention: one for each kind, in the order of their arrival.</summary>
public sealed class UIToastContentAlarm : Component
{
    [Bind(From.Below)] private readonly UICellToastContentAlarm[] Cells = null!;

    /// <summary>Those beyond the last card wait for one to become free.</summary>
    private readonly List<eToastContentType> listData = [];

    public bool SHOW_LOG { get; set; }

    public void AddToast(eToastContentType contentType)
    {
        // Each type is queued once at most, whether it is on a card or still waiting.
        if (listData.Contains(contentType))
        {
            LOG($"중복 데이터 존재함. 추가 무시. 컨텐츠 타입: {contentType}, 데이터 갯수: {listData.Count}");
            return;
        }

        listData.Add(contentType);
        LOG($"토스트 데이터 추가함. 데이터 갯수: {listData.Count}");
        // With a single card, the second type stays in the list without a card until CloseAlarm
        // moves it to index 0.
        if (listData.Count > Cells.Length)
            return;

        Cells[listData.Count - 1].SlideIn(contentType);
        LOG($"아이콘 순번: {listData.Count - 1}");
    }

    public void ClearAll()
    {
        listData.Clear();
        Array.ForEach(Cells, card => card.SetEmpty());
    }

    protected override void OnCreated()
    {
        foreach (var (index, card) in Cells.Index())
        {
            // Each handler keeps the index of its card, not a type; this works because the entries
            // move between cards while the cards stay in place.
            card.OnClickBG = () => OnClickContentAlarm(index);
            card.OnClickClose = () => CloseAlarm(index);
        }
    }

    private void OnClickContentAlarm(int index)
    {
        if (listData[index] == eToastContentType.Lab)
            UI.ShowPopup<UILab>(lab => lab.Show());
        else
            UI.ShowPopup<UIBattleAcademy>(academy => academy.Show());
        // Last, because removing the entry shifts the list, and the type at this index has to be
        // read before that.
        CloseAlarm(index);
    }

    private void CloseAlarm(int index)
    {
        listData.RemoveAt(index);
        LOG($"데이터 제거됨. 데이터 인덱스: {index}, 제거 후 잔여 데이터 갯수: {listData.Count}");
        // Cards before the index keep their entries. Closing card 0 of 2 with both filled moves
        // entry 1 to card 0 and empties card 1.
        for (int k = index; k < Cells.Length; k++)
        {
            if (k >= listData.Count)
            {
                Cells[k].SetEmpty();
                continue;
            }

            LOG($"{k} 번째 셀 데이터를 재설정합니다.");
            Cells[k].MoveUpAnim(listData[k]);
        }
    }

    private void LOG(string message)
    {
        if (SHOW_LOG)
            CDebug.Log("ContentAlarm", "ABCDEF", message);
    }
}
