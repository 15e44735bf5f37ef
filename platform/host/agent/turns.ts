import { randomUUID } from 'node:crypto'
import type { DesignVariant, Generation, Message, MessageProgress, TimelineItem } from 'renderer/bridge'
import { tabOf } from '../snapshot/designViews'
import { changeDesign, withTab } from '../store/changes'
import type { Draft } from '../store/Draft'
import { movedInTime } from '../store/movedInTime'
import type { BrokenOff, StoredDesign } from '../store/records'
import { type Awaited, isRunning, type Step, type Turn } from './Turn'

/** How turns of the agent begin, wait, go on and end, as changes of the design's record. */

type TurnFields = Pick<Turn, 'tabId' | 'script' | 'builds' | 'effort'>

/** What makes or changes a design. */
const isBuilding = (step: Step): boolean =>
  step.do === 'work'
    ? step.label === 'Creating your design'
    : ['storeScene', 'queueVariants', 'takeBack'].includes(step.do)

/** The person says something and the agent sets to work. */
export function begin(design: StoredDesign, message: Message, turn: TurnFields): StoredDesign {
  return agentStarts({ ...design, messages: [...design.messages, message], error: undefined }, turn)
}

/** The agent goes on without anything said: its two messages read as one turn, whose clock stood while the person thought. */
export function goOn(design: StoredDesign, turn: Turn): StoredDesign {
  const relay: Message = { role: 'assistant', content: '', relay: true }
  const { startedAt, finishedAt } = design.messages.findLast(({ progress }) => progress)?.progress ?? {}
  const waited = finishedAt ? Date.now() - finishedAt : 0
  const messages = design.messages.map((message) =>
    startedAt && message.progress?.startedAt === startedAt ? movedInTime(message, waited) : message,
  )
  return agentStarts({ ...design, messages: [...messages, relay] }, turn, startedAt ? startedAt + waited : undefined)
}

function agentStarts(
  design: StoredDesign,
  { tabId, script, builds, effort }: TurnFields,
  startedAt = Date.now(),
): StoredDesign {
  const answer: Message = {
    role: 'assistant',
    content: '',
    tabId,
    timeline: [],
    progress: { label: 'Thinking', startedAt, finishedAt: null, effort },
  }
  return {
    ...design,
    messages: [...design.messages, answer],
    lastMessageAt: Date.now(),
    brokenOff: undefined,
    workingTabId: tabId,
    turn: { id: randomUUID(), tabId, script, builds: builds || script.some(isBuilding), effort },
  }
}

/** The agent stops until the person answers. The answer can be given at once, so the message counts as finished. */
export function awaitPerson(design: StoredDesign, awaits: Awaited, label: string): StoredDesign {
  const waiting = { ...design, turn: design.turn && { ...design.turn, awaits }, activity: [] }
  return awaits === 'permission' ? waiting : finishMessage(waiting, { label })
}

interface TurnEnd {
  readonly label: 'Finished' | 'Stopped' | 'Interrupted' | 'Failed' | 'Timed out'
  readonly notice?: string
  readonly error?: string
}

/** Nothing of the turn waits or runs any more; scene, pages and pictures made so far stay. */
export function end(design: StoredDesign, { label, notice, error }: TurnEnd): StoredDesign {
  const { turn } = design
  if (!turn) return design
  const finished = finishMessage(design, { label, notice })
  const tab = design.tabs.find(({ id }) => id === turn.tabId)
  const { scene, styleProgress, variants } = tab ?? {}
  const freed = tab && {
    review: undefined,
    // The person may edit a style again, however far the agent came.
    ...(styleProgress?.extracting && { styleProgress: { finished: true } }),
    ...(variants && { variants: variantsMade(variants) }),
  }
  return {
    ...(freed ? withTab(finished, turn.tabId, freed) : finished),
    turn: undefined,
    brokenOff: brokenOff(design, label),
    questionnaire: undefined,
    permissions: [],
    activity: [],
    // Pictures that were ready when the person stopped stay on the stage, as long as no design took their place.
    generation: label === 'Stopped' && !scene ? madeSoFar(design.generation) : undefined,
    // A sketch is nothing without the design that was to follow.
    pageStage: scene ? design.pageStage : undefined,
    error,
  }
}

function brokenOff(
  { turn, tabs, generation, pageStage }: StoredDesign,
  label: TurnEnd['label'],
): BrokenOff | undefined {
  if (!turn || label === 'Finished' || turn.script.length === 0) return undefined
  const { styleProgress, variants } = tabs.find(({ id }) => id === turn.tabId) ?? {}
  return { turn, generation, pageStage, styleProgress, variants }
}

