/*
 * Maps file endings to media types and back through one table. Names go through their lowercased
 * ending, and both directions have a fallback, so an unknown ending or type still gets an answer.
 */
import { extname } from 'node:path'

const types: Readonly<Record<string, string>> = {
  avif: 'image/avif',
  bmp: 'image/bmp',
  css: 'text/css; charset=utf-8',
  gif: 'image/gif',
  heic: 'image/heic',
  html: 'text/html; charset=utf-8',
  jpeg: 'image/jpeg',
  jpg: 'image/jpeg',
  js: 'text/javascript; charset=utf-8',
  json: 'application/json; charset=utf-8',
  map: 'application/json; charset=utf-8',
  m4a: 'audio/x-m4a',
  mjs: 'text/javascript; charset=utf-8',
  mkv: 'video/matroska',
  mov: 'video/quicktime',
  mp3: 'audio/mpeg',
  mp4: 'video/mp4',
  otc: 'font/collection',
  otf: 'font/otf',
  pdf: 'application/pdf',
  png: 'image/png',
  svg: 'image/svg+xml',
  tif: 'image/tiff',
  tiff: 'image/tiff',
  ttc: 'font/collection',
  ttf: 'font/ttf',
  wasm: 'application/wasm',
  wav: 'audio/wav',
  webm: 'video/webm',
  webp: 'image/webp',
  woff: 'font/woff',
  woff2: 'font/woff2',
}

/**
 * "Photo.PNG" gives "png"; a name without an ending gives an empty string, which then counts as
 * "application/octet-stream".
 */
export const extensionOf = (name: string): string => extname(name).slice(1).toLowerCase()

export const mediaTypeOf = (name: string): string => types[extensionOf(name)] ?? 'application/octet-stream'

/** The extension under which a file of this type is kept. */
export function extensionFor(type: string): string {
  // The first match wins, so the table's order matters: "image/tiff" gives "tif". Parameters are
  // cut from the table's side alone, so the type must come without a charset.
  const found = Object.entries(types).find(([extension, known]) => known.split(';')[0] === type && extension !== 'jpeg')
  return found?.[0] ?? 'bin'
}
