/*
 * Builds real blocks in the engine out of the plain part descriptions of a component.
 * makeComponent hands the parts to makePart in list order, and makePart lets makeText or makeShape
 * create a block, then attaches it to the page and places it. The ids that come back are grouped
 * last, when the blocks already lie on the page.
 */
import { rgbaOf } from 'basics/colors'
import { itemAt } from 'basics/lists'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { ComponentPart } from './sources/components'
import { typefaceNamed } from './typefaces'

/** Puts the parts of a component on a page, as one group. */
export function makeComponent(engine: TrelvoEngine, page: number, parts: readonly ComponentPart[]): number {
  return engine.block.group(parts.map((part) => makePart(engine, page, part)))
}

export function makePart(engine: TrelvoEngine, page: number, part: ComponentPart): number {
  const { block } = engine
  const id = part.kind === 'text' ? makeText(engine, part) : makeShape(engine, part)
  block.appendChild(page, id)
  block.setPositionX(id, part.x)
  block.setPositionY(id, part.y)
  return id
}

function makeShape({ block }: TrelvoEngine, part: Exclude<ComponentPart, { kind: 'text' }>): number {
  const id = block.create('graphic')
  const shape = block.createShape(part.kind === 'circle' ? 'ellipse' : 'rect')
  // Corner radii belong to the rect shape, so an ellipse is left alone. A rect without a radius
  // gets 0 at its four corners.
  if (part.kind === 'rect')
    for (const corner of ['TL', 'TR', 'BL', 'BR'])
      block.setFloat(shape, `shape/rect/cornerRadius${corner}`, part.radius ?? 0)
  const fill = block.createFill('color')
  block.setColor(fill, 'fill/color/value', rgbaOf(part.color))
  block.setShape(id, shape)
  block.setFill(id, fill)
  // A shape without a height is as high as it is wide.
  block.setSize(id, part.width, part.height ?? part.width)
  return id
}

function makeText({ block }: TrelvoEngine, part: Extract<ComponentPart, { kind: 'text' }>): number {
  const typeface = typefaceNamed(part.family)
  const { weight = 'normal', style = 'normal' } = part
  // With no weight or style given, this looks for normal and normal. If no file matches both, the
  // first font of the typeface stands in.
  const font =
    typeface.fonts.find((file) => file.weight === weight && file.style === style) ?? itemAt(typeface.fonts, 0)
  const id = block.create('text')
  block.replaceText(id, part.text)
  block.setFont(id, font.uri, typeface)
  block.setTextFontWeight(id, weight)
  block.setFloat(id, 'text/fontSize', part.size)
  block.setFloat(id, 'text/lineHeight', part.lineHeight ?? 1.2)
  block.setFloat(id, 'text/letterSpacing', part.letterSpacing ?? 0)
  block.setEnum(id, 'text/horizontalAlignment', part.align ?? 'Left')
  block.setEnum(id, 'text/case', part.case ?? 'Normal')
  block.setTextColor(id, rgbaOf(part.color))
  block.setWidth(id, part.width)
  // The width is fixed and the height follows the text, so a height given for a text part is not
  // read.
  block.setHeightMode(id, 'Auto')
  return id
}
