import { dequal } from 'dequal'
import type { DesignMode, Message, PayloadOf, PermissionOutcome, TimelineItem, YesNo } from 'renderer/bridge'
import { languageOf } from '../design/plan/brief/languageOf'
import type { DesignPlan } from '../design/plan/DesignPlan'
import { isOfStyle, paletteOfStyle } from '../design/plan/look/palettes'
import { isSetIn } from '../design/plan/look/typefacesOfStyle'
import { configFor } from '../design/plan/planFromMessage'
import { Refusal } from '../Refusal'
import { tabOf, workingTab } from '../snapshot/designViews'
import { refuseWhileWorking, withTab } from '../store/changes'
import type { Draft } from '../store/Draft'
import type { StoredAttachment, StoredDesign, StoredStyle, StoredTab } from '../store/records'
import type { Store } from '../store/Store'
import { attachedTo } from './attached'
import { chooseScript, type Script, type Situation } from './chooseScript'
import { effortFor } from './effortFor'
import { asksToResume, brokenOffWish, consents } from './goingOn'
import { speechIn } from './requests/tell'
import { withoutMedia } from './scenarios/build'
import { reviewChange } from './scenarios/editExisting'
import { answering } from './scenarios/shortScripts'
import { designNow } from './steps/designNow'
import { withAnswer } from './steps/questions'
import { isRunning, type Step } from './Turn'
import { afterPages, begin, end, goOn } from './turns'

/** What the person says and answers, and what the agent is to do about it. */

export interface PersonMessage extends Required<Pick<PayloadOf<'send'>, 'text' | 'modelKey' | 'attachments'>> {
  readonly tabId: string
  /** Scenarios that a check asked for. */
  readonly scenarios: readonly string[]
}

export function receive(design: StoredDesign, message: PersonMessage, draft: Draft, store: Store): StoredDesign {
  refuseWhileWorking(design)
  const { text, tabId, modelKey, attachments, scenarios } = message
  const tab = tabOf(design, tabId)
  const sent = design.attachments.flatMap((each): StoredAttachment[] => {
    const choice = attachments.find(({ id }) => id === each.id)
    return choice && !each.sent ? [{ ...each, intent: choice.intent, sent: true }] : []
  })
  const said: Message = {
    role: 'user',
    content: text,
    tabId,
    attachments: sent.map(({ id, name, ext, kind, path, intent }) => ({ id, name, ext, kind, file: path, intent })),
  }
  const { turn } = design
  const isReview = turn?.awaits === 'review' && turn.tabId === tabId && tab.review !== undefined
  if (isReview && sent.length === 0 && consents(text)) return begin(approved(design, tab), said, turn)

  // Who only says to go on means what they have said before.
  const former = isReview ? undefined : brokenOffWish(design, tab, text)
  const asked = former?.content ?? text
  const again = design.attachments.filter(({ id }) => former?.attachments?.some((each) => each.id === id))
  const situation: Situation = {
    tab,
    shown: designNow(store, design.id, tab),
    text: asked,
    isManual: design.designMode === 'manual',
    resumes: asksToResume(design, text),
    attachments: [...sent, ...again],
    ...attachedTo(asked, [...sent, ...again], (file) => store.readFile({ design: design.id }, file)),
    draft,
    plays: (scenario, words) => scenarios.includes(scenario) || words?.test(asked) === true,
  }
  const chosen = isReview ? reviewChange(situation, turn.script) : chooseScript(situation)
  const script = { ...chosen, script: [...tellDamaged(situation), ...chosen.script] }
  // Whatever else the agent waited for is answered by the message.
  const free = isReview ? design : { ...end(design, { label: 'Finished' }), pageStage: undefined }
  const ready: StoredDesign = {
    ...planned(free, tabId, script),
    modelKey,
    attachments: design.attachments.map((each) => sent.find(({ id }) => id === each.id) ?? each),
  }
  const builds = script.builds ?? script.plan !== undefined
  return begin(ready, said, { tabId, script: script.script, builds, effort: effortFor(draft.settings, modelKey, tab) })
}

function tellDamaged({ damaged, text: said }: Situation): readonly Step[] {
  if (damaged.length === 0) return []
  const { say, named } = speechIn(languageOf(said))
  const text = say(
    `I can’t open ${named(damaged)}, so I leave it out.`,
    `${named(damaged)} lässt sich nicht öffnen und bleibt weg.`,
  )
  return [{ waitMs: 0, do: 'write', text }]
}

/** The first turn of a tab decides what it is edited in. */
function planned(design: StoredDesign, tabId: string, { plan }: Script): StoredDesign {
  if (!plan) return design
  const { config, scene, documentName, plan: before } = tabOf(design, tabId)
  const isSame = before?.texts.headline === plan.texts.headline
  const [, ...others] = plan.pages
  return withTab(design, tabId, {
    plan,
    // Without a design the tab is called after the one that comes.
    documentName: scene || isSame ? documentName : undefined,
    config: scene ? (config ?? configFor(plan)) : configFor(plan),
    designType: plan.designType,
    jobId: plan.jobId,
    plannedPages: others.map(({ name, width, height }) => ({ label: name, width, height })),
    multiPage: others.length > 0,
  })
}

