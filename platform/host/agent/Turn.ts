import type { NextStep, PermissionRequest, Question, StyleSource, TimelineItem, YesNo } from 'renderer/bridge'
import type { Motif } from '../design/motifs'
import type { Format, Palette } from '../design/plan/DesignPlan'
import type { StylePart } from '../styles/reading/parts'

/**
 * One piece of the agent's work. A scenario is a list of steps; each is stored and pushed as a change of its own after its wait,
 * with the rest of the list, so that a restarted host knows what was left to do.
 */
export type Step = { readonly waitMs: number } & StepAction

export type StepAction =
  /** Shows what the agent is doing now. */
  | { readonly do: 'work'; readonly label: string }
  | { readonly do: 'write'; readonly text: string }
  | { readonly do: 'show'; readonly item: TimelineItem }
  // Pictures
  | { readonly do: 'startPictures' }
  | { readonly do: 'drawPicture'; readonly picture: number; readonly fails?: boolean }
  | { readonly do: 'settlePictures'; readonly phase: 'inspecting' | 'failed' }
  // Sounds, one of a kind, and the clips of a film's pictures
  | { readonly do: 'startClip' | 'finishClip'; readonly media: ClipMedia; readonly picture?: number }
  | { readonly do: 'regenerate'; readonly picture: number }
  /** Draws another picture, or takes one that the person brought. */
  | { readonly do: 'redraw'; readonly picture: number; readonly brought?: string }
  // Pages: the first ones of the plan, as many as the number says
  | { readonly do: 'stagePages'; readonly pages: number }
  /** Shows the first page with its words, while the pictures are still to come. */
  | { readonly do: 'sketchPage' }
  | { readonly do: 'renderPage'; readonly page: number }
  | { readonly do: 'checkPages' }
  | { readonly do: 'storeScene'; readonly pages: number }
  /** What a later message asks for, with the pictures that came along. */
  | { readonly do: 'carryOut'; readonly message: string; readonly pictures: readonly string[]; readonly logo?: string }
  | { readonly do: 'takeBack'; readonly said: string }
  /** Gives a new design the look of its style. */
  | { readonly do: 'takeStyle'; readonly style: string }
  /** Puts a logo that came with the brief on a new design. */
  | { readonly do: 'takeLogo'; readonly file: string }
  | { readonly do: 'preview'; readonly view: string; readonly page: number }
  // Variations
  | { readonly do: 'queueVariants'; readonly batch: string; readonly variants: readonly VariantPlan[] }
  | { readonly do: 'growVariant'; readonly variant: VariantPlan; readonly page: number }
  | { readonly do: 'saveVariant'; readonly variant: VariantPlan; readonly phase: 'saving' | 'ready' | 'failed' }
  // Sources read into a style
  | { readonly do: 'openSources'; readonly sources: readonly StyleSource[] }
  | { readonly do: 'readSource'; readonly source: string }
  | { readonly do: 'seekPart' | 'fillPart'; readonly part: StylePart }
  | { readonly do: 'tellStyle' }
  | { readonly do: 'decideStyle'; readonly answers: Readonly<Record<string, YesNo>> }
  // The person's part
  | { readonly do: 'ask'; readonly questions: readonly AgentQuestion[] }
  | { readonly do: 'review'; readonly kind: 'images' | 'first_page' }
  | { readonly do: 'askPermission'; readonly requests: readonly PermissionRequest[] }
  | { readonly do: 'askSignIn' }
  | { readonly do: 'openTab'; readonly tab: NewTab }
  // The end
  | { readonly do: 'handOver'; readonly text: string }
  | { readonly do: 'finish'; readonly nextSteps?: readonly NextStep[] }
  | { readonly do: 'fail'; readonly label: 'Failed' | 'Timed out'; readonly error: string; readonly notice?: string }

export type ClipMedia = 'video' | 'speech' | 'music' | 'sound'

export interface AgentQuestion extends Omit<Question, 'images'> {
  /** One an option; the pictures are drawn when the question is asked. */
  readonly motifs?: readonly (Motif | null)[]
}

interface NewTab {
  readonly id: string
  readonly format: Format
  /** Takes the person along, else the tab only says that there is news. */
  readonly isShown: boolean
}

/** Another version of a design as it is: in other colours, with another picture, or with its parts in another order. */
export interface VariantPlan {
  readonly id: string
  readonly name: string
  readonly palette?: Palette
  readonly hasNewPicture?: boolean
  readonly isTurned?: boolean
}

/** What a turn waits for. Only a permission leaves the job running. */
export type Awaited = 'questions' | 'review' | 'permission' | 'signIn'

export interface Turn {
  /** Tells a turn from the one that took its place. */
  readonly id: string
  readonly tabId: string
  readonly script: readonly Step[]
  readonly awaits?: Awaited
  /** The turn makes or changes a design, so the design panel shows it at work. */
  readonly builds?: boolean
  /** The person may edit again while the agent finishes. */
  readonly handedOver?: boolean
  readonly effort?: string
}

/** While a turn waits for the person, nothing runs and the person may answer; only a permission holds the running work. */
export const isRunning = ({ awaits }: Turn) => awaits === undefined || awaits === 'permission'
