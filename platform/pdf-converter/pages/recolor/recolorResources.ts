import { type PDFArray, PDFDict, type PDFObject, PDFRawStream } from 'pdf-lib'
import { type Mixed, screenReader } from '../../color/screenReader'
import { screenMark, spaceOf, spaceOfShading } from '../../color/spaces'
import { dictIn, entriesIn, entry, key, listOf, numberIn, numbersOf } from '../../file/objects'
import type { Mix } from './recolorPage'

/** Puts the spaces, spot colours and gradients into inks that the steps call by name. */
export function recolorResources(resources: PDFDict, inks: Mix, mixed: Mixed): void {
  const spaces = dictIn(resources, 'ColorSpace')
  spaces?.delete(key(screenMark))
  for (const [name, space] of mixed === 'all' ? entriesIn(resources, 'ColorSpace') : []) {
    const { kind, alternate, isIndexed } = spaceOf(space)
    if (kind === 'rgb' && !isIndexed) spaces!.set(name, key('DeviceCMYK'))
    if (kind === 'spot' && alternate?.kind === 'rgb') recolorSpot(space as PDFArray, inks)
  }
  for (const [, shading] of entriesIn(resources, 'Shading')) recolorShading(shading, inks, mixed)
  for (const [, pattern] of entriesIn(resources, 'Pattern'))
    if (pattern instanceof PDFDict) recolorShading(entry(pattern, 'Shading'), inks, mixed)
}

function recolorSpot(space: PDFArray, inks: Mix): void {
  const way = recoloredFunction(space.lookup(3), inks)
  if (!way) return
  space.set(2, key('DeviceCMYK'))
  space.set(3, way)
}

function recolorShading(shading: PDFObject | undefined, inks: Mix, mixed: Mixed): void {
  const dict = shading instanceof PDFRawStream ? shading.dict : shading
  if (!(dict instanceof PDFDict)) return
  const read = screenReader(spaceOfShading(dict), mixed)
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
function recoloredFunction(value: PDFObject | undefined, inks: Mix): PDFDict | undefined {
  if (!(value instanceof PDFDict)) return undefined
  const way = value.clone()
  way.delete(key('Range'))
  if (numberIn(value, 'FunctionType') === 2) {
    for (const [end, usual] of [
      ['C0', 0],
      ['C1', 1],
    ] as const) {
      const color = numbersOf(entry(value, end))
      way.set(key(end), value.context.obj(inks(color.length > 1 ? color : [usual, usual, usual])))
    }
    return way
  }
  if (numberIn(value, 'FunctionType') !== 3) return undefined
  const parts = listOf(entry(value, 'Functions')).map((part) => recoloredFunction(part, inks))
  if (parts.some((part) => !part)) return undefined
  way.set(key('Functions'), value.context.obj(parts as PDFDict[]))
  return way
}
