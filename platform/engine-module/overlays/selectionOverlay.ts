/*
 * Draws the outlines of hovered, selected and drop target blocks, then the handles, then the
 * guides and the marquee, so that what a gesture shows lies on top. The gesture's state is only
 * read here, from the feedback of the hands. Frames are in scene coordinates and are mapped to the
 * canvas for drawing, while line widths and knob sizes are handed to the pen as fixed numbers that
 * do not grow with the zoom.
 */
import { clamp } from 'basics/numbers'
import { selectedBlocks } from '../blocks'
import type { Block } from '../document'
import { paintColor } from '../drawing'
import type { Engine } from '../Engine'
import { type Matrix, mapBox, mapPoint } from '../geometry'
import { cornersIn, frameOf, type Handle, handlesOf, type SelectionFrame } from '../input'
import { faint, type Ink, type Pen } from './Pen'

/**
 * Fixed, while the other strokes here take their colour from the highlightColor setting.
 */
const guideColor: Ink = [0.96, 0.15, 0.45, 1]

const rotateIcon = 'M4 -3.5 A5.2 5.2 0 1 0 5.2 1 M4.6 -6.4 L4.4 -3.2 L1.2 -3.4'
const moveIcon =
  'M0 -6 V6 M-6 0 H6 M-1.8 -4.2 L0 -6 L1.8 -4.2 M-1.8 4.2 L0 6 L1.8 4.2 M-4.2 -1.8 L-6 0 L-4.2 1.8 M4.2 -1.8 L6 0 L4.2 1.8'

/** Outlines of what is selected and under the pointer, the handles, and what a gesture shows. */
export function drawSelection(engine: Engine, pen: Pen): void {
  const { blocks, hands, kit, modes, sceneToCanvas, settings, standIns } = engine
  const { feedback } = hands
  const color = paintColor(kit, blocks, settings.get('highlightColor'))
  const selected = selectedBlocks(blocks)
  const outline = (framed: readonly Block[], pixels: number) => {
    // Feedback can still name a block that has left the document, so its presence is checked
    // before a frame is asked for.
    const shown = framed.filter((block) => block.values.highlightingEnabled && blocks.has(block))
    const frames = shown.flatMap((block) => frameOf(engine, [standIns.framed(block)]) ?? [])
    const shapes = frames.map((frame) => cornersIn(frame, sceneToCanvas))
    if (shapes.length > 0) pen.outlines(shapes, color, pixels)
  }

  const { hovered, dropTarget } = feedback
  // A hovered block that is also selected gets its outline below, and would otherwise have two of
  // different width.
  if (hovered && !selected.includes(hovered)) outline([hovered], 2)
  // A path that is edited has its own line and nodes.
  if (modes.canvas !== 'Vector') outline(selected, selected.length > 1 ? 1 : 1.5)
  if (dropTarget) outline([dropTarget], 3)

  // The frame that a turning gesture supplies goes before the one computed from the selection.
  const frame = feedback.turnedFrame ?? frameOf(engine, selected)
  // Nobody reaches for a handle while the blocks themselves follow the pointer, or while they are still being chosen.
  const hasHandles = modes.canvas === 'Transform' && feedback.action !== 'move' && !feedback.marquee
  if (frame && hasHandles) {
    // A single block already has its outline at this width. Several blocks have thin ones of their
    // own, and this stronger one goes around them together.
    if (selected.length > 1) pen.outline(cornersIn(frame, sceneToCanvas), color, 1.5)
    for (const handle of handlesOf(engine, selected, frame)) drawHandle(pen, handle, frame, sceneToCanvas, color)
  }
  drawFeedback(engine, pen, color)
}

export function drawHandle(
  pen: Pen,
  { action, place, side }: Handle,
  { size, toScene }: SelectionFrame,
  view: Matrix,
  rim: Ink,
) {
  // The angle of the frame in the scene plus that of the view, in radians, so that knobs follow
  // the edges they sit on.
  const turned = Math.atan2(toScene.b, toScene.a) + Math.atan2(view.b, view.a)
  const scale = Math.hypot(view.a, view.b) / pen.pixelRatio
  switch (action) {
    case 'scale':
      return pen.knob(place, { width: 11, height: 11 }, rim)
    case 'resize':
      // Only the frame of a picture has corners that are pulled by themselves.
      if (side.x !== 0 && side.y !== 0) return pen.knob(place, { width: 11, height: 11 }, rim, turned)
      // With side.x at 0 the handle sits on the top or bottom edge and its bar runs along the
      // width. Its length is the side less 16, held between 8 and 18: a side of 30 pixels gives
      // 14, one of 20 gives 8 and one of 100 gives 18.
      return side.x === 0
        ? pen.knob(place, { width: barWithin(size.width * scale), height: 7 }, rim, turned)
        : pen.knob(place, { width: 7, height: barWithin(size.height * scale) }, rim, turned)
    case 'rotate':
    case 'move':
      pen.knob(place, { width: 22, height: 22 }, rim)
      pen.icon(place, action === 'rotate' ? rotateIcon : moveIcon, rim)
  }
}

/** Bars on short sides keep clear of the corners. Screen pixels. */
const barWithin = (side: number): number => clamp(side - 16, 8, 18)

function drawFeedback({ hands, sceneToCanvas }: Engine, pen: Pen, color: Ink): void {
  const { guides, marquee } = hands.feedback
  for (const { axis, at, from, to } of guides) {
    // A guide with axis x stays at one x and runs along y, and the other way round for y.
    const end = (along: number) => mapPoint(sceneToCanvas, axis === 'x' ? { x: at, y: along } : { x: along, y: at })
    pen.line(end(from), end(to), guideColor)
  }
  if (!marquee) return
  // The marquee is mapped as a box, so what is drawn stays upright on the canvas.
  const { x, y, width, height } = mapBox(sceneToCanvas, marquee)
  pen.area({ x, y, width, height }, faint(color, 0.1))
  pen.outline(
    [
      { x, y },
      { x: x + width, y },
      { x: x + width, y: y + height },
      { x, y: y + height },
    ],
    color,
    1,
  )
}
