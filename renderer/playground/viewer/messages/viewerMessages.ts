import {
  amount,
  asRecord,
  cleanText,
  cleanTextList,
  firstOf,
  generatedPictureUrls,
  isCount,
  isNonNegativeNumber,
  type Untrusted,
} from './untrusted'

/**
 * One list serves both the type and the check in readKind, so a kind added here is accepted at run
 * time as well.
 */
const flowKinds = ['edit', 'image', 'guidance', 'check', 'waiting', 'error', 'other'] as const
export type FlowKind = (typeof flowKinds)[number]

/** One request to a model. Times are in milliseconds, from the turn's start; the rest are tokens, where they are known. */
export interface UsageRow {
  readonly offset: number
  readonly ms: number
  readonly input?: number
  readonly cachedInput?: number
  readonly cacheWrite?: number
  readonly output?: number
  readonly reasoning?: number
  /** What every request of the turn begins with. */
  readonly fixed?: FixedParts
}

interface FixedParts {
  readonly rules: number
  readonly skills: number
  readonly server: number
  readonly tools: number
  /** All that the turn's first request sent. */
  readonly first: number
  /** All that the model can read at once. */
  readonly window?: number
}

export interface ActivityStep {
  readonly label: string
  readonly cat: FlowKind
  readonly ms: number
  readonly picture: boolean
  readonly at: number
}

export interface ActivityMilestone {
  readonly label: string
  readonly at: number
  readonly pictures: readonly string[]
}

/** What the agent did in one step, among the others of its turn. */
export interface StepActivityRecord {
  readonly steps: readonly ActivityStep[]
  /**
   * The step's own place in `steps`, counted from 0; readActivity lets it through only when it is
   * below the list's length.
   */
  readonly index: number
  readonly milestones: readonly ActivityMilestone[]
  readonly cat: FlowKind
  readonly at: number
  readonly tool: string
  readonly modelMs: number
  readonly toolMs?: number
  readonly rows: readonly (readonly [name: string, value: string])[]
  readonly chips: readonly string[]
  readonly error?: string
  readonly said?: string
  readonly notes: readonly string[]
  readonly pictures: readonly string[]
}

export interface ViewerStep {
  readonly turn: number
  readonly label: string
  readonly ms: number
  readonly requests: readonly UsageRow[]
  /**
   * The same list as `requests`, with `first` at 0, when the page gave no place that fits.
   */
  readonly turnRequests: readonly UsageRow[]
  /** Where the step's requests begin among the turn's. */
  readonly first: number
  readonly activity?: StepActivityRecord
}

export interface ViewerTurn {
  readonly turn: number
  readonly steps: readonly ActivityStep[]
  readonly milestones: readonly ActivityMilestone[]
}

export interface MilestonePick {
  /** The preview step that the milestone stands for. */
  readonly step: number
  readonly offset: number
}

/** Where a milestone lies in the frame. */
export interface MilestoneBox extends MilestonePick {
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}

type AgentViewerMessage =
  | { readonly type: 'step'; readonly step: ViewerStep }
  | { readonly type: 'turn'; readonly turn: ViewerTurn }
  /** Nothing once the pointer has left. */
  | { readonly type: 'milestone'; readonly box: MilestoneBox | undefined }
  | { readonly type: 'pick'; readonly pick: MilestonePick }

/** What the viewer's page says, or nothing when it can't be meant. */
export function readViewerMessage(data: unknown): AgentViewerMessage | undefined {
  const message = asRecord(data)
  switch (message.type) {
    case 'brisel-step': {
      const step = readStep(message)
      return step && { type: 'step', step }
    }
    case 'brisel-turn': {
      const steps = readSteps(message.steps)
      // Turns count from 1. readSteps answers an unusable list with an empty one, so this also
      // drops a turn in which a step has no name.
      if (!isCount(message.turn) || message.turn < 1 || steps.length === 0) return undefined
      return { type: 'turn', turn: { turn: message.turn, steps, milestones: readMilestones(message.milestones) } }
    }
    case 'brisel-milestone':
      // A box that can't be read still gives a message, with an undefined box, so it ends the look
      // just as a pointer that leaves does. A bad pick, in contrast, gives no message.
      return { type: 'milestone', box: readBox(message) }
    case 'brisel-milestone-pick': {
      const pick = readPick(message)
      return pick && { type: 'pick', pick }
    }
    default:
      return undefined
  }
}

function readStep(message: Untrusted): ViewerStep | undefined {
  const { turn, label, ms } = message
  if (!isCount(turn) || turn < 1 || typeof label !== 'string' || !isNonNegativeNumber(ms)) return undefined
  // The list may be empty but has to be there, while `turnRequests` may be missing, since the
  // step's own requests can take its place.
  if (!Array.isArray(message.requests)) return undefined
  const requests = readUsage(message.requests)
  const all = readUsage(message.turnRequests)
  // The step's requests must lie wholly within the turn's. With 2 requests and 5 in the turn, a
  // `first` of 3 fits, as 3 + 2 = 5; a `first` of 4 doesn't, and the step's own requests then
  // stand for the turn's. Either way, `first + requests.length` stays within `turnRequests`.
  const isPlaced = isCount(message.first) && message.first + requests.length <= all.length
  const activity = readActivity(message)
  return {
    turn,
    label: label.slice(0, 200),
    ms,
    requests,
    ...(isPlaced ? { turnRequests: all, first: message.first as number } : { turnRequests: requests, first: 0 }),
    ...(activity && { activity }),
  }
}

