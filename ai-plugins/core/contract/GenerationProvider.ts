import type { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { NotificationSpec } from 'editor-kit/ui/stores'
import type { GenerationKind, GenerationOutput } from './GenerationOutput'
import type { ChainOptions, GenerationInput, GenerationMiddleware, ProviderAnswer } from './GenerationRun'
import type { CustomPanel, SchemaPanel } from './InputPanel'
import type { ProviderConfiguration } from './PluginConfiguration'

/** The way to a model: what it makes, how it is asked, and how it answers. */
export interface GenerationProvider {
  /** Unique within an editor. Names of state, controls and sources begin with it. */
  readonly id: string
  readonly kind: GenerationKind
  /** Asked at every use; the id stands in for it. */
  readonly name?: string | (() => string | undefined)
  readonly initialize?: (context: { readonly trelvo: EditorObject; readonly engine: TrelvoEngine }) => Promise<void>
  readonly configuration?: ProviderConfiguration
  readonly input?: {
    readonly panel?: CustomPanel | SchemaPanel
    readonly quickActions?: {
      /** By the ids of quick actions. Read at every use, so it may grow. */
      readonly supported?: Readonly<Record<string, SupportedQuickAction>>
    }
  }
  readonly output: ProviderOutput
}

/** How a quick action's input becomes the provider's; `true` where it is the same. */
export type SupportedQuickAction = true | { readonly mapInput?: (input: GenerationInput) => GenerationInput }

export interface ProviderOutput {
  /** A provider that stops on the signal of its options rejects with an abort error. */
  readonly generate: (input: GenerationInput, options: ChainOptions) => Promise<ProviderAnswer>
  /** The first stands outermost. */
  readonly middleware?: readonly GenerationMiddleware[]
  /** Where results are kept: a new source of the engine, one that outlives the window, none, or the source of that id. */
  readonly history?: '@zelvan/local' | '@zelvan/indexedDB' | (string & {}) | false
  readonly notification?: ProviderNotifications
  /** Whether a run from the panel can be cancelled there. */
  readonly abortable?: boolean
  /** Stands under the Generate button: a key of the translations, or the text itself. */
  readonly generationHintText?: string
}

export interface SuccessContext {
  readonly input?: GenerationInput
  readonly output: GenerationOutput
}

export interface ErrorContext {
  /** None for a quick action. */
  readonly input?: GenerationInput
  readonly error: unknown
}

export interface ProviderNotifications {
  readonly success?: NotificationDeclaration<SuccessContext>
  readonly error?: NotificationDeclaration<ErrorContext>
}

type Of<Context, Value> = Value | ((context: Context) => Value)

/** Texts are keys of the translations, or the texts themselves. */
export interface NotificationDeclaration<Context> {
  readonly show?: Of<Context, boolean>
  readonly message?: Of<Context, string>
  readonly action?: { readonly label: Of<Context, string>; readonly onClick: (context: Context) => void }
  readonly duration?: NotificationSpec['duration']
}

/** The form in which plugins are given providers. */
export type ProviderFactory = (context: { readonly trelvo: EditorObject }) => Promise<GenerationProvider>
