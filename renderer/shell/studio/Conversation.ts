import { isRecord } from 'basics/records'
import { messageOf } from 'basics/words'
import type { AttachmentRow, Design, DesignMode, PermissionOutcome, YesNo } from 'renderer/bridge'
import type { QuestionnaireDraft } from 'renderer/chat'
import type { SessionSaving } from 'renderer/editor'
import { DraftMap, inOrder } from 'renderer/interface'
import { modeSwitchSavesFirst } from 'renderer/rules'
import type { DesignSubmissions } from './DesignSubmissions'
import type { Requests } from './Requests'
import type { UnsentTexts } from './UnsentTexts'
import { Watched } from './Watched'
import type { Workspace } from './Workspace'

type Answers = Readonly<Record<string, string | readonly string[]>>
type SentAttachments = readonly Pick<AttachmentRow, 'id' | 'intent'>[]

/** What the person says to the agent. Their edits are stored first, so that the agent starts from what is on screen. */
export class Conversation {
  /** Generated pictures that an approval has just taken, by design; the stage stops showing them at once. */
  readonly approvedItems = new Watched<Readonly<Record<string, readonly string[]>>>({})

  /** Requests for a tool whose answer is on its way. The next one shows at once, so that nobody answers it by pressing again. */
  readonly answeredPermissions = new Watched<readonly string[]>([])

  /** The questionnaire that the person put aside to answer in their own words. */
  readonly stoppedQuestions = new Watched<string | null>(null)

  private readonly choosingStyle = inOrder()

  readonly questionnaireDrafts = new DraftMap(
    'brisel.questionnaireDrafts',
    (kept): kept is QuestionnaireDraft => isRecord(kept) && isRecord(kept.answers) && isRecord(kept.other),
  )
  /** The design as the person saw it last, maybe with questions. */
  private seen: Design | null = null

  constructor(
    private readonly requests: Requests,
    private readonly workspace: Workspace,
    private readonly submissions: DesignSubmissions,
    private readonly texts: UnsentTexts,
    private readonly saving: SessionSaving,
    private readonly modelKey: () => string,
  ) {}

  readonly sendMessage = async (text: string, attachments: SentAttachments = []): Promise<void> => {
    const { design, session } = this.workspace
    if (!design || !text.trim() || session?.saving || this.submissions.has(design.id)) return
    this.requests.error.set('')
    let isTaken = false
    try {
      await this.submissions.during(design.id, async () => {
        const revision = await this.saveAll(design)
        isTaken = this.texts.take(design.id, text)
        await this.requests.send('send', {
          id: design.id,
          tabId: design.workingTabId,
          revision,
          text,
          modelKey: this.modelKey() || (design.modelKey ?? ''),
          attachments: attachments.map(({ id, intent }) => ({ id, intent: intent ?? 'reference' })),
        })
        this.texts.arrived(design.id)
      })
    } catch (error) {
      if (isTaken || !this.texts.of(design.id)) this.texts.giveBack(design.id, text)
      if (this.workspace.active?.id === design.id) this.requests.error.set(messageOf(error))
    }
  }

  /** Answers whether the approval went out; a note that wasn't taken stays with the person. */
  readonly approveReview = async (note = ''): Promise<boolean> => {
    const { active, snapshot } = this.workspace
    if (!active?.review) return false
    const before = this.approvedItems.current
    if (active.review.kind === 'images') {
      const keys = snapshot.current?.generation?.items.map(({ key }) => key) ?? []
      this.approvedItems.set({ ...before, [active.id]: keys })
    }
    const approval = { id: active.id, tabId: active.workingTabId, ...(note && { note }) }
    try {
      const sent = await this.saving.afterSave(active.id, () =>
        this.requests.invokeShowingError('approveCheckpoint', approval),
      )
      if (!sent) this.approvedItems.set(before)
      return sent
    } catch (error) {
      this.approvedItems.set(before)
      this.requests.error.set(messageOf(error))
      return false
    }
  }

  readonly setMode = async (mode: DesignMode): Promise<void> => {
    const { active } = this.workspace
    if (!active) return
    const change = () => this.requests.invokeShowingError('setDesignMode', { id: active.id, mode })
    if (modeSwitchSavesFirst(active, mode, this.submissions.has(active.id)))
      await this.saving.afterSave(active.id, change)
    else await change()
  }

  /** Puts a style on the document that the person looks at, which the agent may not work in. */
  readonly setStyle = async (brandId: string | null): Promise<void> => {
    const { design } = this.workspace
    if (!design) return
    const choice = { id: design.id, tabId: design.workingTabId, brandId }
    const choose = () => this.requests.invokeShowingError('setDesignBrand', choice)
    // The agent puts the style on the design as it is stored.
    await this.choosingStyle(async () => (await this.saving.afterSave(design.id, choose)) || choose())
  }

  readonly answerQuestionnaire = async (questionnaireId: string, answers: Answers, skipped: boolean): Promise<void> => {
    const { active, session } = this.workspace
    if (!active || session?.saving || this.submissions.has(active.id)) return
    await this.submissions.during(active.id, async () => {
      await this.saving.saveIfDirty(session)
      await this.requests.invokeShowingError('answerQuestionnaire', {
        id: active.id,
        questionnaireId,
        answers,
        skipped,
      })
      this.seen = null
    })
  }

  /** Questions may be answered in another window first. What the person has written about them is for their next message. */
  readonly followQuestions = (): void => {
    const { seen, questionnaireDrafts: drafts } = this
    const { active } = this.workspace
    // Their answers may be on their way.
    if (seen && this.submissions.has(seen.id)) return
    this.seen = active
    const id = seen?.questionnaire?.id
    if (!id || !active || active.id !== seen.id || active.questionnaire?.id === id) return
    // Only what was written here: the other window has its own.
    if (!drafts.has(id) || id === this.stoppedQuestions.current) return
    const own = Object.values(drafts.get(id)?.other ?? {}).map(({ text }) => text.trim())
    drafts.delete(id)
    // A host that went away may have taken them before.
    const said = active.messages?.findLast(({ role }) => role === 'user')?.content ?? ''
    this.texts.giveBack(active.id, own.filter((text) => !said.includes(text)).join('\n'))
  }

  readonly answerStyleCard = async (cardId: string, answers: Readonly<Record<string, YesNo>>): Promise<void> => {
    const { active } = this.workspace
    if (!active || this.submissions.has(active.id)) return
    await this.submissions.during(active.id, () =>
      this.requests.invokeShowingError('answerStyleQuestions', { id: active.id, cardId, answers }),
    )
  }

  readonly answerPermission = async (card: string, outcome: PermissionOutcome): Promise<void> => {
    const { active } = this.workspace
    const { answeredPermissions: answered } = this
    if (!active) return
    answered.set([...answered.current, card])
    // The card is back when the answer didn't arrive, and gone with the push before it otherwise.
    await this.requests.send('answerPermission', { id: active.id, card, outcome }).catch(() => {})
    answered.set(answered.current.filter((each) => each !== card))
  }

  readonly stop = async (): Promise<void> => {
    const { active } = this.workspace
    if (active) await this.requests.invokeShowingError('stop', { id: active.id })
  }

  /** Saves every editor of the design, the one on screen first, and gives the revision that the agent starts from. */
  private async saveAll(design: Design): Promise<number> {
    const { sessions, session: shown } = this.workspace
    const others = sessions.of(design.id).filter((session) => session !== shown)
    for (const session of [shown, ...others]) await this.saving.saveIfDirty(session)
    return sessions.get(design)?.latest.revision ?? design.revision
  }
}
