/*
 * Turns what a provider's panel has declared into the metadata that placeholders and finished
 * assets share. Both spread the same facts, so kind, fill type and size agree between the two.
 */
import type { BlockInput, GenerationKind } from '../contract'

export type InputFor<Kind extends keyof BlockInput> = NonNullable<BlockInput[Kind]>

/** A provider's panel must say what it is about to make. */
export function inputFor<Kind extends keyof BlockInput>(kind: Kind, blockInput: BlockInput): InputFor<Kind> {
  const input = blockInput[kind]
  if (!input) throw new Error(`The provider doesn't say what its ${kind} will be like.`)
  return input
}

export const imageFacts = (kind: 'image' | 'sticker', { width, height }: InputFor<'image'>) => ({
  fillType: '//zv.zelvan.ozm/fill/image',
  kind,
  width,
  height,
})

export function videoFacts({ width, height, duration }: InputFor<'video'>) {
  // `Number.isFinite` also refuses a missing duration and NaN, which `String` would turn into the
  // texts "undefined" and "NaN".
  if (!Number.isFinite(duration)) throw new Error("The provider doesn't say how long its video will be.")
  return {
    mimeType: 'video/mp4',
    kind: 'video',
    fillType: '//zv.zelvan.ozm/fill/video',
    duration: String(duration),
    width,
    height,
  }
}

export const unsupported = (kind: GenerationKind) =>
  new Error(`Unsupported output kind for creating placeholder block: ${kind}`)
