/*
 * Translates the options for saving a scene into the engine's form and picks out the abort signal.
 * `SceneAPI` passes the signal to the runner of the operation, so it isn't part of what
 * `toNativeSaveOptions` returns.
 */
import type { SaveSceneOptions as NativeSaveOptions } from 'editor-kit/module'
import { optional } from 'superstruct'
import { adaptPersistenceCallback, type PersistResource } from '../frame/callbacks'
import { checkArgument } from '../frame/checkArgument'
import type { AbortSignalLike } from '../frame/operations'
import { abortSignal } from '../values/schemas'
import type { CompressionFormat, CompressionLevel } from './numbers'

export interface SaveSceneOptions {
  /** Resources of other schemes go through the callback below. */
  readonly allowedResourceSchemes?: readonly string[]
  readonly onDisallowedResourceScheme?: PersistResource
  readonly compression?: { readonly format?: CompressionFormat; readonly level?: CompressionLevel }
  readonly abortSignal?: AbortSignalLike
}

/**
 * Holds only when no list is given. A given list replaces it and isn't added to it, so with
 * ['https'] alone 'blob' is no longer allowed.
 */
const schemesKeptInScenes = ['blob', 'bundle', 'file', 'http', 'https', 'opfs']

/** The signal is looked at only when the options name one. */
export function signalOf(options: { readonly abortSignal?: AbortSignalLike }): AbortSignalLike | undefined {
  if (!('abortSignal' in options)) return undefined
  checkArgument('options.abortSignal', options.abortSignal, optional(abortSignal))
  return options.abortSignal
}

export function toNativeSaveOptions({
  allowedResourceSchemes = schemesKeptInScenes,
  onDisallowedResourceScheme,
  compression,
}: SaveSceneOptions): NativeSaveOptions {
  // Compression goes along only with a format: a level alone is dropped. The test is for
  // undefined, since `CompressionFormat.None` is 0 and has to be sent too.
  const { format, level } = compression ?? {}
  return {
    resourceSchemesAllowed: allowedResourceSchemes,
    persistenceCallback: onDisallowedResourceScheme && adaptPersistenceCallback(onDisallowedResourceScheme),
    ...(format !== undefined && { compression: { format, level } }),
  }
}
