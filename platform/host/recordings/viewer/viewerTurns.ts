import { paired } from 'basics/lists'
import { configForSetup, flowSettingsForSetup, serializeFlowSettings } from 'configurations'
import { composePages } from '../../design/composePages'
import type { StoredDesign } from '../../store/records'
import type { RecordedStep } from '../RecordedStep'
import { workOf } from '../recordStep'
import { kindOf, labelOf, type StepKind, toolDescriptions, toolOf } from '../stepFacts'

/** A step as the viewer's page tells of it. Times are in milliseconds from the turn's start and leave out what the person took. */
export interface ShownStep {
  readonly label: string
  readonly cat: StepKind
  readonly tool: string
  readonly at: number
  /** By the clock. */
  readonly begunAt: number
  readonly ms: number
  readonly modelMs: number
  readonly toolMs: number
  readonly rows: readonly (readonly [name: string, value: string])[]
  readonly error?: string
  readonly said?: string
  /** Addresses that the window lets through. */
  readonly pictures: readonly string[]
  /** The request to a model with which it began, by its place in the turn. */
  readonly request?: number
}

export interface ShownTurn {
  readonly turn: number
  readonly asked: string
  readonly ms: number
  readonly steps: readonly ShownStep[]
  readonly requests: readonly ShownRequest[]
}

/** In tokens, but for the fixed parts, which are in letters. */
interface ShownRequest {
  readonly offset: number
  readonly ms: number
  readonly input: number
  readonly cachedInput: number
  readonly output: number
  readonly fixed: Readonly<Record<'rules' | 'skills' | 'server' | 'tools' | 'first' | 'window', number>>
}

export function viewerTurns(design: StoredDesign): readonly ShownTurn[] {
  const { recording, messages } = design
  const asked = messages.filter(({ role }) => role === 'user').map(({ content }) => content)
  const letters = lettersOf(design)
  // The conversation that a model would read grows from turn to turn.
  let told = 0
  return [...new Set(recording.map(({ turn }) => turn))].map((turn) => {
    const own = recording.filter((step) => step.turn === turn)
    const offsets = own.map((_, place) => workOf(own.slice(0, place)))
    const words = asked[turn - 1] ?? ''
    told += words.length
    const requests: ShownRequest[] = []
    const steps = paired(own, offsets).map(([step, at], place): ShownStep => {
      const isAsked = step.thoughtMs >= shortestThoughtMs
      if (isAsked) requests.push(requestFor(step, at, letters, told, requests))
      told += letters.written(step)
      return {
        ...shownStep(design, step),
        at,
        said: wordsBefore(own, place),
        request: isAsked ? requests.length - 1 : undefined,
      }
    })
    return { turn, asked: words, ms: workOf(own), steps, requests }
  })
}

function shownStep({ id, recording }: StoredDesign, step: RecordedStep): Omit<ShownStep, 'at' | 'said' | 'request'> {
  const { at, thoughtMs, workedMs, failed, words, pictures = [] } = step
  return {
    label: labelOf(step),
    cat: kindOf(step),
    tool: toolOf(step),
    begunAt: at,
    ms: thoughtMs + workedMs,
    modelMs: thoughtMs,
    toolMs: workedMs,
    rows: rowsOf(step, recording[recording.indexOf(step) + 1]),
    error: failed && (words ?? 'It did not work out.'),
    pictures: pictures.map((file) => generatedPicture(id, file)),
  }
}

/** What the agent said right before a step. */
function wordsBefore(steps: readonly RecordedStep[], place: number): string | undefined {
  const before = steps[place - 1]
  return before?.do === 'write' || before?.do === 'handOver' ? before.words : undefined
}

/** Shorter than this nobody thought of anything. */
const shortestThoughtMs = 10
const lettersPerToken = 4
const contextWindow = 200_000

const tokensIn = (letters: number) => Math.ceil(letters / lettersPerToken)

/** Whatever the turn's requests before it have sent comes from the cache. */
function requestFor(
  step: RecordedStep,
  offset: number,
  { fixed, written }: Letters,
  told: number,
  before: readonly ShownRequest[],
): ShownRequest {
  const sent = tokensIn(fixed.rules + fixed.skills + fixed.tools + told)
  const last = before.at(-1)
  const cachedInput = last ? last.input + last.cachedInput : 0
  return {
    offset,
    ms: step.thoughtMs,
    input: sent - cachedInput,
    cachedInput,
    output: tokensIn(written(step)),
    fixed: { ...fixed, server: 0, first: last?.fixed.first ?? sent, window: contextWindow },
  }
}

/** Pages are kept as drawings and given as pictures. */
const generatedPicture = (designId: string, file: string) =>
  `brisel://generated/${designId}/assets/${file.replace(/\.svg$/, '.png')}`

function rowsOf(step: RecordedStep, next: RecordedStep | undefined): ShownStep['rows'] {
  const { pages = [], check, at, thoughtMs, workedMs, words } = step
  const waited = kindOf(step) === 'waiting' && next ? next.at - at - thoughtMs - workedMs : 0
  return [
    pages.length > 0 && (['Pages', pages.map((page) => page + 1).join(', ')] as const),
    check && (['Verdict', check.verdict] as const),
    check?.score != null && (['Score', `${check.score.toFixed(1)} of 10`] as const),
    step.do === 'carryOut' && words && (['Asked for', words] as const),
    waited > 0 && (['The person took', `${Math.round(waited / 1000)} s`] as const),
  ].filter((row) => !!row)
}

interface Letters {
  /** What every request begins with. */
  readonly fixed: Readonly<Record<'rules' | 'skills' | 'tools', number>>
  readonly written: (step: RecordedStep) => number
}

/** No model ran, so what one would have read and written is counted in letters. */
function lettersOf({ tabs, recording }: StoredDesign): Letters {
  const tab = tabs.find(({ id }) => id === recording[0]?.tabId)
  const setup = tab?.config?.setup ?? 'vertical-stack'
  const pages = tab?.plan ? composePages(tab.plan).map((page) => JSON.stringify(page).length) : []
  return {
    fixed: {
      rules: JSON.stringify(tab?.config ?? configForSetup(setup)).length,
      skills: serializeFlowSettings(flowSettingsForSetup(setup)).length,
      tools: toolDescriptions.length,
    },
    written: (step) => (step.do === 'renderPage' ? (pages[step.pages?.[0] ?? 0] ?? 0) : JSON.stringify(step).length),
  }
}
