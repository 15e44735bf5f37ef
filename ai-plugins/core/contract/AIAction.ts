import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, SceneMode } from 'editor-kit/module'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import type { GenerationKind } from './GenerationOutput'
import type { GenerationInput, GenerationResult } from './GenerationRun'

export type AIAction = PluginActionDefinition | QuickActionDefinition

/** What a plugin offers in the panel of AI apps. */
export interface PluginActionDefinition {
  readonly type: 'plugin'
  readonly id: string
  readonly pluginId: string
  readonly sceneMode?: SceneMode
  readonly label?: string
  readonly labelKey?: string
  readonly meta?: Readonly<Record<string, unknown>>
  readonly execute: () => void | Promise<void>
}

export type EnableRule = (context: { readonly engine: TrelvoEngine }) => boolean

/** Changes selected blocks from the canvas menu. */
export interface QuickActionDefinition {
  readonly type: 'quick'
  /** `zv.zelvan.<name>`: providers and the orders of menus name it so. */
  readonly id: string
  /** Whose menu shows it. */
  readonly kind: GenerationKind
  /** A key of the translations. */
  readonly label?: string
  readonly enable?: boolean | EnableRule
  /** What every selected block must allow. */
  readonly scopes?: readonly string[]
  /** Both are true unless they say no. */
  readonly defaults?: {
    /** The result waits to be applied. */
    readonly confirmation?: boolean
    /** The editor stays in the mode of AI edits while a target is selected. */
    readonly lock?: boolean
  }
  readonly render: (context: QuickActionRenderContext) => void
}

export interface QuickActionRenderContext extends BuilderRenderContext {
  /** Whether the action fills the popover alone. */
  readonly isExpanded: boolean
  /** Fills the popover with this action, or goes back to the list. */
  readonly toggleExpand: () => void
  readonly generate: QuickActionGenerate
  /** Closes the popover. */
  readonly close: () => void
  /** Whom `generate` asks. */
  readonly providerId: string
}

/** Runs for the blocks that were selected when the menu was drawn, unless others are given. */
export type QuickActionGenerate = (
  input: GenerationInput,
  options?: {
    readonly blockIds?: readonly BlockId[]
    /** They were made for the result, so that filling them is no step of its own. */
    readonly areNew?: boolean
  },
) => Promise<GenerationResult>