const tokenFields = ['input', 'cachedInput', 'cacheWrite', 'output', 'reasoning'] as const
const fixedFields = ['rules', 'skills', 'server', 'tools', 'first'] as const

const readUsage = (list: unknown): readonly UsageRow[] =>
  firstOf(list, 200).flatMap((entry) => {
    const row = asRecord(entry)
    if (!isNonNegativeNumber(row.offset) || !isNonNegativeNumber(row.ms)) return []
    // A count that is missing or wrong is left out and not set to 0, so that unknown tokens can be
    // told from none. A row is dropped only for its times.
    const known = tokenFields.filter((field) => isNonNegativeNumber(row[field])).map((field) => [field, row[field]])
    const fixed = readFixed(asRecord(row.fixed))
    return [{ offset: row.offset, ms: row.ms, ...Object.fromEntries(known), ...(fixed && { fixed }) }]
  })

function readFixed(given: Untrusted): FixedParts | undefined {
  // The parts are useful only together, so one bad number drops them all. `window` is judged by
  // itself: a 0 there is left out and the other parts stay.
  if (!fixedFields.every((field) => isNonNegativeNumber(given[field]))) return undefined
  const parts = Object.fromEntries(fixedFields.map((field) => [field, given[field]])) as unknown as FixedParts
  return isNonNegativeNumber(given.window) && given.window > 0 ? { ...parts, window: given.window } : parts
}

const readKind = (value: unknown): FlowKind => flowKinds.find((kind) => kind === value) ?? 'other'

/** A list in which one step has no name is of no use: steps are known by their places. */
function readSteps(list: unknown): readonly ActivityStep[] {
  const steps = firstOf(list, 500).map((entry): ActivityStep => {
    const { label, cat, ms, picture, at } = asRecord(entry)
    return {
      label: cleanText(label, 200),
      cat: readKind(cat),
      ms: amount(ms),
      picture: picture === true,
      at: amount(at),
    }
  })
  // The empty list carries on to the callers: a turn is refused, and a step loses its activity
  // because no index is below a length of 0.
  return steps.every(({ label }) => label) ? steps : []
}

/**
 * A milestone with no name is dropped by itself, whereas one such entry in readSteps empties the
 * whole list.
 */
const readMilestones = (list: unknown): readonly ActivityMilestone[] =>
  firstOf(list, 500)
    .map((entry) => {
      const { label, at, pictures } = asRecord(entry)
      return { label: cleanText(label, 80), at: amount(at), pictures: generatedPictureUrls(pictures, 4) }
    })
    .filter(({ label }) => label)

function readActivity(message: Untrusted): StepActivityRecord | undefined {
  const steps = readSteps(message.steps)
  const { index } = message
  // Without a valid place among the steps there is no activity, but readStep still returns the
  // step with its label, time and requests.
  if (!isCount(index) || index >= steps.length) return undefined
  const rows = firstOf(message.rows, 12).map((entry) => {
    // Pairs that lack a name or a value are filtered out after the limit of 12 is applied, so they
    // use up places.
    const [name, value] = firstOf(entry, 2)
    return [cleanText(name, 60), cleanText(value, 240)] as const
  })
  // An empty text is falsy, so the spreads below leave its key out and `error` or `said` is
  // present only with words in it.
  const error = cleanText(message.error, 300)
  const said = cleanText(message.said, 900)
  return {
    steps,
    index,
    milestones: readMilestones(message.milestones),
    cat: readKind(message.cat),
    at: amount(message.at),
    tool: cleanText(message.tool, 60),
    modelMs: amount(message.modelMs),
    ...(isNonNegativeNumber(message.toolMs) && { toolMs: message.toolMs }),
    rows: rows.filter(([name, value]) => name && value),
    chips: cleanTextList(message.chips, 12, 60),
    ...(error && { error }),
    ...(said && { said }),
    notes: cleanTextList(message.notes, 8, 200),
    pictures: generatedPictureUrls(message.pictures, 6),
  }
}

/**
 * Only the step is required: `{ step: 2 }` becomes `{ step: 2, offset: 0 }`, and a step of 501 is
 * refused.
 */
const readPick = ({ step, offset }: Untrusted): MilestonePick | undefined =>
  isCount(step) && step <= 500 ? { step, offset: amount(offset) } : undefined

function readBox(message: Untrusted): MilestoneBox | undefined {
  const pick = readPick(message)
  const { x, y, width, height } = message
  // Negative places pass. NaN and the infinities fail the comparison, so the arithmetic that
  // places a popover gets finite numbers.
  const isPlace = (value: unknown): value is number => typeof value === 'number' && Math.abs(value) < 1_000_000
  // Lengths run from 0 to 4000, both included.
  const isLength = (value: unknown): value is number => isNonNegativeNumber(value) && value <= 4000
  return pick && isPlace(x) && isPlace(y) && isLength(width) && isLength(height)
    ? { ...pick, x, y, width, height }
    : undefined
}
