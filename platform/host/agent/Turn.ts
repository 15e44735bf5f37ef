import type { DesignVariant, Review, StyleSource } from 'renderer/bridge'
import type { Format, Language, Palette } from '../design/plan/DesignPlan'
import type { StylePart } from '../styles/reading/parts'
import type { Brought } from './attached'
import type { Doubt, Wording } from './requests/Edit'

/**
 * One piece of the agent's work. A scenario is a list of steps; each is stored and pushed as a change of its own after its wait,
 * with the rest of the list, so that a restarted host knows what was left to do.
 */
export type Step = { readonly waitMs: number } & StepAction

export type StepAction =
  /** Shows what the agent is doing now. */
  | { readonly do: 'work'; readonly label: string }
  | { readonly do: 'write'; readonly text: string }
  // A new design. What is told of it is worded when its time comes, since answers and notes change the plan.
  /** Gives it the look of its style. */
  | { readonly do: 'takeStyle'; readonly style: string }
  | { readonly do: 'tellPlan' }
  | { readonly do: 'startPictures' }
  | { readonly do: 'drawPicture'; readonly picture: number }
  | { readonly do: 'settlePictures'; readonly phase: 'inspecting' | 'failed' }
  /** Shows the first page with its words, while the pictures are still to come. */
  | { readonly do: 'sketchPage' }
  /** The first pages of the plan, as many as the number says. */
  | { readonly do: 'stagePages' | 'storeScene'; readonly pages: number }
  | { readonly do: 'renderPage'; readonly page: number }
  | { readonly do: 'checkPages' }
  | { readonly do: 'scorePages' }
  /** With what the brief wanted and didn't get. */
  | { readonly do: 'handOver'; readonly shortfall?: string }
  // One that exists, or whose pictures are under review
  | ({ readonly do: 'carryOut' } & Wish)
  | { readonly do: 'regenerate'; readonly picture: number }
  | { readonly do: 'takeBack' | 'preview' }
  /** Asks what a wish means, instead of guessing. */
  | { readonly do: 'askWhich'; readonly doubts: readonly Doubt[]; readonly language: Language }
  /** Goes on with the design in another format. */
  | { readonly do: 'openTab'; readonly format: Format }
  // Variations
  | { readonly do: 'queueVariants' }
  /** Another one by its colours, also with a new picture, else by the order of its parts. */
  | { readonly do: 'buildVariant'; readonly id: string; readonly palette?: Palette; readonly hasNewPicture?: boolean }
  | { readonly do: 'showVariant'; readonly id: string; readonly change: Partial<DesignVariant> }
  // Sources read into a style
  | { readonly do: 'openSources'; readonly sources: readonly StyleSource[] }
  /** Looks into one of them, or into all for a part of the style. */
  | { readonly do: 'readSource'; readonly source?: string; readonly part?: StylePart }
  | { readonly do: 'fillPart'; readonly part: StylePart }
  | { readonly do: 'tellStyle' }
  /** Gives a style that nobody has named the name that its message says, if any. */
  | { readonly do: 'nameStyle'; readonly name?: string }
  | { readonly do: 'askName'; readonly names: readonly string[] }
  // The person's part
  | ({ readonly do: 'ask' } & Asked)
  | { readonly do: 'review'; readonly kind: Review['kind'] }
  | { readonly do: 'askPermission'; readonly server: string }
  | {
      readonly do: 'callTool'
      readonly server: string
      readonly tool: string
      readonly args: Readonly<Record<string, unknown>>
    }
  | { readonly do: 'askSignIn' }
  // The end
  | { readonly do: 'finish' }
  | { readonly do: 'fail'; readonly label: 'Failed' | 'Timed out'; readonly error: string }

/** What only the person knows of a design that is to be made. */
export interface Asked {
  readonly about?: 'pictures' | 'everything'
  /** Parts of the brief that may be for the page, or said to the agent. */
  readonly unsure: readonly string[]
}

/** What a message wants of a design, with what came along. */
export interface Wish extends Partial<Brought> {
  readonly message: string
  /** The style that was chosen for the design, which is all that the message says. */
  readonly style?: string
  /** What the person has chosen where the agent asked. */
  readonly wordings?: readonly Wording[]
  /** It is about the pages behind the first one, which is approved. */
  readonly isForOthers?: boolean
  /** The parts of the message that other steps of the turn carry out. */
  readonly except?: readonly string[]
}

/** What a turn waits for. Only a permission leaves the job running. */
export type Awaited = 'questions' | 'review' | 'permission' | 'signIn'

export interface Turn {
  /** Tells a turn from the one that took its place. */
  readonly id: string
  readonly tabId: string
  readonly script: readonly Step[]
  readonly awaits?: Awaited
  /** What is asked about, to carry the answers out. */
  readonly doubts?: readonly Doubt[]
  /** The turn makes or changes a design, so the design panel shows it at work. */
  readonly builds?: boolean
  /** The person may edit again while the agent finishes. */
  readonly handedOver?: boolean
  readonly effort?: string
}

/** While a turn waits for the person, nothing runs and the person may answer; only a permission holds the running work. */
export const isRunning = ({ awaits }: Turn) => awaits === undefined || awaits === 'permission'
