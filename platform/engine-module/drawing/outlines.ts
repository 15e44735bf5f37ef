/*
 * Builds the CanvasKit path of a block's shape in a frame that starts at 0, 0. outlineOf picks the
 * source, and shapeOutline chooses by shape type: polygons and stars take their corners from
 * onEllipse and join them in roundedPolygon, path data goes through stretchedPath, and compound
 * calls back into shapeOutline for its parts. These paths live in the library's memory: each
 * helper frees its builder on detaching and leaves one path to its caller.
 */
import { inTurn } from 'basics/lists'
import { clamp } from 'basics/numbers'
import type { CanvasKit, Path, PathBuilder } from 'canvaskit-wasm'
import type { Vec2 } from 'editor-kit/module'
import type { Block, Blocks } from '../document'
import type { Size } from '../geometry'
import { roundedPath } from './roundedPath'

/** The outline of a block's shape within its frame; a page without one is a plain rectangle. The caller deletes it. */
export function outlineOf(kit: CanvasKit, blocks: Blocks, block: Block, size: Size): Path | undefined {
  // A shape comes before the block's type, so a page that has one takes its outline.
  const shape = blocks.get(block.values.shape)
  if (shape) return shapeOutline(kit, blocks, shape, size)
  if (block.type.name === 'cutout') return stretchedPath(kit, block.values.cutoutPath, undefined, size)
  if (block.type.name === 'page' || block.type.name === 'exclusionArea') return rectangle(kit, size)
  return undefined
}

function shapeOutline(kit: CanvasKit, blocks: Blocks, shape: Block, size: Size): Path | undefined {
  const { values } = shape
  const { width, height } = size
  switch (shape.type.name) {
    case 'shape/rect':
      return rectangle(kit, size, [
        values['shape/rect/cornerRadiusTL'],
        values['shape/rect/cornerRadiusTR'],
        values['shape/rect/cornerRadiusBR'],
        values['shape/rect/cornerRadiusBL'],
      ])
    case 'shape/ellipse':
      return new kit.PathBuilder().addOval(kit.LTRBRect(0, 0, width, height)).detachAndDelete()
    case 'shape/line':
      return new kit.PathBuilder()
        .moveTo(0, height / 2)
        .lineTo(width, height / 2)
        .detachAndDelete()
    case 'shape/polygon': {
      const sides = clamp(values['shape/polygon/sides'], 3, 12)
      return roundedPolygon(kit, onEllipse(sides, size, [1]), values['shape/polygon/cornerRadius'])
    }
    case 'shape/star': {
      const points = clamp(values['shape/star/points'], 3, 12)
      const inner = clamp(values['shape/star/innerDiameter'], 0.1, 1)
      // Corners alternate between full and inner reach: 5 points make 10 corners, the even ones
      // outside.
      return roundedPolygon(kit, onEllipse(points * 2, size, [1, inner]), values['shape/star/cornerRadius'])
    }
    case 'shape/vector_path': {
      const box = { width: values['shape/vector_path/width'], height: values['shape/vector_path/height'] }
      const path = stretchedPath(kit, values['shape/vector_path/path'], box, size)
      const radius = values['shape/vector_path/cornerRadius']
      return path && radius > 0 ? roundedPath(kit, path, radius) : path
    }
    default:
      // Any other type is read as a list of subshapes, which may be compound themselves.
      return compound(kit, blocks, shape, size)
  }
}

function rectangle(kit: CanvasKit, { width, height }: Size, radii: readonly number[] = []): Path {
  const box = kit.LTRBRect(0, 0, width, height)
  const builder = new kit.PathBuilder()
  // Half the shorter side, so that two roundings fit on it: in 100 by 40 a radius of 30 becomes
  // 20.
  const largest = Math.min(width, height) / 2
  if (!radii.some((radius) => radius > 0)) return builder.addRect(box).detachAndDelete()
  // Each corner takes a radius across and one down, here the same. After the four sides of the box
  // they must follow from top left clockwise.
  const corners = radii.flatMap((radius) => [clamp(radius, 0, largest), clamp(radius, 0, largest)])
  return builder.addRRect(Float32Array.from([...box, ...corners])).detachAndDelete()
}

