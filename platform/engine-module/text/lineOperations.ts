/*
 * Answers questions about a text as it is laid out, and reads and sets the path that it follows.
 * The operations written out here turn the id into a block with `texts.need`. Those about lines
 * and ink go on to the layout from `texts.inFrame`, and map the boxes found there from the block
 * to the scene.
 */
import type { BlockId, TextOperations, XYWH } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { mapBox } from '../geometry'
import { Failure } from '../native/Failure'
import { accessors, keptValue } from '../properties'
import type { Line } from './layout/LaidParagraph'
import { inkBoxes } from './painting/inkBoxes'
import { boxInBlock } from './textInFrame'

type LineOperations = Pick<
  TextOperations,
  Extract<keyof TextOperations, `${string}VisibleLine${string}` | `${string}TextOnPath${string}` | `${string}InkBoxes`>
>

/** The text as it is laid out: its lines, the ink of its characters, and the path that it follows. */
export function lineOperations(engine: Engine): LineOperations {
  const { answers, blocks, geometry, texts } = engine
  // `index` counts from 0. A negative or fractional one, or one past the last line in the frame,
  // finds nothing and fails.
  const lineAt = (id: BlockId, index: number): Line => {
    const line = texts.inFrame(texts.need(id)).lines[index]
    if (!line) throw new Failure(`This text has no visible line ${index}.`)
    return line
  }
  return {
    ...accessors(engine, undefined, { TextOnPathOffset: 'text/pathOffset', TextOnPathFlipped: 'textOnPathFlipped' }),
    ...answers.results({
      getTextVisibleLineCount: (id) => texts.inFrame(texts.need(id)).lines.length,
      getTextVisibleLineContent: (id, index) => {
        const { from, to } = lineAt(id, index)
        // Takes away one break at the end: a line that holds nothing else gives an empty string.
        return texts
          .need(id)
          .values['text/text'].slice(from, to)
          .replace(/[\n\u2028]$/, '')
      },
      getTextVisibleLineGlobalBoundingBoxXYWH: (id, index): XYWH => {
        const block = texts.need(id)
        const framed = texts.inFrame(block)
        // A line along a path is as large as its frame.
        const own = framed.bend ? undefined : boxInBlock(framed, lineAt(id, index))
        const { x, y, width, height } = own ? mapBox(geometry.toScene(block), own) : geometry.globalBox(block)
        return [x, y, width, height]
      },
      getTextOnPath: (id) => texts.need(id).values.textOnPath,
      setTextOnPath: (id, path) => {
        const block = texts.need(id)
        const data = keptValue('textOnPath', path || null)
        // Null, which an empty path becomes, passes unchecked. The failure comes before the write,
        // so the block keeps the path it had.
        if (data && !isPath(engine, data)) throw new Failure('The path of a text must be SVG path data.')
        blocks.write(block, 'textOnPath', data)
      },
    }),
    ...answers.resultLists({
      getTextCharacterInkBoxes: (id, from, to) => {
        const block = texts.need(id)
        const map = geometry.toScene(block)
        return inkBoxes(engine, texts.inFrame(block), texts.stretch(block, from, to)).map((box) => mapBox(map, box))
      },
    }),
  }
}

function isPath({ kit }: Engine, data: string): boolean {
  // Made only to see whether the data can be read. The kit gives null if not; a path that it does
  // make stays in WebAssembly memory until it is deleted.
  const path = kit.Path.MakeFromSVGString(data)
  path?.delete()
  return path !== null
}
