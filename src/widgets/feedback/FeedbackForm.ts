/*
 * Builds the feedback form once its questions are known, sends the answers, and leaves for another
 * page after a success. On connecting, `open` fetches the questions unless the screen has given
 * some, and `fill` then adds the fields. `ratings` and `feedbackTxnArray` run side by side: the
 * stars at an index belong to the question at that index, and sending relies on it. The token
 * decides at the end where the user goes and whether the role is kept.
 */
import { keepTyped } from '#core/forms/keepTyped'
import { startAt } from '#core/pages/pages'
import { plainHeaders, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { rowsOf } from '#core/services/rowsOf'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { alert } from '#framework/MessageBox'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { isDesktop } from '#platform/device'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { starrating } from '#widgets/fields/StarRating'
import { zv_slider } from '#widgets/fields/slider'
import { zv_textarea } from '#widgets/fields/textarea'
import { Container, zv_form } from '#widgets/layout/containers'
import './FeedbackForm.css'

interface Question {
  question: string
  /** How a Hindi page asks it. The services are told the question itself. */
  question_IN_Hi?: string
}

const text = locale.getConfigs({
  IN_En: {
    RATE: 'Please rate the Application on a scale of 1 to 10',
    COMMENTS: 'Comments',
    PLEASE: 'Please submit your feedback',
    THANKS: 'Thank You For the Feedback',
    OK: 'ok',
    FAILED: 'Server Error',
  },
  IN_Hi: {
    RATE: 'कृपया ऐप्लिकेशन को 1 से 10 के पैमाने पर अंक दें',
    COMMENTS: 'टिप्पणी',
    PLEASE: 'कृपया अपना फ़ीडबैक लिखें',
    THANKS: 'आपके फ़ीडबैक के लिए धन्यवाद',
    OK: 'ठीक है',
    FAILED: 'सर्वर में समस्या है',
  },
})

/**
 * An empty or absent Hindi wording falls back to the question itself.
 */
const questionOf = ({ question, question_IN_Hi }: Question) =>
  (locale.getLocale() === 'IN_Hi' && question_IN_Hi) || question

const marks = Array.from({ length: 10 }, (_, at) => at + 1)

/** Asks how the application was: stars for each question, a mark for the whole, and a comment. */
export class FeedbackForm extends Container {
  /** Hides the questions. */
  questionObj = true
  /** Hides the mark for the whole. */
  sliderObj = true
  /** The questions. Without them the form asks for a mark and a comment. */
  feedbackTxnArray: Question[] = []

  /**
   * Empty until `fill` has run; afterwards it has one entry for each question, in the same order.
   */
  ratings: ReturnType<typeof starrating>[] = []
  appRating = zv_slider({
    name: 'appRating',
    label: text.RATE,
    minValue: 1,
    maxValue: 10,
    value: 4,
  })
  comments = zv_textarea({ name: 'comments', label: text.COMMENTS, cls: 'nolabel', placeholder: text.PLEASE })

  /**
   * Unset until the fields exist, hence the `?.` where it is used.
   */
  private typed?: ReturnType<typeof keepTyped>

  override connectedCallback(): void {
    super.connectedCallback()
    // A form that is moved or put back connects again; its children show that it is filled, and a
    // second filling would double the fields.
    if (!this.firstChild) this.open()
  }

  private async open(): Promise<void> {
    // Questions set beforehand save the request. Otherwise the form stays empty until the reply is
    // in.
    if (!this.feedbackTxnArray.length) await this.loadRatingJson_C()
    this.fill()
  }

  async loadRatingJson_C(): Promise<void> {
    const { body } = await request<{ logoutFeedback: Question[] }>(this, `${dataPath}/data/Logout.json`, {
      method: 'GET',
      headers: {},
      timeout: 5000,
    })
    // A reply without a usable list leaves no questions, and the form is still filled with the
    // mark and the comment.
    this.feedbackTxnArray = rowsOf(body.logoutFeedback)
  }

  /**
   * Reads the hiding flags once, so they have to be set before. Hidden stars and a hidden mark are
   * still made, and their values (1 and 4 at the start) are sent.
   */
  private fill() {
    this.ratings = this.feedbackTxnArray.map((question, index) =>
      starrating({ label: questionOf(question), name: `rating${index}`, hidden: this.questionObj }),
    )
    this.add(
      ...this.ratings,
      this.appRating.set({ hidden: this.sliderObj }),
      zv_label({ cls: 'scale', hidden: this.sliderObj, text: marks.map(mark => html`<span>${mark}</span>`) }),
      zv_form({
        items: [
          this.comments,
          zv_button({
            text: words.SUBMIT,
            submit: true,
            cls: 'main',
            handler: () => void this.feedbackSubmit(),
          }),
        ],
      }),
    )
    // Comes last, when the fields it is to look after are in the form.
    this.typed = keepTyped(this)
  }

  /**
   * The index must be that of an existing question, and `fill` must have run.
   */
  questionRating(index: number): number {
    return this.ratings[index].value
  }

  /**
   * Sends the questions in their original wording, whatever language they were shown in. After a
   * success the promise waits until the user has closed the box.
   */
  async feedbackSubmit(): Promise<void> {
    const { ok, body } = await request<{ status: number | string }>(
      this,
      configUrl.common.QEV_FEEDBACK_SUBMIT,
      {
        mask: true,
        headers: plainHeaders(),
        body: {
          appName: currentApp.name,
          feedbackText: this.comments.value,
          userId: UserInfoFactory.getUserId() ?? null,
          device: isDesktop() ? 'web' : 'Mobile',
          appRating: this.appRating.value,
          questions: this.feedbackTxnArray.map(({ question }, index) => ({
            questionId: `Q${index}`,
            questionText: question,
            rating: this.questionRating(index),
          })),
        },
      },
    )
    // The status inside the body decides, as a number or a text: 200 and "200" both count. A body
    // without one gives NaN and so goes the way of a failure.
    if (Number(body.status) === 200) {
      // Only a success forgets what was typed; after a failure it is still there for another try.
      this.typed?.forget()
      await alert(words.STATUS, text.THANKS, text.OK)
      leave()
    } else {
      // A reply that arrived but refuses the feedback doesn't touch the role.
      if (!ok) forgetRole()
      alert(words.STATUS, text.FAILED)
    }
  }
}

export const zv_feedbackform = widget('zv_feedbackform', FeedbackForm)

/**
 * With a token the role stays and the way leads to `AgentLanding`; without one the role goes and
 * the way leads to `MLogin`.
 */
function leave() {
  forgetRole()
  startAt(UserInfoFactory.getWebToken() ? 'AgentLanding' : 'MLogin')
}

/** After a logout nobody needs the role any more. */
function forgetRole() {
  if (!UserInfoFactory.getWebToken()) kept.remove('userRole')
}
