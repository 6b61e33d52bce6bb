namespace Quorvan.Tests;

public sealed class ReturnedKeyTests
{
    /// <summary>
    /// Each word is what SDL tells of one thing: "." a letter that X had, "!" that it was no input method's, "=" what is being composed,
    /// "+" text, "|" that there is nothing more for now. Any other sign is a key that X had: "_" the space bar, "&lt;" Backspace.
    /// </summary>
    [Theory]
    [InlineData("밀_1", ". =밀 | _ = +밀 = = | 1 = = |")]
    [InlineData("비밀_1ㄱ", ". =빔 | . = +비 =밀 _ 1 . = +밀 = = = = =ㄱ |")]
    [InlineData("ㅁ", ". =가 | < =ㄱ | < = | . =ㅁ |")]
    [InlineData("가_<", ". =가 | _ = +가 = = | < = = |")]
    [InlineData("a1!", ". ! +a | 1 ! +1 | . ! ! ! +! |")]
    [InlineData("你，", ". =ni | _ = +你 | , +， |")]
    public void Keys_that_an_input_method_gives_back_are_typed_where_they_belong(string typed, string told)
    {
        var keys = new ReturnedKeys();
        string text = "", composition = "";
        foreach (string word in told.Split(' '))
        {
            switch (word)
            {
                case "|": text += keys.TakeRest(); break;
                case "!": keys.NoteUntaken(); break;
                case "<": keys.NotePress('\b'); break;
                case ['=', .. var letters]:
                    text += keys.TakeBefore(new Stroke(Edit.Compose, letters));
                    composition = letters;
                    break;
                case ['+', .. var letters]:
                    text += keys.TakeBefore(new Stroke(Edit.Insert, letters)) + letters;
                    break;
                default: keys.NotePress(word[0] == '.' ? ReturnedKeys.Used : word[0]); break;
            }
        }

        Assert.Equal(typed, (text + composition).Replace('\b', '<'));
    }
}
