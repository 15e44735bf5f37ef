/*
 * Translates a recorded step into the tool, the kind and the one-line label that the viewer shows.
 * A table keyed by action holds the usual answer; `kindOf` and `labelOf` look first at failure,
 * words, pages and review, and fall back on the table. The table as JSON also serves as the tool
 * descriptions whose length viewerTurns counts into a request.
 */
import type { StepAction } from '../agent/Turn'
import type { RecordedStep } from './RecordedStep'

/** What a step is to those who look into an agent's work. */
export type StepKind = 'edit' | 'image' | 'guidance' | 'check' | 'waiting' | 'error' | 'other'

interface StepFacts {
  /** What the agent used for it. */
  readonly tool: string
  /**
   * It reaches the page as `data-kind`, for which viewerStyles has one colour rule per kind.
   */
  readonly kind: StepKind
  readonly label: string
}

/**
 * Keyed by the action type, so a new action does not compile without an entry here. Longer labels
 * also raise the token counts in the viewer, through `toolDescriptions`.
 */
const facts: Readonly<Record<StepAction['do'], StepFacts>> = {
  work: { tool: 'reply', kind: 'other', label: 'Says what comes next' },
  write: { tool: 'reply', kind: 'other', label: 'Writes to the person' },
  tellPlan: { tool: 'reply', kind: 'other', label: 'Says what it is going to build' },
  startPictures: { tool: 'generate', kind: 'image', label: 'Starts the pictures' },
  drawPicture: { tool: 'generate', kind: 'image', label: 'Draws a picture' },
  settlePictures: { tool: 'collect', kind: 'image', label: 'Looks through the pictures' },
  regenerate: { tool: 'generate', kind: 'image', label: 'Starts a picture anew' },
  sketchPage: { tool: 'edit', kind: 'edit', label: 'Sketches the first page' },
  stagePages: { tool: 'edit', kind: 'edit', label: 'Lays out the pages' },
  renderPage: { tool: 'edit', kind: 'edit', label: 'Builds a page' },
  checkPages: { tool: 'preview', kind: 'check', label: 'Looks at the pages' },
  scorePages: { tool: 'scorecard', kind: 'check', label: 'Scores the design' },
  storeScene: { tool: 'edit', kind: 'edit', label: 'Puts the pages into the design' },
  carryOut: { tool: 'edit', kind: 'edit', label: 'Changes the design as asked' },
  takeBack: { tool: 'edit', kind: 'edit', label: 'Takes its last change back' },
  takeStyle: { tool: 'style', kind: 'guidance', label: 'Takes on the style' },
  preview: { tool: 'preview', kind: 'check', label: 'Shows the page in its place' },
  queueVariants: { tool: 'variants', kind: 'edit', label: 'Plans variations' },
  buildVariant: { tool: 'variants', kind: 'edit', label: 'Builds a variation' },
  showVariant: { tool: 'variants', kind: 'edit', label: 'Shows how far a variation is' },
  openSources: { tool: 'style', kind: 'guidance', label: 'Opens the sources of the style' },
  readSource: { tool: 'style', kind: 'guidance', label: 'Reads a source' },
  fillPart: { tool: 'style', kind: 'edit', label: 'Writes a part of the style' },
  tellStyle: { tool: 'reply', kind: 'other', label: 'Tells what the style is like' },
  nameStyle: { tool: 'style', kind: 'edit', label: 'Names the style' },
  askName: { tool: 'questions', kind: 'waiting', label: 'Asks for the name of the style' },
  ask: { tool: 'questions', kind: 'waiting', label: 'Asks the person' },
  askWhich: { tool: 'questions', kind: 'waiting', label: 'Asks what is meant' },
  review: { tool: 'checkpoint', kind: 'waiting', label: 'Waits for the review' },
  askPermission: { tool: 'permission', kind: 'waiting', label: 'Asks for a permission' },
  callTool: { tool: 'connector', kind: 'other', label: 'Uses a tool of the person' },
  askSignIn: { tool: 'permission', kind: 'waiting', label: 'Waits for the sign-in' },
  openTab: { tool: 'edit', kind: 'edit', label: 'Opens a tab for another format' },
  handOver: { tool: 'reply', kind: 'other', label: 'Hands the design over' },
  finish: { tool: 'reply', kind: 'other', label: 'Is done' },
  fail: { tool: 'reply', kind: 'error', label: 'Has to stop' },
}

/** Designs remember steps, too, that an agent of former days took. */
const factsOf = (action: StepAction['do']): StepFacts => facts[action] ?? facts.work

/** The agent's own words are no call of a tool. */
export const isToolCall = (step: RecordedStep): boolean => toolOf(step) !== 'reply'

/**
 * An action that the table lacks is treated as `work`, so its tool is `reply` and it is no tool
 * call.
 */
export const toolOf = (step: RecordedStep): string => factsOf(step.do).tool

export function kindOf({ do: action, words = '', failed }: RecordedStep): StepKind {
  // Failure goes before everything else: a `settlePictures` that failed is an `error`, not an
  // `image`.
  if (failed) return 'error'
  if (action !== 'work') return factsOf(action).kind
  // What the agent says of its work is told apart by its words.
  if (isGuidance({ do: action, words })) return 'guidance'
  // The patterns hold only at the start and mind capitals: "Checking the pages" is a `check`, "Now
  // checking" is `other`. Missing words are an empty string here and end as `other`, too.
  if (/^(Checking|Previewing)/.test(words)) return 'check'
  if (/^(Generating|Collecting)/.test(words)) return 'image'
  return /^(Creating|Building)/.test(words) ? 'edit' : 'other'
}

/**
 * The whole text has to match, so rewording it where the step is made would turn the step into
 * `other`.
 */
export const isGuidance = ({ do: action, words }: Pick<RecordedStep, 'do' | 'words'>): boolean =>
  action === 'work' && words === 'Reading design guidance'

/** In one line. */
export function labelOf({ do: action, words, pages, review }: RecordedStep): string {
  // Only `work` is labelled with its own words; when they are empty, the table's label stands in.
  if (action === 'work' && words) return words
  const [page] = pages ?? []
  // Compared with `undefined` because page 0 is a real page, shown as "Builds page 1". Without
  // pages the step keeps the general label.
  if (action === 'renderPage' && page !== undefined) return `Builds page ${page + 1}`
  if (action === 'review')
    return review === 'images' ? 'Waits for the review of the pictures' : 'Waits for the review of the first page'
  return factsOf(action).label
}

/** What a model would have been told about its tools. */
export const toolDescriptions = JSON.stringify(facts)
