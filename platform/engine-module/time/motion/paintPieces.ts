/*
 * Draws a block once for each of its pieces, every time with other clips, another matrix and,
 * where needed, a layer of its own. The order of the canvas calls decides what moves with a piece
 * and what stays: whatever is set before the piece's matrix stays in place, whatever comes after
 * it moves along. Each `save` or `saveLayer` has its `restore` within the same round, so no piece
 * affects the next. Polygons come in parts of the frame and are brought into the parent's space by
 * `pathOf`.
 */
import { clamp } from 'basics/numbers'
import type { Paint, Path } from 'canvaskit-wasm'
import { type Block, pageAround } from '../../document'
import { type Painting, paintColor } from '../../drawing'
import type { Engine } from '../../Engine'
import {
  about,
  type Box,
  flat,
  identity,
  invert,
  type Matrix,
  mapBox,
  mapPoint,
  multiply,
  rotation,
  type Size,
  scaling,
  translation,
} from '../../geometry'
import type { Piece, Polygon } from './Piece'

/** Draws a block piece by piece. `draw` draws all of it as it stands in its parent. */
export function paintPieces(
  engine: Engine,
  painting: Painting,
  block: Block,
  pieces: readonly Piece[],
  draw: () => void,
): void {
  const { canvas, kit } = painting
  const size = engine.geometry.size(block)
  const toParent = engine.geometry.toParent(block)
  // No polygons at all means no clip, but an empty list makes an empty path, which hides
  // everything. A typewriter that hasn't begun relies on that.
  const clip = (polygons: readonly Polygon[] | undefined) => {
    if (polygons) canvas.clipPath(pathOf(painting, polygons, size, toParent), kit.ClipOp.Intersect, true)
  }
  for (const piece of pieces) {
    const layer = layerOf(painting, piece, size)
    canvas.save()
    clip(piece.window)
    // The layer opens inside the window's clip, so that a blur is cut off at the window too.
    if (layer) canvas.saveLayer(layer)
    canvas.save()
    canvas.concat(flat(mapOf(engine, block, piece, size, toParent)))
    clip(piece.part)
    draw()
    // Still under the piece's matrix and clip, so the veil covers just what belongs to the piece.
    if (piece.veil) veil(engine, painting, piece.veil)
    canvas.restore()
    // The piece's matrix is gone by now, so the edge runs over the frame at rest. The layer is
    // still open, or the edge would erase what lies beneath the block.
    if (piece.softEdge !== undefined) fadeEdge(painting, piece.softEdge, size, toParent)
    if (layer) canvas.restore()
    // After the layer, so that opacity, blur and soft edge leave the ink alone. The window still
    // cuts it.
    if (piece.ink) {
      const paint = painting.own(new kit.Paint())
      paint.setAntiAlias(true)
      paint.setColor(paintColor(kit, engine.blocks, piece.ink.color))
      canvas.drawPath(pathOf(painting, [piece.ink.area], size, toParent), paint)
    }
    canvas.restore()
  }
}

function pathOf({ kit, own }: Painting, polygons: readonly Polygon[], { width, height }: Size, map: Matrix): Path {
  const builder = new kit.PathBuilder()
  for (const polygon of polygons)
    builder.addPolygon(
      polygon.map((value, index) => value * (index % 2 === 0 ? width : height)),
      true,
    )
  builder.transform(flat(map))
  return own(builder.detachAndDelete())
}

/**
 * Whole blocks move along the page, also when they stand askew. Parts, and what is seen within the frame only, stay in line with
 * the block. All are scaled and turned about a point of their own.
 */
function mapOf(engine: Engine, block: Block, piece: Piece, size: Size, toParent: Matrix): Matrix {
  const { x = 0, y = 0, scaleX = 1, scaleY = 1, turn = 0, pivot = { x: 0.5, y: 0.5 }, leave } = piece
  const own = about(
    { x: pivot.x * size.width, y: pivot.y * size.height },
    multiply(rotation(turn * 2 * Math.PI), scaling(scaleX, scaleY)),
  )
  // `draw` includes the block's place in its parent. Read from the right, the product takes that
  // place away, scales and turns the piece within the block, puts it back and then moves it.
  const back = invert(toParent) ?? identity
  const far = leave ? wayOut(engine, block, leave) : { x: 0, y: 0 }
  const way = { x: x * size.width, y: y * size.height }
  const near = piece.part || piece.window ? mapPoint(rotation(block.values.rotation), way) : way
  const moved = translation(near.x + far.x, near.y + far.y)
  return multiply(moved, multiply(toParent, multiply(own, back)))
}

