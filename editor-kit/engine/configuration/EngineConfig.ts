import type { Logger } from 'editor-kit/api'
import type { FontStyle, FontWeight, Role } from 'editor-kit/module'

export interface EngineFeatureFlags {
  /** Media exports run in a worker unless this is false; pictures and PDFs only when it is true. */
  readonly exportWorker?: boolean
  readonly preventScrolling?: boolean
  readonly singlePageMode?: boolean
  readonly fileSystemUsageEnabled?: boolean
}

export interface PresetTypeface {
  readonly family: string
  readonly fonts: readonly { readonly fontURL: string; readonly weight: FontWeight; readonly style: FontStyle }[]
}

/** What the engine starts with. The editor hands over its whole configuration, whose other keys are ignored here. */
export interface EngineConfig {
  /** Base of the engine's assets. */
  readonly baseURL: string
  /** Where the module file, its data package and the export worker lie. */
  readonly core: { baseURL: string }
  readonly logger: Logger
  readonly presets: { readonly typefaces?: Readonly<Record<string, PresetTypeface>> }
  readonly role?: Role
  /** "auto" or "none". */
  readonly audioOutput?: string
  readonly forceWebGL1?: boolean
  readonly canvas?: HTMLCanvasElement | OffscreenCanvas
  readonly userId?: string
  readonly featureFlags?: EngineFeatureFlags
  readonly _skipConfigWarnings?: boolean
  /** MiB; the export worker gets the ceiling of the window, whose device it can't judge itself. */
  readonly wasmMemoryMaximumMegabytes?: number
  /** The engine's code as the window has compiled it, which is most of an export worker's start. */
  readonly compiledEngine?: WebAssembly.Module
}

/** The configuration as callers write it: everything has a default. */
export type EngineOptions = Partial<EngineConfig>
