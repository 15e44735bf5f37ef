/*
 * Fills an engine with a new scene: one page of 800 by 600 with four coloured shapes, brought into
 * view. The history is replaced once the shapes stand, so it must stay after the loop.
 */
import type { TrelvoEngine } from 'editor-kit'

/**
 * In page units. The hand-driven tests rely on the order and the places: their marquee reaches
 * from the first shape to the second and fourth and must miss the third.
 */
const shapes = [
  { type: 'rect', x: 80, y: 90, width: 220, height: 160, color: { r: 0.93, g: 0.35, b: 0.24, a: 1 } },
  { type: 'ellipse', x: 340, y: 120, width: 180, height: 180, color: { r: 0.98, g: 0.74, b: 0.18, a: 1 } },
  { type: 'star', x: 560, y: 240, width: 170, height: 170, color: { r: 0.18, g: 0.42, b: 0.87, a: 1 } },
  { type: 'polygon', x: 160, y: 330, width: 190, height: 170, color: { r: 0.16, g: 0.62, b: 0.47, a: 1 } },
] as const

/** A page with a few shapes to select, move and turn. */
export async function openSampleScene({ block, editor, scene }: TrelvoEngine): Promise<void> {
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setWidth(page, 800)
  block.setHeight(page, 600)
  for (const { type, x, y, width, height, color } of shapes) {
    const graphic = block.create('graphic')
    const fill = block.createFill('color')
    block.setShape(graphic, block.createShape(type))
    block.setColor(fill, 'fill/color/value', color)
    block.setFill(graphic, fill)
    block.setPositionX(graphic, x)
    block.setPositionY(graphic, y)
    block.setWidth(graphic, width)
    block.setHeight(graphic, height)
    block.appendChild(page, graphic)
  }
  // Undoing leads back to these shapes, and not to an empty scene.
  const former = editor.getActiveHistory()
  // The new history becomes active before the former is destroyed, so the engine is not left
  // without one.
  editor.setActiveHistory(editor.createHistory())
  editor.destroyHistory(former)
  await scene.zoomToBlock(page, { padding: 60 })
}
