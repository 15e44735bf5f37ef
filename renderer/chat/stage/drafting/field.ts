/** The drafting field as plain values: which marks stand on it at a time, and how a frame of them is painted. */

import { drawingContext } from 'basics/canvas'
import { clamp } from 'basics/numbers'
import { type DraftingColors, inkedWith } from './colors'
import { type Dice, times } from './dice'
import { createMark, type FieldSize, lifeOf, type Mark, presence } from './Mark'
import { markStyles } from './marks'

export interface Field {
  /** The oldest first. */
  readonly marks: readonly Mark[]
  readonly nextSpawn: number
}

export function markCapacity({ width, height }: FieldSize): number {
  return clamp(Math.round((width * height) / 170_000), 5, 9)
}

const markScale = ({ width, height }: FieldSize): number => clamp(Math.min(width, height) / 900, 0.6, 1.5)

/** A full field whose marks are in the middle of their lives. */
export function seedField(dice: Dice, size: FieldSize, now: number): Field {
  const marks = times(markCapacity(size), () => {
    const mark = createMark(dice, size, now)
    return { ...mark, t0: now - dice.between(0.6 * mark.tIn, mark.tIn + 0.5 * mark.hold) }
  })
  return { marks, nextSpawn: now + 1400 }
}

/** The field at a later time: marks that have faded are gone, and a new one begins when its time has come. */
export function advanceField(field: Field, dice: Dice, size: FieldSize, now: number): Field {
  const marks = field.marks.filter((mark) => now - mark.t0 < lifeOf(mark))
  if (now >= field.nextSpawn && marks.length < markCapacity(size)) {
    return { marks: [...marks, createMark(dice, size, now)], nextSpawn: now + dice.between(1000, 2200) }
  }
  return { marks, nextSpawn: field.nextSpawn }
}

interface FieldView {
  readonly size: FieldSize
  /** Canvas pixels for each pixel of the page. */
  readonly ratio: number
  readonly colors: DraftingColors
  readonly clearing: OffscreenCanvas
}

/** Paints the marks as they are at `time`; a `still` picture shows each of them once, halfway through its drift. */
export function paintField(
  context: CanvasRenderingContext2D,
  marks: readonly Mark[],
  { size, ratio, colors, clearing }: FieldView,
  time: number | 'still',
): void {
  const scale = markScale(size)
  context.setTransform(ratio, 0, 0, ratio, 0, 0)
  context.clearRect(0, 0, size.width, size.height)
  for (const mark of [...marks].reverse()) {
    const age = time === 'still' ? lifeOf(mark) / 2 : time - mark.t0
    const progress = age / lifeOf(mark)
    const inked = inkedWith(colors, mark.color)
    context.save()
    context.translate(mark.x + mark.dx * progress, mark.y + mark.dy * progress)
    context.scale(scale, scale)
    context.globalAlpha = mark.peak * (time === 'still' ? 0.8 : presence(mark, age))
    context.fillStyle = inked.ink
    context.strokeStyle = inked.ink
    context.lineWidth = 1
    markStyles[mark.name].draw(context, mark.spec, inked)
    context.restore()
  }
  eraseMiddle(context, clearing)
}

/** Fades the marks towards the words in the middle. */
function eraseMiddle(context: CanvasRenderingContext2D, clearing: OffscreenCanvas): void {
  context.save()
  context.resetTransform()
  context.globalCompositeOperation = 'destination-out'
  context.drawImage(clearing, 0, Math.round((context.canvas.height - clearing.height) / 2))
  context.restore()
}

/**
 * What to erase from a canvas of this size: an ellipse, opaque in its middle. Painted once and only copied in each frame, since
 * a gradient for each frame, or a mask of the style sheet, takes most of a frame's time where there is no graphics card.
 */
export function createClearing({ width, height }: FieldSize): OffscreenCanvas {
  const clearing = new OffscreenCanvas(width, Math.ceil(height * 0.7))
  const context = drawingContext(clearing)
  const fade = context.createRadialGradient(0, 0, 0, 0, 0, 1)
  fade.addColorStop(0, '#000')
  fade.addColorStop(0.55, 'rgb(0 0 0 / 92%)')
  fade.addColorStop(1, 'rgb(0 0 0 / 0%)')
  context.fillStyle = fade
  context.scale(clearing.width / 2, clearing.height / 2)
  context.translate(1, 1)
  context.fillRect(-1, -1, 2, 2)
  return clearing
}