/** An answer without anything in it isn't shown, and the person would not know what became of their message. */
export function stopTurn(design: StoredDesign): StoredDesign {
  const { content, timeline } = design.messages.at(-1) ?? {}
  const isEmpty = !content && !timeline?.length
  return end(design, { label: 'Stopped', ...(isEmpty && { notice: 'Stopped before anything was changed.' }) })
}

export function approve(design: StoredDesign, tabId: string, note?: string): StoredDesign {
  const tab = tabOf(design, tabId)
  const { turn } = design
  if (!tab.review || turn?.awaits !== 'review') throw new Refusal('Nothing waits for your approval.')
  const next = approved(design, tab)
  const message = note?.trim()
  if (!message) return goOn(next, turn)
  const wish: Step = { waitMs: 600, do: 'carryOut', message }
  const script = tab.review.kind === 'images' ? [wish, ...turn.script] : afterPages(turn.script, wish)
  return begin(next, { role: 'user', content: message, tabId, internal: true }, { ...turn, script })
}

const approved = (design: StoredDesign, { id, review, approvals }: StoredTab): StoredDesign =>
  withTab(design, id, { review: undefined, approvals: review ? { ...approvals, [review.kind]: true } : approvals })

/** A design that exists takes the style on at once, where nothing else is going on. */
export function chooseStyle(design: StoredDesign, tabId: string, style: StoredStyle | undefined): StoredDesign {
  const { designBrandId, scene, plan } = tabOf(design, tabId)
  const chosen = withTab(design, tabId, { designBrandId: style?.id })
  if (!style || !scene || design.turn || (style.id === designBrandId && looksLike(plan, style))) return chosen
  const content = plan?.texts.language === 'de' ? `Nimm den Stil ${style.name}.` : `Use the style ${style.name}.`
  const script: readonly Step[] = [
    { waitMs: 300, do: 'work', label: 'Checking your latest edits' },
    { waitMs: 600, do: 'work', label: 'Creating your design' },
    { waitMs: 600, do: 'carryOut', message: content },
    { waitMs: 300, do: 'finish' },
  ]
  return begin(chosen, { role: 'user', content, tabId, internal: true }, { tabId, script, builds: true })
}

/** A style that has changed since, or that the design has left, can be chosen again. */
function looksLike(plan: DesignPlan | undefined, { document }: StoredStyle): boolean {
  if (!plan) return true
  const colors = paletteOfStyle(document)
  const hasColors = !colors || (isOfStyle(plan.palette) && dequal(colors, plan.style?.palette ?? plan.palette))
  return hasColors && isSetIn(document, plan.typefaces)
}

/** Choosing "auto" during a review approves it too. */
export function chooseMode(design: StoredDesign, mode: DesignMode): StoredDesign {
  if (design.designMode === mode) return design
  const changed = { ...design, designMode: mode }
  const { turn } = design
  if (mode !== 'auto' || !turn) return changed
  const withoutReviews = { ...changed, turn: { ...turn, script: turn.script.filter((step) => step.do !== 'review') } }
  return turn.awaits === 'review' ? approve(withoutReviews, turn.tabId) : withoutReviews
}

export function answerQuestions(
  design: StoredDesign,
  { questionnaireId, answers }: Pick<PayloadOf<'answerQuestionnaire'>, 'questionnaireId' | 'answers'>,
): StoredDesign {
  const { questionnaire, turn } = design
  if (questionnaire?.id !== questionnaireId || !turn) throw new Refusal('These questions are no longer open.')
  const given = questionnaire.questions.map((question) => ({ question, chosen: [answers[question.id] ?? []].flat() }))
  const said: Message = {
    role: 'user',
    content: given.map(({ question, chosen }) => `${question.title} ${chosen.join(', ') || 'Skipped'}`).join('\n'),
    tabId: turn.tabId,
    internal: true,
    choices: given.flatMap(({ question, chosen }) =>
      chosen.flatMap((label) => {
        const picture = question.images?.[question.options.indexOf(label)]
        return picture ? [{ url: picture.url, label }] : []
      }),
    ),
  }
  const { plan } = tabOf(design, turn.tabId)
  const answered = given.reduce(
    (changed, { question, chosen }) =>
      chosen.reduce((each, said) => each && withAnswer(each, question.id, said), changed),
    plan,
  )
  return begin({ ...withTab(design, turn.tabId, { plan: answered }), questionnaire: undefined }, said, turn)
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
  return goOn(design, { ...turn, script: isSignedIn ? turn.script : withoutMedia(turn.script) })
}

export function answerStyleCard(
  design: StoredDesign,
  cardId: string,
  answers: Readonly<Record<string, YesNo>>,
): StoredDesign {
  if (design.turn && isRunning(design.turn)) throw new Refusal('The agent is still working on this design.')
  const isCard = (item: TimelineItem) => item.type === 'styleQuestions' && item.id === cardId
  if (!design.messages.some(({ timeline }) => timeline?.some(isCard)))
    throw new Refusal('These questions are no longer open.')
  const messages = design.messages.map((message) => ({
    ...message,
    timeline: message.timeline?.map((item) => (isCard(item) ? { ...item, answers } : item)),
  }))
  const { id: tabId } = workingTab(design)
  const { script } = answering('Thank you. The style keeps to your answers, and so do the designs made with it.')
  const turn = { id: '', tabId, script: [{ waitMs: 400, do: 'decideStyle', answers } as const, ...script] }
  return goOn({ ...design, messages }, turn)
}
