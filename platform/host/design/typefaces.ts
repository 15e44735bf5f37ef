import { existsSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import { itemAt } from 'basics/lists'
import type opentype from 'opentype.js'
import type { Font } from 'opentype.js'
import { installedFont, shippedTypefaces } from 'platform/content'
import { inTime } from '../styles/fonts/fontFacts'

export interface Face {
  readonly family: string
  readonly weight: number
  /** Letter spacing in em. */
  readonly tracking?: number
}

const load = createRequire(import.meta.url)

/** A variable font's letters can't be measured. */
const shipped = shippedTypefaces.filter(({ name }) => name !== 'Inter')

/** Families that people have brought, which are known from then on. */
const brought = new Map<string, readonly FamilyFile[]>()

/** Lets texts be set in a typeface that doesn't come with the studio. */
export const learnFamily = (family: string, files: readonly FamilyFile[]): void => void brought.set(family, files)

export const isShipped = (family: string): boolean => shipped.some(({ name }) => name === family)

export const canBeSet = (family: string): boolean => isShipped(family) || brought.has(family)

/** The family's font file of this weight, or of the nearest that it has. */
export function fontFile({ family, weight }: Face): string {
  const files = filesOfFamily(family)
  const upright = files.filter(({ style }) => style === 'normal')
  const byDistance = (upright.length > 0 ? upright : [...files]).sort(
    (a, b) => Math.abs(a.weight - weight) - Math.abs(b.weight - weight),
  )
  return itemAt(byDistance, 0).path
}

/** One font file of a family, as the editor offers it. */
export interface FamilyFile {
  readonly weight: number
  readonly style: 'normal' | 'italic'
  readonly path: string
}

/** The weights among which the person chooses, each from a file of its own. */
export function filesOfFamily(family: string): readonly FamilyFile[] {
  const own = brought.get(family)
  if (own) return own
  const typeface = shipped.find(({ name }) => name === family)
  if (!typeface) return []
  const all = (['normal', 'italic'] as const).flatMap((style) =>
    ([400, 500, 600, 700, 800] as const).map((weight) => ({ weight, style })),
  )
  const folder = dirname(load.resolve(`${typeface.package}/package.json`))
  return all
    .map((file) => ({ ...file, path: join(folder, '../..', installedFont(typeface, file)) }))
    .filter(({ path }) => existsSync(path))
}

const fonts = new Map<string, Font>()

function fontOf(face: Face): Font {
  const key = `${face.family} ${face.weight}`
  const known = fonts.get(key)
  if (known) return known
  const font = readFont(face)
  fonts.set(key, font)
  return font
}

function readFont(face: Face): Font {
  // Read with the first text that is measured: the host starts without it.
  const { parse } = load('opentype.js') as typeof opentype
  try {
    const { buffer, byteOffset, byteLength } = readFileSync(fontFile(face))
    return safely(face, () => parse(buffer.slice(byteOffset, byteOffset + byteLength) as ArrayBuffer))
  } catch (error) {
    // The file went with the design that had it, or a reader can't finish it.
    if (brought.has(face.family)) return fontOf({ ...face, family: standIn })
    throw error
  }
}

const standIn = 'DM Sans'

/** Files of others are read against the clock. */
const safely = <Result>({ family }: Face, read: () => Result): Result => (brought.has(family) ? inTime(read) : read())

const options = ({ tracking = 0 }: Face) => ({ kerning: true, letterSpacing: tracking })

/** Widths grow with the size, so each text is measured once for all sizes. */
const unitWidths = new Map<string, number>()
const measuredSize = 1000
const mostWidths = 20_000

export function textWidth(text: string, face: Face, size: number): number {
  const key = `${face.family} ${face.weight} ${face.tracking ?? 0} ${text}`
  let width = unitWidths.get(key)
  if (width === undefined) {
    if (unitWidths.size > mostWidths) unitWidths.clear()
    width = safely(face, () => fontOf(face).getAdvanceWidth(text, measuredSize, options(face)))
    unitWidths.set(key, width)
  }
  return (width / measuredSize) * size
}

/** The height of a capital letter: what the eye takes for the top of a line. */
export function capHeight(face: Face, size: number): number {
  const { tables, unitsPerEm } = fontOf(face)
  return (tables.os2.sCapHeight / unitsPerEm) * size
}

/** Where a text frame's first baseline lies below its upper edge: half of what a line is higher than its letters, then the ascent. */
export function firstBaseline(face: Face, size: number, lineHeight: number): number {
  const { ascender, descender, unitsPerEm } = fontOf(face)
  const [ascent, descent] = [ascender / unitsPerEm, -descender / unitsPerEm]
  return ((lineHeight - ascent - descent) / 2 + ascent) * size
}

/** Text as an outline, so that a page looks the same wherever its picture is shown. */
export const textOutline = (text: string, face: Face, size: number, x: number, baseline: number): string =>
  safely(face, () =>
    fontOf(face)
      .getPath(text, x, baseline, size, options(face))
      .toPathData(size > 60 ? 1 : 2),
  )
