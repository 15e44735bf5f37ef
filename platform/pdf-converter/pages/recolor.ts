/*
 * Turns the red, green and blue colours of a page into cyan, magenta, yellow and black by way of
 * an InkTable. recolorPage walks the page twice with visitPage: first the drawing steps are
 * rewritten, then the colour spaces, shadings and pictures that those steps call by name. Numbers
 * in steps and functions go through one shared inks function, while pixels and palettes reach the
 * table directly as bytes. Resource dictionaries are changed in place; rewritten steps and full
 * pictures are handed back for visitPage to store.
 */
import { PDFArray, PDFDict, PDFHexString, type PDFObject, PDFRawStream, PDFString } from 'pdf-lib'
import type { InkTable } from '../color/InkTable'
import { spaceOf } from '../color/spaces'
import { dictIn, entriesIn, entry, key, listOf, numberIn, numbersOf } from '../file/objects'
import { isPictureFile, joinBytes, packedPixels, plainBytes } from '../file/streams'
import { operationsOf } from './content'
import { type Visitor, visitPage } from './visitPage'

/** Puts all colours of screens on a page into inks. What can't be, stays, and the rules find it. */
export function recolorPage(page: PDFDict, table: InkTable): void {
  // The table works from 0 to 255 and PDF numbers from 0 to 1, so parts are clamped, scaled up and
  // scaled back. An ink of 128 comes out as 0.502, since four decimals are kept. Missing parts
  // count as 0.
  const inks = (rgb: readonly number[]): number[] => {
    const [r = 0, g = 0, b = 0] = rgb.map((part) => Math.min(1, Math.max(0, part)) * 255)
    const mixed = [0, 0, 0, 0]
    table.write(r, g, b, mixed, 0)
    return mixed.map((ink) => Math.round((ink / 255) * 1e4) / 1e4)
  }
  // The steps need the spaces as they were.
  visitPage(page, { content: (bytes, resources) => recoloredSteps(bytes, resources, inks) })
  visitPage(page, { resources: (resources) => recolorResources(resources, inks), picture: pictureWith(table) })
}

/**
 * Takes parts from 0 to 1 and gives four inks in the same range.
 */
type Mix = (rgb: readonly number[]) => number[]

/**
 * Collects replacements while reading, and splices them in at the end, so that positions keep
 * referring to the untouched bytes.
 */
function recoloredSteps(bytes: Uint8Array, resources: PDFDict, inks: Mix): Uint8Array | undefined {
  const changes: { start: number; end: number; text: string }[] = []
  // Mirrors the graphics state stack: q saves both flags and Q brings them back, because a
  // restored state also restores its colour space.
  const former: { fill: boolean; stroke: boolean }[] = []
  /** Whether colours that follow are red, green and blue. */
  let now = { fill: false, stroke: false }
  for (const { operator, operands, start, end } of operationsOf(bytes)) {
    // PDF writes stroke operators in capitals and fill operators in small letters, as with RG and
    // rg.
    const side = /^[A-Z]/.test(operator) ? 'stroke' : 'fill'
    const isStroke = side === 'stroke'
    const change = (text: string) => changes.push({ start, end, text })
    switch (operator) {
      case 'q':
        former.push(now)
        break
      case 'Q':
        // A Q without its q leaves the flags as they are.
        now = former.pop() ?? now
        break
      case 'rg':
      case 'RG':
        // K and k choose DeviceCMYK along with the colour, so a later sc on this side belongs to
        // that space and must not be mixed again.
        change(`${inks(operands.map(Number)).join(' ')} ${isStroke ? 'K' : 'k'}`)
        now = { ...now, [side]: false }
        break
      case 'cs':
      case 'CS': {
        // The operand carries its leading slash, which a key must not have.
        const space = spaceOf(key(operands[0]?.slice(1) ?? ''), resources)
        const isScreen = space.kind === 'rgb' && !space.isIndexed
        if (isScreen) change(`/DeviceCMYK ${operator}`)
        // Remembered for each side, because sc and scn carry bare numbers that mean nothing
        // without the space chosen before them.
        now = { ...now, [side]: isScreen }
        break
      }
      case 'g':
      case 'G':
      case 'k':
      case 'K':
        now = { ...now, [side]: false }
        break
      case 'sc':
      case 'scn':
      case 'SC':
      case 'SCN':
        // Only where the space was switched to DeviceCMYK above; there three numbers would no
        // longer fit.
        if (now[side]) change(`${inks(operands.map(Number)).join(' ')} ${operator}`)
        break
    }
  }
  // Nothing given back means that visitPage keeps the stream as it is.
  if (changes.length === 0) return undefined
  const parts: Uint8Array[] = []
  let at = 0
  // Changes lie in reading order, so one pass is enough: the bytes before each change are kept,
  // its own are swapped for the text, and the remainder follows after the loop.
  for (const { start, end, text } of changes) {
    parts.push(bytes.subarray(at, start), new TextEncoder().encode(text))
    at = end
  }
  parts.push(bytes.subarray(at))
  return joinBytes(parts)
}

