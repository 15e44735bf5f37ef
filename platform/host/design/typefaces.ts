import { existsSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import { itemAt } from 'basics/lists'
import { capitalized } from 'basics/words'
import type opentype from 'opentype.js'
import type { Font, Glyph } from 'opentype.js'
import { installedFont, shippedTypefaces } from 'platform/content'
import { letterHeight } from 'platform/engine-module/text/fonts'
import type { TextCase } from 'renderer/bridge'
import { nearestWeight } from 'renderer/style/document'
import { derived } from '../snapshot/derived'
import { inTime } from '../styles/fonts/fontFacts'
import type { TypefaceFile } from './plan/DesignPlan'

export interface Face {
  readonly family: string
  readonly weight: number
  readonly italic?: boolean
  /** Letter spacing in em. */
  readonly tracking?: number
  /** How its letters are written, whatever was typed. */
  readonly case?: TextCase
  /** Of a family that people have brought. Those of two brands may share a name, and not their files. */
  readonly files?: readonly TypefaceFile[]
}

const load = createRequire(import.meta.url)

/** A variable font is packed, and has to be brought like those of others. */
const shipped = shippedTypefaces.filter(({ name }) => name !== 'Inter')

/** Where the fonts lie that people have brought, by the names of their files, which say what is in them. */
const brought = new Map<string, string>()

/** Lets texts be set in a font that doesn't come with the studio. */
export const learnFont = (file: string, path: string): void => void brought.set(file, path)

export const isBrought = (file: string): boolean => brought.has(file)

export const isShipped = (family: string): boolean => shipped.some(({ name }) => name === family)

/** What is set in place of a typeface that nobody has a file of. */
export const standIn = 'DM Sans'

/** One font file of a family, as the editor offers it. */
export interface FamilyFile extends Omit<TypefaceFile, 'file'> {
  readonly path: string
}

/** What texts are set in, with the weights among which the person chooses. */
export function typefaceOf({ family, files = [] }: Pick<Face, 'family' | 'files'>): {
  readonly name: string
  readonly files: readonly FamilyFile[]
} {
  const own = files.flatMap(({ file, ...facts }) => {
    const path = brought.get(file)
    return path ? { ...facts, path } : []
  })
  if (own.length > 0) return { name: family, files: own }
  const name = isShipped(family) ? family : standIn
  return { name, files: shippedFiles(name) }
}

function shippedFiles(family: string): readonly FamilyFile[] {
  const typeface = itemAt(
    shipped.filter(({ name }) => name === family),
    0,
  )
  const all = (['normal', 'italic'] as const).flatMap((style) =>
    ([400, 500, 600, 700, 800] as const).map((weight) => ({ weight, style })),
  )
  const folder = dirname(load.resolve(`${typeface.package}/package.json`))
  return all
    .map((file) => ({ ...file, path: join(folder, '../..', installedFont(typeface, file)) }))
    .filter(({ path }) => existsSync(path))
}

/** The one of a family's files that shows a weight, or the nearest that it has. */
export function nearestFile<File extends Pick<TypefaceFile, 'weight' | 'style'>>(
  files: readonly File[],
  { weight, italic = false }: Pick<Face, 'weight' | 'italic'>,
): File {
  const slanted = files.filter(({ style }) => (style === 'italic') === italic)
  const own = slanted.length > 0 ? slanted : files
  const nearest = nearestWeight(
    weight,
    own.map((file) => file.weight),
  )
  return itemAt(
    own.filter((file) => file.weight === nearest),
    0,
  )
}

export const fontFile = (face: Face): string => nearestFile(typefaceOf(face).files, face).path

/** Tells typefaces apart that have the same name. */
export const typefaceKey = ({ family, files }: Pick<Face, 'family' | 'files'>): string =>
  files ? `${family} ${namesOf(files)}` : family

const namesOf = derived((files: readonly TypefaceFile[]) => files.map(({ file, weight }) => `${file} ${weight}`).join())

/** Tells apart what letters are drawn with. */
export const fontKey = (face: Face) => `${typefaceKey(face)} ${face.weight} ${face.italic ?? false}`

const fonts = new Map<string, Font>()

function fontOf(face: Face): Font {
  const key = fontKey(face)
  const known = fonts.get(key)
  if (known) return known
  const font = readFont(face)
  fonts.set(key, font)
  return font
}

function readFont(face: Face): Font {
  // Read with the first text that is measured: the host starts without it.
  const { parse } = load('opentype.js') as typeof opentype
  const { path, weight } = nearestFile(typefaceOf(face).files, face)
  try {
    const { buffer, byteOffset, byteLength } = readFileSync(path)
    const font = safely(face, () => parse(buffer.slice(byteOffset, byteOffset + byteLength) as ArrayBuffer))
    font.variation?.set({ wght: weight })
    return font
  } catch (error) {
    // The file went with the design that had it, or a reader can't finish it.
    if (face.files) return fontOf({ ...face, family: standIn, files: undefined })
    throw error
  }
}

/** Files of others are read against the clock. */
const safely = <Result>({ files }: Face, read: () => Result): Result => (files ? inTime(read) : read())

const options = ({ tracking = 0 }: Face) => ({ kerning: true, letterSpacing: tracking })

const inCase: Readonly<Record<TextCase, (text: string) => string>> = {
  uppercase: (text) => text.toUpperCase(),
  lowercase: (text) => text.toLowerCase(),
  capitalize: (text) => text.replace(/\p{L}[\p{L}'’]*/gu, capitalized),
  none: (text) => text,
}

/** Letters of a variable font are as wide as its weight makes them once they were drawn in it. */
const drawn = new WeakSet<Glyph>()

function drawLetters(font: Font, text: string): void {
  for (const glyph of font.variation ? font.stringToGlyphs(text) : []) {
    if (!drawn.has(glyph)) font.variation?.getTransform(glyph)
    drawn.add(glyph)
  }
}

/** Widths grow with the size, so each text is measured once for all sizes. */
const unitWidths = new Map<string, number>()
const measuredSize = 1000
const mostWidths = 20_000

export function textWidth(text: string, face: Face, size: number): number {
  const key = `${fontKey(face)} ${face.tracking ?? 0} ${face.case ?? ''} ${text}`
  let width = unitWidths.get(key)
  if (width === undefined) {
    if (unitWidths.size > mostWidths) unitWidths.clear()
    const written = inCase[face.case ?? 'none'](text)
    width = safely(face, () => {
      const font = fontOf(face)
      drawLetters(font, written)
      return font.getAdvanceWidth(written, measuredSize, options(face))
    })
    unitWidths.set(key, width)
  }
  return (width / measuredSize) * size
}

/** The height of a capital letter: what the eye takes for the top of a line. */
export const capHeight = (face: Face, size: number): number => capHeightOf(fontOf(face)) * size

/** Of the size. */
const capHeightOf = derived((font: Font): number => inTime(() => letterHeight(font, 'H')) / font.unitsPerEm)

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
      .getPath(inCase[face.case ?? 'none'](text), x, baseline, size, options(face))
      .toPathData(size > 60 ? 1 : 2),
  )
