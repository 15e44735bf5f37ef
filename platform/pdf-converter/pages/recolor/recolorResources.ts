/*
 * Changes the resources of a page in place so that their colours are in inks. Shadings are read
 * through screenReader, which decides by the given mode whether they are mixed, and their
 * functions are rebuilt by recoloredFunction. Power curves and chains keep their form there; other
 * functions are read with readFunction and written anew as samples.
 */
import { PDFArray, PDFDict, type PDFObject, PDFRawStream } from 'pdf-lib'
import { type Mixed, screenReader } from '../../color/screenReader'
import { screenMark, spaceOf, spaceOfShading } from '../../color/spaces'
import { dictIn, entriesIn, entry, key, listOf, numberIn, numbersOf } from '../../file/objects'
import { readFunction } from './readFunction'
import type { Mix } from './recolorPage'

/** Puts the spaces, spot colours and gradients into inks that the steps call by name. */
export function recolorResources(resources: PDFDict, inks: Mix, mixed: Mixed): void {
  // Steps may still name this entry until they are rewritten, which recolorPage does before it
  // comes here.
  dictIn(resources, 'ColorSpace')?.delete(key(screenMark))
  // In other modes the named spaces and spot colours stay, but shadings below are still looked at.
  for (const [name, space, spaces] of mixed === 'all' ? entriesIn(resources, 'ColorSpace') : []) {
    const { kind, alternate, isIndexed } = spaceOf(space)
    if (kind === 'rgb' && !isIndexed) spaces.set(name, key('DeviceCMYK'))
    if (kind === 'spot' && alternate?.kind === 'rgb') recolorSpot(space as PDFArray, inks)
  }
  for (const [, shading] of entriesIn(resources, 'Shading')) recolorShading(shading, inks, mixed)
  for (const [, pattern] of entriesIn(resources, 'Pattern'))
    if (pattern instanceof PDFDict) recolorShading(entry(pattern, 'Shading'), inks, mixed)
}

function recolorSpot(space: PDFArray, inks: Mix): void {
  const way = recoloredFunction(space.lookup(3), inks)
  // The alternate space and its function are set together, since the outputs of one must fit the
  // other.
  if (!way) return
  space.set(2, key('DeviceCMYK'))
  space.set(3, way)
}

function recolorShading(shading: PDFObject | undefined, inks: Mix, mixed: Mixed): void {
  const dict = shading instanceof PDFRawStream ? shading.dict : shading
  if (!(dict instanceof PDFDict)) return
  const read = screenReader(spaceOfShading(dict), mixed)
  // Numbers of the shading's own space first become red, green and blue, then inks.
  const mix: Mix = (parts) => inks(read?.(parts) ?? parts)
  const way = read && recoloredFunction(entry(dict, 'Function'), mix)
  if (!way) return
  dict.set(key('ColorSpace'), key('DeviceCMYK'))
  dict.set(key('Function'), way)
  dict.delete(key(screenMark))
  const ground = numbersOf(entry(dict, 'Background'))
  if (ground.length > 0) dict.set(key('Background'), dict.context.obj(mix(ground)))
}

/** Ways from one colour to another, and chains of them. The steps between are then mixed in inks. */
function recoloredFunction(value: PDFObject | undefined, inks: Mix): PDFObject | undefined {
  const type = value instanceof PDFDict ? numberIn(value, 'FunctionType') : undefined
  // Sampled functions are streams rather than plain dictionaries, and shadings may hold an array
  // of functions, so both go this way.
  if (!(value instanceof PDFDict) || (type !== 2 && type !== 3)) return sampledInks(value, inks)
  const way = value.clone()
  // Its pairs were for the former outputs and wouldn't fit four inks.
  way.delete(key('Range'))
  if (type === 2) {
    for (const [end, usual] of [
      ['C0', 0],
      ['C1', 1],
    ] as const) {
      const color = numbersOf(entry(value, end))
      way.set(key(end), value.context.obj(inks(color.length > 1 ? color : [usual, usual, usual])))
    }
    return way
  }
  const parts = listOf(entry(value, 'Functions')).map((part) => recoloredFunction(part, inks))
  if (parts.some((part) => !part)) return undefined
  way.set(key('Functions'), value.context.obj(parts as PDFObject[]))
  return way
}

/** Steps from one end of a way to the other, as many as a press can tell apart. */
const steps = 256

/** Any other way, as the inks at each of its steps. */
function sampledInks(value: PDFObject | undefined, inks: Mix): PDFObject | undefined {
  const read = readFunction(value)
  // In a list of functions the first one's domain stands for all.
  const first = value instanceof PDFArray ? listOf(value)[0] : value
  const dict = first instanceof PDFRawStream ? first.dict : first
  if (!read || !(dict instanceof PDFDict)) return undefined
  const { context } = dict
  const [from = 0, to = 1] = numbersOf(entry(dict, 'Domain'))
  // Dividing by 255 puts the last step exactly on the end: from 0 to 1, step 51 lies at 0.2 and
  // step 255 at 1.
  const samples = Array.from({ length: steps }, (_, step) => inks(read(from + ((to - from) * step) / (steps - 1))))
  // Four inks at 256 steps make 1024 bytes; an ink of 0.502 is stored as 128.
  const bytes = Uint8Array.from(samples.flat(), (ink) => Math.round(ink * 255))
  // One pair for each ink, which also tells readers that there are four outputs.
  const Range = [0, 1, 0, 1, 0, 1, 0, 1]
  const entries = { FunctionType: 0, Domain: [from, to], Range, Size: [steps], BitsPerSample: 8 }
  // PDF streams must be objects of their own, so the shading gets a reference.
  return context.register(context.flateStream(bytes, entries))
}