/** How far a block has to go until its page doesn't show it any more, or a part of that. */
function wayOut({ blocks, geometry }: Engine, block: Block, { x, y }: { readonly x: number; readonly y: number }) {
  const page = pageAround(blocks, block)
  const box = geometry.boxInParent(block)
  // Leads from the scene into the parent's space, where the block's box is measured as well.
  // Without a page, or when the matrix can't be inverted, the box itself stands in, and the way is
  // the block's own size.
  const back = page && invert(multiply(geometry.toScene(block), invert(geometry.toParent(block)) ?? identity))
  const around: Box = back
    ? mapBox(multiply(back, geometry.toScene(page)), { x: 0, y: 0, ...geometry.size(page) })
    : box
  // A negative part goes left or up. With a box from 100 to 150 on a page from 0 to 400, -1 gives
  // -150 and 0.5 gives 150, half of 300. A block already past the edge stays put.
  const distance = (part: number, before: number, behind: number) => part * Math.max(0, part < 0 ? before : behind)
  return {
    x: distance(x, box.x + box.width - around.x, around.x + around.width - box.x),
    y: distance(y, box.y + box.height - around.y, around.y + around.height - box.y),
  }
}

/** What is seen through, blurred or out of shape is drawn as a whole first. */
function layerOf(painting: Painting, piece: Piece, size: Size): Paint | undefined {
  const { opacity = 1, blur = 0, warp = 0, veil, softEdge } = piece
  if (opacity >= 1 && blur <= 0 && warp <= 0 && !veil && softEdge === undefined) return undefined
  const { kit, own } = painting
  const paint = own(new kit.Paint())
  paint.setAlphaf(clamp(opacity, 0, 1))
  // Blur and warp are measured by the longer side, so they are equally strong in both directions:
  // 0.08 on 200 by 100 is 16.
  const extent = Math.max(size.width, size.height)
  if (blur > 0)
    paint.setImageFilter(own(kit.ImageFilter.MakeBlur(blur * extent, blur * extent, kit.TileMode.Decal, null)))
  if (warp > 0) {
    const { Red, Green } = kit.ColorChannel
    // The frequency follows the size of the block, so the waves grow with it. The seed is fixed,
    // as a new pattern in every frame would flicker.
    const waves = own(kit.Shader.MakeFractalNoise(2 / extent, 2 / extent, 2, 7, 0, 0))
    const field = own(kit.ImageFilter.MakeShader(waves))
    const warped = own(kit.ImageFilter.MakeDisplacementMap(Red, Green, warp * extent * 0.8, field, null))
    // The waves have but 256 heights. Their steps would be seen as frayed edges.
    const soft = (warp * extent) / 400
    paint.setImageFilter(own(kit.ImageFilter.MakeBlur(soft, soft, kit.TileMode.Decal, warped)))
  }
  return paint
}

function veil({ blocks }: Engine, { canvas, kit }: Painting, { color, opacity }: NonNullable<Piece['veil']>): void {
  const shown = paintColor(kit, blocks, color)
  // `SrcATop` colours only what the layer already holds. That is why `layerOf` makes a layer for
  // every veil; without one, the page behind would be tinted too.
  canvas.drawColor(kit.multiplyByAlpha(shown, opacity), kit.BlendMode.SrcATop)
}

function fadeEdge({ canvas, kit, own }: Painting, part: number, { width }: Size, toParent: Matrix): void {
  // The gradient is one width long and ends here. At 0 it lies left of the frame and nothing
  // shows, at 0.5 it spans the frame, and at 1 it begins at the right edge and all is seen.
  const end = 2 * part * width
  const colors = [kit.Color4f(0, 0, 0, 1), kit.Color4f(0, 0, 0, 0)]
  const gradient = kit.Shader.MakeLinearGradient(
    [end - width, 0],
    [end, 0],
    colors,
    null,
    kit.TileMode.Clamp,
    flat(toParent),
  )
  const paint = own(new kit.Paint())
  paint.setShader(own(gradient))
  paint.setBlendMode(kit.BlendMode.DstIn)
  // Only the alpha of the gradient counts for `DstIn`. Painting the whole layer also removes what
  // lies to the right of the edge.
  canvas.drawPaint(paint)
}
