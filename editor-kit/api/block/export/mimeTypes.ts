/*
 * Lists the MIME types that exports accept, once for the compiler and once as run-time schemas;
 * `oneOf` stops a schema from listing a string its type lacks, but a type forgotten in a list goes
 * unnoticed by the compiler.
 */
import { define, type Struct } from 'superstruct'

export type ImageMimeType = 'image/png' | 'image/jpeg' | 'image/webp' | 'image/x-tga' | 'image/svg+xml'
export type ApplicationMimeType = 'application/octet-stream' | 'application/pdf'
export type AudioMimeType = 'audio/wav' | 'audio/mp4'
export type VideoMimeType = 'video/mp4'

function oneOf<Type extends string>(check: string, types: readonly Type[], expected: string): Struct<Type, null> {
  const known: readonly unknown[] = types
  // superstruct takes a returned string as the failure message, so the right side of `||` both
  // refuses the value and explains why.
  return define(check, (value) => known.includes(value) || `expected ${expected}, but got "${value}"`)
}

export const imageMimeType = oneOf<ImageMimeType>(
  'ImageMimeType',
  ['image/png', 'image/jpeg', 'image/webp', 'image/x-tga', 'image/svg+xml'],
  'one of "image/png", "image/jpeg", "image/webp", "image/x-tga", or "image/svg+xml"',
)

export const applicationMimeType = oneOf<ApplicationMimeType>(
  'ApplicationMimeType',
  ['application/octet-stream', 'application/pdf'],
  'one of "application/octet-stream" or "application/pdf"',
)

export const audioMimeType = oneOf<AudioMimeType>(
  'AudioMimeType',
  ['audio/wav', 'audio/mp4'],
  '"audio/wav" or "audio/mp4"',
)

export const videoMimeType = oneOf<VideoMimeType>('VideoMimeType', ['video/mp4'], '"video/mp4"')
