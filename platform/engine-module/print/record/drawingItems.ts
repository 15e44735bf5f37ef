import type { Image, Path } from 'canvaskit-wasm'
import type { Letters } from '../../drawing'
import { identity, type Matrix, multiply } from '../../geometry'
import type { Arranging } from './Arranging'
import { clipped, drawn, type Item, type Look, type Photo, plain, type Shape, type Stroke } from './items'
import type { NotedPaint } from './PaintBook'
import type { Drawing } from './steps'

/** What a drawing shows, as others can be told; nothing where they can't. */
export function drawingItems(arranging: Arranging, drawing: Drawing): readonly Item[] | undefined {
  const { clips, map, method, paint, parameters, told } = drawing
  if (paint?.isStrange) return undefined
  const [thing, left, top] = parameters
  if (method === 'drawImageOptions') {
    const place = multiply(map, { ...identity, e: Number(left), f: Number(top) })
    return [
      {
        ...plain,
        type: 'photo',
        image: thing as Image,
        map: place,
        clips,
        hasInks: told?.type !== 'picture' || told.hasInks,
        opacity: paint?.color[3] ?? 1,
      },
    ]
  }
  if (!paint) return undefined
  if (method === 'drawTextBlob' && told?.type === 'letters')
    return writingItems(arranging, drawing, told.letters, paint)
  const path = pathOf(arranging, drawing)
  if (!path) return undefined
  return isUntold(paint) ? [filled(drawing, path, paint)] : shapeItems({ path, map, clips }, paint)
}

/** What it fills with has to be drawn, but the outline stays as sharp as all others. */
function filled(drawing: Drawing, path: Path, { paint }: NotedPaint): Item {
  const { map } = drawing
  const pixel = 1 / Math.hypot(map.a, map.b)
  const [left = 0, top = 0, right = 0, bottom = 0] = path.getBounds()
  const box = Float32Array.of(left - pixel, top - pixel, right + pixel, bottom + pixel)
  return clipped(drawn({ ...drawing, method: 'drawRect', parameters: [box, paint] }), { path, map, isAround: false })
}

/** Nobody has told what it fills with. */
const isUntold = ({ hasShader, isStroke, shader }: NotedPaint): boolean => hasShader && !shader && !isStroke

/** The outline of what is drawn, but for letters. */
function pathOf({ kit, own }: Arranging, { method, parameters }: Drawing): Path | undefined {
  const [thing] = parameters
  const build = () => new kit.PathBuilder()
  switch (method) {
    case 'drawPath':
      return thing as Path
    case 'drawRect':
      return own(
        build()
          .addRect(thing as Float32Array)
          .detachAndDelete(),
      )
    case 'drawRRect':
      return own(
        build()
          .addRRect(thing as Float32Array)
          .detachAndDelete(),
      )
    default:
      return undefined
  }
}

type Outline = Pick<Shape, 'path' | 'map' | 'clips'>

function shapeItems({ clips, map, path }: Outline, paint: NotedPaint): readonly Item[] | undefined {
  const stroke = paint.isStroke ? strokeOf(paint) : undefined
  const opacity = paint.shader ? (paint.color[3] ?? 1) : 1
  if (paint.shader?.type === 'picture') {
    if (stroke) return undefined
    const { file, image, hasInks, map: place } = paint.shader
    const photo: Photo = { ...plain, type: 'photo', image, map: multiply(map, place), clips, opacity, file, hasInks }
    return [clipped(photo, { path, map, isAround: false })]
  }
  const look = lookOf(paint, map)
  return look && [{ ...plain, type: 'shape', path, map, clips, opacity, look, ...(stroke && { stroke }) }]
}

function lookOf({ color, hasShader, shader }: NotedPaint, map: Matrix): Look | undefined {
  if (!shader) return hasShader ? undefined : { type: 'color', color }
  if (shader.type === 'color') return shader
  return shader.type === 'gradient' ? { type: 'gradient', gradient: shader, map } : undefined
}

const strokeOf = ({ dashes, paint }: NotedPaint): Stroke => ({
  width: paint.getStrokeWidth(),
  cap: paint.getStrokeCap().value,
  join: paint.getStrokeJoin().value,
  miter: paint.getStrokeMiter(),
  dashes: dashes?.lengths ?? [],
  offset: dashes?.offset ?? 0,
})

function writingItems(
  arranging: Arranging,
  { clips, map }: Drawing,
  letters: Letters,
  paint: NotedPaint,
): readonly Item[] | undefined {
  const layers = arranging.fonts.layersOf(letters)
  if (layers)
    return layers.flatMap(
      ({ path, color }) => shapeItems({ path, map, clips }, color ? { ...paint, color } : paint) ?? [],
    )
  const look = paint.isStroke || !arranging.fonts.mayBePrinted(letters) ? undefined : lookOf(paint, map)
  if (look)
    return [{ ...plain, type: 'writing', letters, map, clips, look, opacity: paint.shader ? paint.color[3]! : 1 }]
  const path = arranging.fonts.outlinesOf(letters)
  return path && shapeItems({ path, map, clips }, paint)
}
