import { itemAt } from 'basics/lists'
import type { Message, Questionnaire } from 'renderer/bridge'
import { answerQuestions, receive } from '../agent/conversation'
import { performStep } from '../agent/performStep'
import type { Step } from '../agent/Turn'
import { composePages } from '../design/composePages'
import type { RecordedStep } from '../recordings/RecordedStep'
import { recordStep } from '../recordings/recordStep'
import { newDesign, newTab } from '../store/changes'
import type { Draft } from '../store/Draft'
import { movedInTime } from '../store/movedInTime'
import type { StoredAttachment, StoredDesign, StoredTab } from '../store/records'
import type { Store } from '../store/Store'

export interface SampleChat {
  readonly id: string
  readonly brief: string
  readonly daysAgo: number
  readonly isManual?: boolean
  readonly isPinned?: boolean
  readonly styleId?: string
  readonly scenarios?: readonly string[]
  readonly attachments?: readonly StoredAttachment[]
}

/** What only shows while the agent works leaves nothing behind but its record. */
const passing: readonly Step['do'][] = ['startPictures', 'settlePictures', 'checkPages']

/** A conversation as the agent would have had it, days ago. It stops where the agent waits for the person. */
export async function playedDesign(store: Store, draft: Draft, chat: SampleChat): Promise<StoredDesign> {
  const { id, brief, isManual, isPinned = false, styleId, scenarios = [], attachments = [] } = chat
  const tab: StoredTab = newTab({ id: `${id.slice(0, -1)}f`, kind: 'design', designBrandId: styleId })
  const empty = newDesign(brief, tab, { id, designMode: isManual ? 'manual' : 'auto', pinned: isPinned, attachments })
  const message = { text: brief, tabId: tab.id, modelKey: 'claude:sonnet', attachments, scenarios }
  const styles = { get: (style: string) => draft.findStyle(style) }
  let design = receive(empty, message, draft, store)
  while (design.turn?.script.length && (design.questionnaire || design.turn.awaits === undefined)) {
    if (design.questionnaire) design = answered(design, design.questionnaire, draft, store)
    const { turn } = design
    const [step, ...script] = turn?.script ?? []
    if (!turn || !step) break
    const { tabId } = turn
    const rest = { ...design, turn: { ...turn, script } }
    const isDrawn = step.do !== 'drawPicture' || isSeen(step.picture, design)
    const change =
      isDrawn && !passing.includes(step.do) && (await performStep(step, { design, store, styles, pictureSide }))
    const changed = change ? change(rest, draft) : rest
    const times = { at: 0, thoughtMs: step.waitMs * pace, workedMs: typicalWorkMs }
    design = isDrawn ? recordStep(changed, step, tabId, times) : changed
  }
  const { messages, recording } = design
  const told = { ...design, messages: messages.map(atItsPace), recording: upToNow(recording), pageStage: undefined }
  return daysAgo(told, chat.daysAgo)
}

const answered = (design: StoredDesign, { id, questions }: Questionnaire, draft: Draft, store: Store) => {
  const answers = Object.fromEntries(questions.map((question) => [question.id, itemAt(question.options, 0)]))
  return answerQuestions(design, { questionnaireId: id, answers }, draft, store)
}

/** Pictures that no page shows are left out, except where somebody still has to choose among them. */
function isSeen(picture: number, { tabs, designMode }: StoredDesign): boolean {
  if (designMode === 'manual') return true
  // biome-ignore lint/style/noNonNullAssertion: pictures are drawn for the plan of the design's only tab
  const used = composePages(tabs[0]!.plan!).flatMap(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' ? block.picture : [])),
  )
  return used.includes(picture)
}

const pictureSide = 720
const dayMs = 86_400_000
const typicalTurnMs = 74_000
/** A real agent takes about so many times as long to think. */
const pace = 5
const typicalWorkMs = 900

/** A turn of the length that it would have had, with its steps along it. */
function atItsPace(message: Message): Message {
  const { progress, timeline } = message
  if (!progress?.finishedAt || !timeline) return message
  const startedAt = progress.finishedAt - typicalTurnMs
  const at = (index: number) => Math.round(startedAt + (typicalTurnMs * index) / timeline.length)
  return {
    ...message,
    progress: { ...progress, startedAt },
    timeline: timeline.map((item, index) => (item.type === 'activity' ? { ...item, at: at(index) } : item)),
  }
}

/** Steps follow one another, and the last has just ended. */
function upToNow(steps: readonly RecordedStep[]): readonly RecordedStep[] {
  let end = Date.now()
  return steps
    .toReversed()
    .map((step) => {
      end -= step.thoughtMs + step.workedMs
      return { ...step, at: end }
    })
    .toReversed()
}

export const daysAgo = <Kind>(record: Kind, days: number): Kind => movedInTime(record, -days * dayMs)
