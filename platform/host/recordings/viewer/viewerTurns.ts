import { configForSetup, flowSettingsForSetup, serializeFlowSettings } from 'configurations'
import { composePages } from '../../design/composePages'
import type { StoredDesign } from '../../store/records'
import type { RecordedStep } from '../RecordedStep'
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
export interface ShownRequest {
  readonly offset: number
  readonly ms: number
  readonly input: number
  readonly cachedInput: number
  readonly output: number
  readonly fixed: Readonly<Record<'rules' | 'skills' | 'server' | 'tools' | 'first' | 'window', number>>
}

/** Shorter than this nobody thought of anything. */
const shortestThoughtMs = 10
const lettersPerToken = 4
const contextWindow = 200_000

const tokensIn = (letters: number) => Math.ceil(letters / lettersPerToken)

export function viewerTurns(design: StoredDesign): readonly ShownTurn[] {
  const asked = design.messages.filter(({ role }) => role === 'user').map(({ content }) => content)
  const letters = lettersOf(design)
  const turns: ShownTurn[] = []
  // The conversation grows from turn to turn.
  let told = 0
  for (const turn of new Set(design.recording.map((step) => step.turn))) {
    const words = asked[turn - 1] ?? ''
    told += words.length
    const steps: ShownStep[] = []
    const requests: ShownRequest[] = []
    let offset = 0
    let cached = 0
    let said: string | undefined
    for (const [place, step] of design.recording.entries()) {
      if (step.turn !== turn) continue
      const { thoughtMs, workedMs } = step
      const isAsked = thoughtMs >= shortestThoughtMs
      if (isAsked) {
        const sent = tokensIn(letters.fixed.rules + letters.fixed.skills + letters.fixed.tools + told)
        const first = requests[0]?.fixed.first ?? sent
        const output = tokensIn(letters.written(step))
        const fixed = { ...letters.fixed, server: 0, first, window: contextWindow }
        requests.push({ offset, ms: thoughtMs, input: sent - cached, cachedInput: cached, output, fixed })
        cached = sent
      }
      told += letters.written(step)
      steps.push({
        label: labelOf(step),
        cat: kindOf(step),
        tool: toolOf(step),
        at: offset,
        begunAt: step.at,
        ms: thoughtMs + workedMs,
        modelMs: thoughtMs,
        toolMs: workedMs,
        rows: rowsOf(step, design.recording[place + 1]),
        error: step.failed && (step.words ?? 'It did not work out.'),
        said,
        pictures: (step.pictures ?? []).map((file) => generatedPicture(design.id, file)),
        request: isAsked ? requests.length - 1 : undefined,
      })
      offset += thoughtMs + workedMs
      said = step.do === 'write' || step.do === 'handOver' ? step.words : undefined
    }
    turns.push({ turn, asked: words, ms: offset, steps, requests })
  }
  return turns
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

/** No model ran, so what one would have read and written is counted in letters. */
function lettersOf({ tabs, recording }: StoredDesign) {
  const tab = tabs.find(({ id }) => id === recording[0]?.tabId)
  const setup = tab?.config?.setup ?? 'vertical-stack'
  const pages = tab?.plan ? composePages(tab.plan).map((page) => JSON.stringify(page).length) : []
  return {
    fixed: {
      rules: JSON.stringify(tab?.config ?? configForSetup(setup)).length,
      skills: serializeFlowSettings(flowSettingsForSetup(setup)).length,
      tools: toolDescriptions.length,
    },
    written: (step: RecordedStep): number =>
      step.do === 'renderPage' ? (pages[step.pages?.[0] ?? 0] ?? 0) : JSON.stringify(step).length,
  }
}
