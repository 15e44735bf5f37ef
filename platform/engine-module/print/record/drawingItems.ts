import type { Image, Path, TextBlob } from 'canvaskit-wasm'
import { alphaOf, type Letters, type ToldPicture } from '../../drawing'
import { boundsOf } from '../../drawing/pathSpace'
import { identity, type Matrix, mapBox, multiply } from '../../geometry'
import type { Arranging, ColoredOutline } from './Arranging'
import { clipped, drawn, type Item, type Look, type Photo, plain, type Shape, type Stroke } from './items'
import type { NotedPaint } from './PaintBook'
import type { Drawing } from './steps'
import { tracedLetters } from './tracedLetters'

/** What a drawing shows, as others can be told; nothing where they can't. */
export function drawingItems(arranging: Arranging, drawing: Drawing): readonly Item[] | undefined {
  const { clips, map, method, paint, parameters, told } = drawing
  if (paint?.isStrange) return undefined
  const [thing, left, top] = parameters
  if (method === 'drawImageOptions') {
    const place = multiply(map, { ...identity, e: Number(left), f: Number(top) })
    const hasInks = told?.type !== 'picture' || told.hasInks
    if (isCoarse(place) || (hasInks && arranging.keepsInks)) return [drawn(drawing, hasInks)]
    const opacity = paint?.color[3] ?? 1
    return [{ ...plain, type: 'photo', image: thing as Image, map: place, clips, opacity }]
  }
  if (!paint) return undefined
  if (method === 'drawTextBlob' && told?.type === 'letters')
    return writingItems(arranging, drawing, told.letters, paint)
  const path = pathOf(arranging, drawing)
  if (!path) return undefined
  return outlineItems(arranging, drawing, path, paint)
}

/** An outline that is filled, or a line along it. */
const outlineItems = (
  arranging: Arranging,
  drawing: Drawing,
  path: Path,
  paint: NotedPaint,
): readonly Item[] | undefined =>
  isDrawnInside(arranging, drawing.map, path, paint)
    ? [filled(arranging, drawing, path, paint)]
    : shapeItems({ path, map: drawing.map, clips: drawing.clips }, paint)

/** Soft things have few pixels, which some programs show as squares. Drawn in those of the page they are smooth everywhere. */
const isCoarse = ({ a, b, c, d }: Matrix): boolean => Math.max(Math.hypot(a, b), Math.hypot(c, d)) > 1.05

/** What it fills with has to be drawn, but the outline stays as sharp as all others. */
function filled({ kit, own }: Arranging, drawing: Drawing, path: Path, { paint, shader }: NotedPaint): Item {
  const { map } = drawing
  // How it is mixed with the rest is the item's business.
  const alone = own(paint.copy())
  alone.setBlendMode(kit.BlendMode.SrcOver)
  const pixel = 1 / Math.hypot(map.a, map.b)
  const [left = 0, top = 0, right = 0, bottom = 0] = path.getBounds()
  const box = Float32Array.of(left - pixel, top - pixel, right + pixel, bottom + pixel)
  const hasInks = shader?.type !== 'picture' || shader.hasInks
  const inside = drawn({ ...drawing, method: 'drawRect', parameters: [box, alone] }, hasInks)
  return clipped(inside, { path, map, isAround: false })
}

/** Nobody has told what it fills with, or only pixels would do. */
function isDrawnInside(
  { keepsInks }: Arranging,
  map: Matrix,
  path: Path,
  { hasShader, isStroke, shader }: NotedPaint,
): boolean {
  if (!hasShader || isStroke) return false
  if (shader?.type !== 'picture') return !shader
  const isSoft = !shader.file && isCoarse(multiply(map, shader.map))
  return isSoft || (shader.hasInks && keepsInks) || goesBeyond(path, shader)
}

/** Pictures go on beyond their edges, such as in letters that are larger than their frame. */
function goesBeyond(path: Path, { image, map }: ToldPicture): boolean {
  const frame = mapBox(map, { x: 0, y: 0, width: image.width(), height: image.height() })
  const { height, width, x, y } = boundsOf(path)
  const slack = Math.hypot(map.a, map.b)
  return (
    x < frame.x - slack ||
    y < frame.y - slack ||
    x + width > frame.x + frame.width + slack ||
    y + height > frame.y + frame.height + slack
  )
}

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
    const { file, image, map: place } = paint.shader
    const photo: Photo = { ...plain, type: 'photo', image, map: multiply(map, place), clips, opacity, file }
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
  drawing: Drawing,
  letters: Letters,
  paint: NotedPaint,
): readonly Item[] | undefined {
  const { clips, map, parameters } = drawing
  const layers = arranging.fonts.layersOf(letters)
  if (layers) return colored({ map, clips }, layers, paint)
  const look = paint.isStroke || !arranging.fonts.mayBePrinted(letters) ? undefined : lookOf(paint, map)
  if (look)
    return [{ ...plain, type: 'writing', letters, map, clips, look, opacity: paint.shader ? alphaOf(paint.color) : 1 }]
  const path = arranging.fonts.outlinesOf(letters) ?? tracedLetters(arranging, parameters[0] as TextBlob, letters.size)
  return path && outlineItems(arranging, drawing, path, paint)
}

/** Emoji have their own colours and no line around them, and are as clear as the text is, as a whole. */
function colored(
  { clips, map }: Omit<Outline, 'path'>,
  layers: readonly ColoredOutline[],
  { color: [r = 0, g = 0, b = 0, opacity = 1] }: NotedPaint,
): readonly Item[] {
  const items = layers.map(({ color = Float32Array.of(r, g, b, 1), path }): Shape => {
    return { ...plain, type: 'shape', path, map, clips, look: { type: 'color', color } }
  })
  return opacity === 1 ? items : [{ ...plain, type: 'group', items, opacity }]
}
