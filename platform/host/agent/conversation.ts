import type { AttachmentIntent, DesignMode, Message, PermissionOutcome, YesNo } from 'renderer/bridge'
import { Refusal } from '../Refusal'
import { tabOf, workingTab } from '../snapshot/designViews'
import { refuseWhileWorking } from '../store/changes'
import type { Draft } from '../store/Draft'
import type { StoredDesign } from '../store/records'
import { chooseScript } from './chooseScript'
import { effortFor } from './effortFor'
import { isRunning, type Step } from './Turn'
import { begin, end, goOn } from './turns'

/** What the person says and answers, and what the agent is to do about it. */

export interface PersonMessage {
  readonly text: string
  readonly tabId: string
  readonly modelKey: string
  readonly attachments: readonly { readonly id: string; readonly intent: AttachmentIntent }[]
  /** Scenarios that a check asked for. */
  readonly scenarios: readonly string[]
}

export function receive(design: StoredDesign, message: PersonMessage, draft: Draft): StoredDesign {
  refuseWhileWorking(design)
  const { text, tabId, modelKey, attachments } = message
  const tab = tabOf(design, tabId)
  const sent = design.attachments.filter(({ id, sent }) => !sent && attachments.some((each) => each.id === id))
  const said: Message = {
    role: 'user',
    content: text,
    tabId,
    attachments: sent.map(({ id, name, ext, kind, path }) => ({
      id,
      name,
      ext,
      kind,
      file: path,
      intent: attachments.find((each) => each.id === id)?.intent ?? 'reference',
    })),
  }
  const ready: StoredDesign = {
    // Whatever the agent waited for is answered by the message.
    ...end(design, { label: 'Finished' }),
    modelKey,
    attachments: design.attachments.map((each) => (sent.includes(each) ? { ...each, sent: true } : each)),
    pageStage: undefined,
  }
  const { script, builds } = chooseScript({ design, tab, said, scenarios: message.scenarios, draft })
  return begin(ready, said, { tabId, script, builds, effort: effortFor(draft.settings, modelKey, tab) })
}

export function stopTurn(design: StoredDesign): StoredDesign {
  return end(design, { label: 'Stopped' })
}

export function approve(design: StoredDesign, tabId: string, note?: string): StoredDesign {
  const { review } = tabOf(design, tabId)
  const { turn } = design
  if (!review || turn?.awaits !== 'review') throw new Refusal('Nothing waits for your approval.')
  const approved: StoredDesign = {
    ...design,
    tabs: design.tabs.map((tab) =>
      tab.id === tabId ? { ...tab, review: undefined, approvals: { ...tab.approvals, [review.kind]: true } } : tab,
    ),
  }
  if (!note?.trim()) return goOn(approved, turn)
  return begin(approved, { role: 'user', content: note.trim(), tabId }, turn)
}

/** Choosing "auto" during a review approves it too. */
export function chooseMode(design: StoredDesign, mode: DesignMode): StoredDesign {
  if (design.designMode === mode) return design
  const changed = { ...design, designMode: mode }
  const waits = mode === 'auto' && design.turn?.awaits === 'review' && tabOf(design, design.turn.tabId).review
  return waits ? approve(changed, design.turn!.tabId) : changed
}

interface QuestionnaireAnswers {
  readonly questionnaireId: string
  readonly answers: Readonly<Record<string, string | readonly string[]>>
}

export function answerQuestions(
  design: StoredDesign,
  { questionnaireId, answers }: QuestionnaireAnswers,
): StoredDesign {
  const { questionnaire, turn } = design
  if (questionnaire?.id !== questionnaireId || !turn) throw new Refusal('These questions are no longer open.')
  const given = questionnaire.questions.map((question) => {
    const chosen = [answers[question.id] ?? []].flat()
    return { question, chosen }
  })
  const lines = given.map(({ question, chosen }) => `${question.title} ${chosen.join(', ') || 'Skipped'}`)
  const choices = given.flatMap(({ question, chosen }) =>
    chosen.flatMap((label) => {
      const picture = question.images?.[question.options.indexOf(label)]
      return picture ? [{ url: picture.url, label }] : []
    }),
  )
  const said: Message = { role: 'user', content: lines.join('\n'), tabId: turn.tabId, internal: true, choices }
  return begin({ ...design, questionnaire: undefined }, said, turn)
}

export function answerPermission(design: StoredDesign, card: string, outcome: PermissionOutcome): StoredDesign {
  const { turn } = design
  const answered = design.permissions.find(({ id }) => id === card)
  if (!answered || !turn) return design
  const permissions = design.permissions.filter((request) => request !== answered)
  const refused: Step = { waitMs: 0, do: 'write', text: `I go on without ${answered.tool}.` }
  return {
    ...design,
    permissions,
    turn: {
      ...turn,
      awaits: permissions.length === 0 ? undefined : turn.awaits,
      script: outcome === 'deny' ? [refused, ...turn.script] : turn.script,
    },
  }
}

export function resumeAfterSignIn(design: StoredDesign, isSignedIn: boolean): StoredDesign {
  const { turn } = design
  if (turn?.awaits !== 'signIn') return design
  const script = isSignedIn
    ? turn.script
    : turn.script.filter((step) => !step.do.endsWith('Pictures') && step.do !== 'drawPicture')
  return goOn(design, { ...turn, script })
}

export function answerStyleCard(
  design: StoredDesign,
  cardId: string,
  answers: Readonly<Record<string, YesNo>>,
  draft: Draft,
): StoredDesign {
  if (design.turn && isRunning(design.turn)) throw new Refusal('The agent is still working on this design.')
  const isCard = (item: NonNullable<Message['timeline']>[number]) =>
    item.type === 'styleQuestions' && item.id === cardId
  if (!design.messages.some(({ timeline }) => timeline?.some(isCard)))
    throw new Refusal('These questions are no longer open.')
  const messages = design.messages.map((message) =>
    message.timeline?.some(isCard)
      ? {
          ...message,
          timeline: message.timeline.map((item) => (isCard(item) ? { ...item, answers } : item)) as Message['timeline'],
        }
      : message,
  )
  const tab = workingTab(design)
  const { script } = chooseScript({ design, tab, scenarios: ['styleAnswers'], draft })
  return goOn({ ...design, messages }, { id: '', tabId: tab.id, script })
}
