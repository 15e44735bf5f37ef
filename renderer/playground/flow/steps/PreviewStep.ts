import type { Generation, Review } from 'renderer/bridge'
import type { StageTile } from 'renderer/chat/stage'

export const flowPhaseLabels = {
  plan: 'Plan',
  images: 'Images',
  imageReview: 'Image review',
  layout: 'Layout',
  firstPage: 'First page',
  firstPageReview: 'First-page review',
  pages: 'Pages',
  check: 'Check',
  finalReview: 'Final review',
  handOver: 'Hand-over',
} as const

export type FlowPhase = keyof typeof flowPhaseLabels

/** In the order of a run. */
export const flowPhases = Object.keys(flowPhaseLabels) as readonly FlowPhase[]

/** What a person sees at one moment of a run. */
export interface StepScreen {
  readonly status: string
  readonly generation: Generation | null
  readonly tiles: readonly StageTile[]
  /** The pages that the agent looks at, by their keys. */
  readonly lenses: readonly (readonly string[])[]
  readonly planning: boolean
  readonly allowLarge: boolean
  readonly review: Review | null
  /** What the person is asked to approve. */
  readonly approval: string | null
  /** Nothing while the stage covers the editor. */
  readonly editor: { readonly firstPageOnly: boolean } | null
}

export interface PreviewStep {
  readonly id: `${FlowPhase}:${number}`
  readonly phase: FlowPhase
  readonly label: string
  /** No agent works like this yet. */
  readonly previewOnly?: true
  readonly screen: StepScreen
}
