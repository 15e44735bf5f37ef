import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { GenerationOutput, StreamedOutput } from './GenerationOutput'

/** What a provider is asked with. Its form is the provider's own; the core hands it on. */
export type GenerationInput = Readonly<Record<string, unknown>>

/** One record per run, shared by all of its middlewares and the provider. */
export interface MiddlewareOptions {
  /** The blocks that the result is for: a placeholder, or the targets of a quick action. */
  readonly blockIds?: readonly BlockId[]
  readonly abortSignal?: AbortSignal
  readonly engine: TrelvoEngine
  readonly trelvo: EditorObject
  /** Says that the person knows already: the core shows no notice of this run, and its placeholder goes. */
  readonly preventDefault: () => void
  readonly defaultPrevented: () => boolean
}

/** What a middleware and the provider get. */
export interface ChainOptions extends MiddlewareOptions {
  /** For work that has to be undone when the run is over, the latest first. */
  readonly addDisposer: (dispose: () => Promise<void> | void) => void
}

/** A provider may also give the error instead of throwing it. */
export type ProviderAnswer = GenerationOutput | StreamedOutput | Error | null | undefined

/** Stands around a provider: it may change what goes in and what comes out, or answer itself. */
export type GenerationMiddleware = (
  input: GenerationInput,
  options: ChainOptions,
  next: (input: GenerationInput, options: MiddlewareOptions) => Promise<ProviderAnswer>,
) => Promise<ProviderAnswer>

export interface GenerateOptions {
  readonly blockIds?: readonly BlockId[]
  /** They run inside those of the provider. */
  readonly middlewares?: readonly GenerationMiddleware[]
  /** Whether the run is told on the console. It is, unless this says no. */
  readonly debug?: boolean
  /** A made-up result comes instead of the provider's. */
  readonly dryRun?: boolean
  readonly abortSignal?: AbortSignal
}

interface RunEnd {
  /** Absent where a run ended before or after its middlewares. */
  readonly middlewareOptions?: MiddlewareOptions
}

export interface FinishedGeneration extends RunEnd {
  readonly status: 'success'
  readonly type: 'sync'
  readonly output: GenerationOutput
}

export interface StreamedGeneration extends RunEnd {
  readonly status: 'success'
  readonly type: 'async'
  readonly output: StreamedOutput
}

interface FailedGeneration extends RunEnd {
  readonly status: 'error'
  readonly message?: string
  readonly error?: unknown
}

interface AbortedGeneration extends RunEnd {
  readonly status: 'aborted'
  readonly message?: string
}

/** How a run ended. Runs never throw. */
export type GenerationResult = FinishedGeneration | StreamedGeneration | FailedGeneration | AbortedGeneration

export type Generate = (input: GenerationInput, options?: GenerateOptions) => Promise<GenerationResult>
