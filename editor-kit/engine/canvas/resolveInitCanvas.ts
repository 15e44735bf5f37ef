/*
 * Picks the canvas to draw into from the configuration or from the older second argument, and
 * tells real canvases from other values.
 */
import type { RenderTarget } from 'editor-kit/module'
import { makerAddresses } from '../configuration/makerAddresses'

/** The canvas that the caller wants drawn into, or nothing when the engine is to make its own. */
export function resolveInitCanvas(
  argument?: unknown,
  config?: { readonly canvas?: unknown },
): RenderTarget | undefined {
  // The configuration wins, and then the argument is passed over without a warning.
  if (isCanvas(config?.canvas)) return config.canvas
  if (!isCanvas(argument)) return undefined
  console.warn(
    `Passing an existing HTMLCanvasElement as a second parameter to TrelvoEngine.init() is deprecated. Use the element property on the TrelvoEngine instance to access a fully managed canvas to append into the DOM instead. For more information, have a look into our documentation at ${makerAddresses.quickStart}.`,
  )
  return argument
}

const isCanvas = (value: unknown): value is RenderTarget => isPageCanvas(value) || isOffscreenCanvas(value)

/**
 * The `typeof` test comes first because `instanceof` with an undeclared global throws a
 * ReferenceError, for instance in a worker, which has no HTMLCanvasElement.
 */
export const isPageCanvas = (value: unknown): value is HTMLCanvasElement =>
  typeof HTMLCanvasElement !== 'undefined' && value instanceof HTMLCanvasElement

const isOffscreenCanvas = (value: unknown): value is OffscreenCanvas =>
  typeof OffscreenCanvas !== 'undefined' && value instanceof OffscreenCanvas
