import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import type { Box } from '../../geometry'
import { boxInBlock } from '../../text/textInFrame'
import type { TextPlaces } from './textAnimations'

/** More pieces than these are too many to be told apart, or to be drawn one by one: words take the place of characters. */
const mostPieces = 120

const known = new WeakMap<object, TextPlaces>()

/** Where the characters and lines of a text stand, worked out once for as long as they stay there. */
export function textPlaces({ geometry, texts }: Engine, block: Block): TextPlaces {
  const framed = texts.inFrame(block)
  const found = known.get(framed.layout)
  if (found) return found
  const { width, height } = geometry.size(block)
  const inFrame = ({ x, y, width: wide, height: high }: Box): Box => ({
    x: x / (width || 1),
    y: y / (height || 1),
    width: wide / (width || 1),
    height: high / (height || 1),
  })
  const placed = (box: Box) => {
    const inBlock = boxInBlock(framed, box)
    return inBlock ? [inFrame(inBlock)] : []
  }
  const text = block.values['text/text']
  const characters = [...text.matchAll(/\S/gu)]
  const pieces = characters.length > mostPieces ? [...text.matchAll(/\S+/gu)] : characters
  const [look] = texts.looksIn(block, { from: 0, to: text.length })
  const places: TextPlaces = {
    characters: pieces.flatMap(({ index, 0: piece }) =>
      framed.layout.boxesOf(index, index + piece.length).flatMap(placed),
    ),
    lines: framed.lines.flatMap(placed),
    color: look?.color ?? block.values['fill/solid/color'],
  }
  known.set(framed.layout, places)
  return places
}
