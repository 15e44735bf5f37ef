import { type Block, Geometry } from 'platform/engine-module/scene-form'
import { wrapped } from '../fitText'
import { textWidth } from '../typefaces'
import type { OpenScene } from './OpenScene'
import { faceOf } from './texts'

/** The lines in which a text stands when it may be so wide. */
export const linesOf = ({ values }: Block, face: ReturnType<typeof faceOf>, width = Number.POSITIVE_INFINITY) =>
  wrapped(values['text/text'], face, values['text/fontSize'], width)

/** Places and sizes in a scene, with its texts as large as their letters make them. */
export function measured({ blocks }: OpenScene): Geometry {
  const geometry = new Geometry(blocks)
  geometry.measures.set('text', (block, { width }) => {
    const face = faceOf(block)
    const size = block.values['text/fontSize']
    const lines = linesOf(block, face, width)
    return {
      width: width ?? Math.max(...lines.map((line) => textWidth(line, face, size))),
      height: lines.length * size * block.values['text/lineHeight'],
    }
  })
  return geometry
}
