import type { LoadProgress } from 'editor-kit/module'
import { boolean, func, object, optional } from 'superstruct'
import { checkArgument } from '../frame/checkArgument'
import type { AbortSignalLike } from '../frame/operations'
import { abortSignal } from '../values/schemas'

export interface LoadOptions {
  /** The scene's own settings replace those of the editor. */
  readonly overrideEditorConfig?: boolean
  /** Ends only when all resources are there, or have failed. */
  readonly waitForResources?: boolean
  readonly onProgress?: LoadProgress
  readonly abortSignal?: AbortSignalLike
}

const schema = object({
  overrideEditorConfig: optional(boolean()),
  waitForResources: optional(boolean()),
  onProgress: optional(func()),
  abortSignal: optional(abortSignal),
})

/** The options, or the two flags that came before them. */
export type LoadArguments = [options?: LoadOptions | boolean | null, waitForResources?: boolean]

export function normalizeLoadOptions(...[options, waitForResources]: LoadArguments): LoadOptions {
  if (typeof options === 'object' && options !== null) {
    checkArgument('options', options, schema)
    return options
  }
  return { overrideEditorConfig: options ?? false, waitForResources: waitForResources ?? false }
}
