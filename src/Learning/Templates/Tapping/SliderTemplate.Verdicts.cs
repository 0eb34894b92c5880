namespace Brindle.MathsTemplate;

// What follows a judged release: the end, a narrower slider for another try, or the hint.
public sealed partial class SliderTemplate
{
    private const float NarrowDelay = 2;
    private const float GlideSeconds = 0.5f;

    /// <summary>Added to the narrowed panel, whose margins must not shrink with the track.</summary>
    private const float PanelMargin = 150;

    // The hint: the handle's glide, and the closing of the board and of the bottom panel.
    private int? tweenId1,
        tweenId2,
        tweenId3,
        tweenId4,
        tweenId5;

    public void RightAnswer(int index)
    {
        m_sliderHandlePopup.ScaleTo(1.2f, 0.1f);
        m_sliderParticle.SetActive(true);
        m_canClick = false;
        PanelMotions.Cancel(tweenId1, tweenId2, tweenId3, tweenId4, tweenId5);
        CloseAndComplete(delay: 2);
        onCorrectAnswer.Raise();
    }

    public void WrongAnswer(int index)
    {
        if (++wrongAttempts < maxWrongAttempt)
        {
            SendHandleHome();
            Narrow();
        }
        else
        {
            ShowRightStop();
        }
        onWrongAnswer.Raise(wrongAttempts);
    }

    private static ScreenTween Glide(ScreenTween tween, float delay) => tween.Delayed(delay).Eased(Ease.OutBack);

    private static void Resize(UiRect rect, float width) =>
        Glide(ScreenTween.Value(rect, rect.Width, width, GlideSeconds, value => rect.Width = value), NarrowDelay);

    private void SendHandleHome()
    {
        const float seconds = 0.3f;
        var bubble = m_sliderHandlePopup;
        bubble.ScaleTo(1.1f, seconds);
        ScreenTween
            .Value(bubble, 1, 0, seconds, alpha => bubble.Group.Alpha = alpha)
            .Then(() => bubble.SetActive(false));
        MoveHandle(to: 0, seconds, delay: 0.5f);
    }

    private ScreenTween MoveHandle(int to, float seconds, float delay)
    {
        m_slider.WholeNumbers = false;
        return Glide(ScreenTween.Value(this, m_slider.Value, to, seconds, value => m_slider.Value = value), delay);
    }

    private void Narrow()
    {
        var half = m_options.Count / 2;
        var share = (float)half / m_options.Count;
        var width = m_sliderRect.Width * share;
        Resize(m_sliderRect, width);
        Resize(sliderPanelRect, sliderPanelRect.Width * share + PanelMargin);
        RemoveWrongOptions(atMost: half);

        for (var stop = 0; stop < m_options.Count; stop++)
        {
            Glide(
                ScreenTween.MoveLocal(m_textobj[stop], PlaceOf(stop, m_options.Count, width), GlideSeconds),
                NarrowDelay
            );
        }
        foreach (var spare in m_textobj.Skip(m_options.Count))
        {
            Glide(ScreenTween.Value(spare, 1, 0, GlideSeconds, alpha => spare.Group.Alpha = alpha), delay: 1);
        }
        // Until then, the labels do not stand at the stops that would be judged.
        m_canClick = false;
        ScreenTween.CallLater(this, 2.5f, SetSliderDataInvoke);
        ScreenTween.CallLater(
            this,
            2.6f,
            () =>
            {
                SetSliderWholeNo();
                m_canClick = true;
                isPointerUp = false;
            }
        );
    }

    /// <summary>The option that moves up after a removal is passed over, so every other one goes.</summary>
    /// <remarks>Their labels go to the end of the list, so that the others keep theirs.</remarks>
    private void RemoveWrongOptions(int atMost)
    {
        for (int stop = 1, removed = 0; stop < m_options.Count; stop++)
        {
            if (!IsRightValue(stop) && removed < atMost)
            {
                m_options.RemoveAt(stop);
                m_textobj.Add(m_textobj[stop]);
                m_textobj.RemoveAt(stop);
                removed++;
            }
        }
    }

    private void ShowRightStop()
    {
        onHintShow.Raise();
        var stops = Enumerable.Range(0, m_options.Count).ToLookup(IsRightValue);
        foreach (var wrong in stops[false])
        {
            m_textobj[wrong].SetActive(false);
        }
        if (stops[true].LastOrDefault(-1) is >= 0 and var right)
        {
            tweenId1 = MoveHandle(right, GlideSeconds, delay: 1)
                .Then(() => m_sliderValueText.Text = m_options[right])
                .Id;
        }
        m_canClick = false;
        CloseAndComplete(delay: 4);
        m_sliderHandlePopup.ScaleTo(1.1f, 0.1f);
        correctAnswerHintVO.Raise();
    }

    private void CloseAndComplete(float delay)
    {
        (tweenId2, tweenId3) = boards[m_templateType].ShrinkAway(delay).Ids;
        (tweenId4, tweenId5) = bottomPanel.Node.ShrinkAway(delay).Then(onTemplateComplete.Raise).Ids;
    }
}
