/*
 * Picks a reader by the content of a file: text that starts with a brace is taken for Lottie, the
 * rest goes by its content type.
 */
import type { CanvasKit } from 'canvaskit-wasm'
import { contentTypeOf } from 'editor-kit/incoming'
import { openAnimatedPng } from './animatedPng'
import type { Medium } from './Medium'
import { openTracks } from './openTracks'
import { type LoopFrames, openAnimatedImage, PlayedFrames } from './PictureLoops'
import { openLottie } from './stillStandIn'

/**
 * Kinds not listed, and files whose opener finds no movement, are read as video or sound by
 * `openTracks`.
 */
const openLoop: Readonly<Record<string, (kit: CanvasKit, bytes: Uint8Array) => LoopFrames | undefined>> = {
  'image/gif': openAnimatedImage,
  'image/webp': openAnimatedImage,
  'image/png': openAnimatedPng,
  'application/json': openLottie,
}

/** Finds out what a file plays, by what it holds. */
export function examineMedium(kit: CanvasKit, bytes: Uint8Array, uri: string): Medium | Promise<Medium> {
  const startsAsText = bytes.find((byte) => byte > 0x20) === 0x7b
  const frames = openLoop[startsAsText ? 'application/json' : contentTypeOf(bytes, uri)]?.(kit, bytes)
  if (!frames) return openTracks(bytes)
  const loop = new PlayedFrames(frames)
  return { duration: loop.duration, loop, sounds: [] }
}