/** The agent takes up what was broken off, where it was. */
export function takeUp(design: StoredDesign, message: Message, before: BrokenOff): StoredDesign {
  const { turn, generation, pageStage, styleProgress, variants } = before
  const now = tabOf(design, turn.tabId).variants
  const begun = begin({ ...design, generation, pageStage }, message, turn)
  return {
    ...withTab(begun, turn.tabId, {
      styleProgress,
      // Those that were ready may have been worked on since.
      variants: variants?.map((each) => now?.find(({ id }) => id === each.id) ?? each),
    }),
    turn: { ...turn, awaits: undefined, ...begun.turn },
  }
}

const closed = 'Brisel was closed during this turn. Send a message to continue.'

/** After a restart nobody does the work that ran; what waited for the person goes on waiting. */
export function interruptTurns(draft: Draft): void {
  for (const { id, turn, previewRequest } of draft.allDesigns()) {
    // Whoever opens the design on another day wants to see the design.
    if (previewRequest) changeDesign(draft, id, (design) => ({ ...design, previewRequest: undefined }))
    if (turn && isRunning(turn) && turn.awaits !== 'permission') changeDesign(draft, id, interrupted)
  }
}

/** One that can't be ended keeps nobody from everything else. */
function interrupted(design: StoredDesign): StoredDesign {
  try {
    return end(design, { label: 'Interrupted', notice: closed, error: closed })
  } catch (error) {
    console.error(`The agent’s work on “${design.title}” could not be ended:`, error)
    return { ...design, turn: undefined, error: closed }
  }
}

/** Variations that nobody works on any more are not waited for, and an original alone is none. */
function variantsMade(variants: readonly DesignVariant[]): readonly DesignVariant[] {
  const made = variants.filter(({ status }) => status === 'ready' || status === 'failed')
  return made.filter(({ original, batch }) => !original || made.some((each) => !each.original && each.batch === batch))
}

function madeSoFar(generation: Generation | undefined): Generation | undefined {
  const items = generation?.items.filter(({ url }) => url) ?? []
  return generation && items.length > 0 ? { ...generation, phase: 'inspecting', items } : undefined
}

/** The agent's latest message with something changed in it. */
function changeAnswer(design: StoredDesign, change: (message: Message) => Message): StoredDesign {
  const index = design.messages.findLastIndex(({ role, relay }) => role === 'assistant' && !relay)
  const message = design.messages[index]
  return message ? { ...design, messages: design.messages.with(index, change(message)) } : design
}

/** More on the agent's timeline, which also says what the agent is doing now. */
export function telling(design: StoredDesign, ...items: readonly TimelineItem[]): StoredDesign {
  const last = items.at(-1)
  if (!last) return design
  const label = last.type === 'activity' ? last.label : last.type === 'text' ? 'Writing a response' : undefined
  return changeAnswer(design, (message) => ({
    ...message,
    timeline: [...(message.timeline ?? []), ...items],
    progress: message.progress && { ...message.progress, label: label ?? message.progress.label },
  }))
}

export const saying = (design: StoredDesign, text: string): StoredDesign => telling(design, { type: 'text', text })

export const working = (design: StoredDesign, label: string): StoredDesign =>
  telling(design, { type: 'activity', label, at: Date.now() })

/** What the agent does before all that it was to do. */
export const next = (design: StoredDesign, ...steps: readonly Step[]): StoredDesign =>
  design.turn ? { ...design, turn: { ...design.turn, script: [...steps, ...design.turn.script] } } : design

/** What can only be done once the next pages are there, and before anybody approves them. */
export function afterPages(script: readonly Step[], ...steps: readonly Step[]): readonly Step[] {
  const end = script.findIndex((step) => step.do === 'storeScene') + 1
  return [...script.slice(0, end), ...steps, ...script.slice(end)]
}

/** What is asked for while the agent is at work on something else. One that is about to fail does nothing more. */
export function beforeEnd(script: readonly Step[], ...steps: readonly Step[]): readonly Step[] {
  const end = script.findLastIndex((step) => step.do === 'finish')
  return end < 0 ? script : script.toSpliced(end, 0, ...steps)
}

function finishMessage(design: StoredDesign, end: Pick<MessageProgress, 'label' | 'notice'>): StoredDesign {
  return changeAnswer(design, (message) => {
    if (!message.progress || message.progress.finishedAt) return message
    const finishedAt = Date.now()
    return { ...message, progress: { ...message.progress, ...end, finishedAt, ...usageOf(message, finishedAt) } }
  })
}

/** Believable figures that follow from the work shown: no model ran. */
function usageOf({ progress, timeline }: Message, finishedAt: number): Pick<MessageProgress, 'tokens' | 'usage'> {
  const requests = Math.max(1, Math.ceil((timeline?.length ?? 0) / 2))
  const [input, cachedInput, output] = [1200 * requests, 5200 * requests, 380 * requests]
  const elapsed = finishedAt - (progress?.startedAt ?? finishedAt)
  const toolMs = Math.round(elapsed * 0.35)
  const usage = { requests, input, cachedInput, output, modelMs: elapsed - toolMs, toolMs }
  return { tokens: input + cachedInput + output, usage }
}