function recolorResources(resources: PDFDict, inks: Mix): void {
  const spaces = dictIn(resources, 'ColorSpace')
  for (const [name, space] of entriesIn(resources, 'ColorSpace')) {
    const { kind, alternate, isIndexed } = spaceOf(space)
    if (kind === 'rgb' && !isIndexed) spaces!.set(name, key('DeviceCMYK'))
    // A spot colour keeps its own name and ink; only the fallback for devices without that ink is
    // mixed.
    if (kind === 'spot' && alternate?.kind === 'rgb') recolorSpot(space as PDFArray, inks)
  }
  for (const [, shading] of entriesIn(resources, 'Shading')) recolorShading(shading, inks)
  for (const [, pattern] of entriesIn(resources, 'Pattern'))
    if (pattern instanceof PDFDict) recolorShading(entry(pattern, 'Shading'), inks)
}

function recolorSpot(space: PDFArray, inks: Mix): void {
  // In a Separation or DeviceN array, item 2 is the alternate space and item 3 the function that
  // leads into it. Both change together or not at all, as the function must give as many numbers
  // as the space takes.
  const way = recoloredFunction(space.lookup(3), inks)
  if (!way) return
  space.set(2, key('DeviceCMYK'))
  space.set(3, way)
}

function recolorShading(shading: PDFObject | undefined, inks: Mix): void {
  const dict = shading instanceof PDFRawStream ? shading.dict : shading
  // A shading reached a second time is already in DeviceCMYK and stops here, so it isn't mixed
  // twice.
  if (!(dict instanceof PDFDict) || spaceOf(entry(dict, 'ColorSpace')).kind !== 'rgb') return
  const way = recoloredFunction(entry(dict, 'Function'), inks)
  if (!way) return
  dict.set(key('ColorSpace'), key('DeviceCMYK'))
  dict.set(key('Function'), way)
  const ground = numbersOf(entry(dict, 'Background'))
  // The background is written in the shading's own space, so it has to follow the change to four
  // inks.
  if (ground.length === 3) dict.set(key('Background'), dict.context.obj(inks(ground)))
}

/** Ways from one colour to another, and chains of them. The steps between are then mixed in inks. */
function recoloredFunction(value: PDFObject | undefined, inks: Mix): PDFDict | undefined {
  if (!(value instanceof PDFDict)) return undefined
  const way = value.clone()
  // Range holds a pair for each output, and three pairs would no longer fit four inks.
  way.delete(key('Range'))
  if (numberIn(value, 'FunctionType') === 2) {
    for (const [end, usual] of [
      ['C0', 0],
      ['C1', 1],
    ] as const) {
      const color = numbersOf(entry(value, end))
      // Ends that don't hold three numbers become black for C0 and white for C1.
      way.set(key(end), value.context.obj(inks(color.length === 3 ? color : [usual, usual, usual])))
    }
    return way
  }
  if (numberIn(value, 'FunctionType') !== 3) return undefined
  const parts = listOf(entry(value, 'Functions')).map((part) => recoloredFunction(part, inks))
  // One part that can't be mixed gives up the whole chain, since its parts must agree on the
  // number of outputs.
  if (parts.some((part) => !part)) return undefined
  way.set(key('Functions'), value.context.obj(parts as PDFDict[]))
  return way
}

const pictureWith =
  (table: InkTable): Visitor['picture'] =>
  (picture) => {
    const { dict } = picture
    const value = entry(dict, 'ColorSpace')
    const { kind, isIndexed } = spaceOf(value)
    // A list of colours that aren't drawn means those of the screen.
    if (kind !== 'rgb' || dict.has(key('Decode')) || (!isIndexed && entry(dict, 'Mask') instanceof PDFArray))
      return undefined
    if (isIndexed) {
      // An Indexed space lists its name, its base, the highest index and the palette. Only the
      // palette is mixed: two colours grow from 6 bytes to 8, while the pixels, being indices,
      // stay valid.
      const [, , highest, list] = listOf(value)
      const colors =
        list instanceof PDFRawStream
          ? plainBytes(list)
          : list instanceof PDFString || list instanceof PDFHexString
            ? list.asBytes()
            : new Uint8Array()
      const mixed = PDFHexString.of(hex(inksOfPixels(colors, table)))
      dict.set(key('ColorSpace'), dict.context.obj([key('Indexed'), key('DeviceCMYK'), highest!, mixed]))
      return undefined
    }
    // inksOfPixels takes one byte for each part, so other depths are left alone.
    if (numberIn(dict, 'BitsPerComponent') !== 8 || dict.has(key('SMaskInData'))) return undefined
    const pixels = pixelsOf(picture)
    if (!pixels) return undefined
    const entries = dict.clone()
    entries.set(key('ColorSpace'), key('DeviceCMYK'))
    return packedPixels(dict.context, inksOfPixels(pixels, table), 4, entries)
  }

const hex = (bytes: Uint8Array) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('')

/** Photos that are files of their own are left alone. */
const pixelsOf = (picture: PDFRawStream) => (isPictureFile(picture) ? undefined : plainBytes(picture))

function inksOfPixels(pixels: Uint8Array, table: InkTable): Uint8Array {
  // Bytes left over after the last full triple are dropped: 10 bytes give 3 pixels and 12 bytes of
  // ink.
  const count = Math.floor(pixels.length / 3)
  const inks = new Uint8Array(count * 4)
  for (let index = 0; index < count; index++) {
    const at = index * 3
    table.write(pixels[at]!, pixels[at + 1]!, pixels[at + 2]!, inks, index * 4)
  }
  return inks
}