/** Points round the ellipse in the frame, from the top on, at the reaches given in turn. */
const onEllipse = (count: number, { width, height }: Size, reaches: readonly number[]): Vec2[] =>
  Array.from({ length: count }, (_, index) => {
    // The quarter turn back puts index 0 at the top; as y grows downwards, the points run
    // clockwise.
    const angle = (index / count) * 2 * Math.PI - Math.PI / 2
    const reach = inTurn(reaches, index) / 2
    return { x: width * (0.5 + reach * Math.cos(angle)), y: height * (0.5 + reach * Math.sin(angle)) }
  })

function roundedPolygon(kit: CanvasKit, corners: readonly Vec2[], radius: number): Path {
  const builder = new kit.PathBuilder()
  corners.forEach((corner, index) => {
    // The first corner asks for index -1 and the last for one past the end, so this relies on
    // inTurn wrapping both ways.
    const [before, after] = [inTurn(corners, index - 1), inTurn(corners, index + 1)]
    // With radius 0 the reach is 0 and the start is the corner itself.
    const start = towards(corner, before, reach(before, corner, after, radius))
    if (index === 0) builder.moveTo(start.x, start.y)
    if (radius > 0) arc(builder, start, corner, after, reach(before, corner, after, radius))
    else builder.lineTo(corner.x, corner.y)
  })
  builder.close()
  return builder.detachAndDelete()
}

/**
 * Draws the straight side up to the rounding, then a quadratic curve with the corner as its
 * control point, which comes near a circle without being one.
 */
function arc(builder: PathBuilder, start: Vec2, corner: Vec2, after: Vec2, length: number): void {
  const end = towards(corner, after, length)
  builder.lineTo(start.x, start.y)
  builder.quadTo(corner.x, corner.y, end.x, end.y)
}

/** How far from a corner its rounding begins: never past the middle of a side. */
function reach(before: Vec2, corner: Vec2, after: Vec2, radius: number): number {
  const [one, two] = [distance(corner, before), distance(corner, after)]
  // The angle between the two sides, from their dot product. Rounding errors can push the cosine
  // just past 1, where acos gives NaN, hence the clamp; a side of no length divides by 1 instead
  // of 0.
  const angle = Math.acos(
    clamp(
      ((before.x - corner.x) * (after.x - corner.x) + (before.y - corner.y) * (after.y - corner.y)) / (one * two || 1),
      -1,
      1,
    ),
  )
  // Where a circle of this radius touches both sides: 10 from a square corner for radius 10, about
  // 17.3 from one of 60 degrees. Half of each side is the limit, so neighbouring roundings can
  // meet but not overlap.
  return Math.min(radius / Math.max(Math.tan(angle / 2), 1e-3), one / 2, two / 2)
}

const distance = (a: Vec2, b: Vec2) => Math.hypot(a.x - b.x, a.y - b.y)

function towards(from: Vec2, to: Vec2, length: number): Vec2 {
  // Two points in the same place give the first one back instead of dividing by zero.
  const part = length / (distance(from, to) || 1)
  return { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part }
}

/** A path from outside, its own box stretched to the frame; without one, the bounds of the path. */
function stretchedPath(kit: CanvasKit, data: string, box: Size | undefined, size: Size): Path | undefined {
  const path = data ? kit.Path.MakeFromSVGString(data) : null
  // Empty data and data that the library can't parse both end here.
  if (!path) return undefined
  const [left = 0, top = 0, right = 0, bottom = 0] = box ? [0, 0, box.width, box.height] : path.computeTightBounds()
  // A path without width, such as an upright line, has no extent to stretch and divides by 1.
  const scaleX = size.width / (right - left || 1)
  const scaleY = size.height / (bottom - top || 1)
  const builder = new kit.PathBuilder(path)
  // Scales and moves the box's corner to 0, 0 in one step: bounds from 10 to 30 in a width of 100
  // give scale 5 and shift -50, so 10 lands on 0 and 30 on 100.
  builder.transform([scaleX, 0, -left * scaleX, 0, scaleY, -top * scaleY, 0, 0, 1])
  path.delete()
  return builder.detachAndDelete()
}

function compound(kit: CanvasKit, blocks: Blocks, shape: Block, size: Size): Path | undefined {
  const builder = new kit.PathBuilder()
  for (const id of shape.values.subshapes) {
    const part = blocks.get(id)
    // Every part gets the whole frame as its size, not a share of it.
    const path = part && shapeOutline(kit, blocks, part, size)
    if (!path) continue
    builder.addPath(path)
    path.delete()
  }
  // Without any usable part this is an empty path, not undefined.
  return builder.detachAndDelete()
}
