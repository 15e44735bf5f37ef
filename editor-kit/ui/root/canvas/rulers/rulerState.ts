import type { TrelvoEngine } from 'editor-kit/engine'
import { pageOf, perInch } from 'editor-kit/ui/design-rules'

export interface RulerCamera {
  /** What lies in the middle of the part of the canvas that bars and panels leave free. */
  readonly x: number
  readonly y: number
  /** Screen pixels for a design unit. */
  readonly zoomLevel: number
  /** Design units from one numbered tick to the next. */
  readonly tickInterval: number
}

interface RulerOrigin {
  readonly x: number
  readonly y: number
  /** What the selection takes, counted from the origin. */
  readonly selection?: { readonly minX: number; readonly minY: number; readonly maxX: number; readonly maxY: number }
}

const rulerTickSteps: readonly number[] = [1, 2, 5, 10, 20, 50, 100, 200, 500]
const largestStep = 1000
const closestTicks = 50

const tickIntervalFor = (zoomLevel: number): number =>
  rulerTickSteps.find((step) => step * zoomLevel >= closestTicks) ?? largestStep

/** Nothing while there is no camera. */
export function readRulerCamera({ block, editor, scene, _camera }: TrelvoEngine): RulerCamera | undefined {
  const [camera] = block.findByType('camera')
  const active = scene.get()
  if (camera === undefined || active === null) return undefined
  const dpi = block.getFloat(active, 'scene/dpi')
  const zoomLevel = (_camera.zoomLevel.value() * dpi) / perInch(scene.getDesignUnit(), dpi)
  const { left, right, top, bottom } = editor.getSafeAreaInsets()
  return {
    x: block.getPositionX(camera) + (left - right) / 2 / zoomLevel,
    y: block.getPositionY(camera) + (top - bottom) / 2 / zoomLevel,
    zoomLevel,
    tickInterval: tickIntervalFor(zoomLevel),
  }
}

/** Rulers count from the corner of the page that the selection is on. */
export function readRulerOrigin(engine: TrelvoEngine): RulerOrigin {
  const { block } = engine
  const selected = block.findAllSelected()
  const [first] = selected
  const page = first === undefined ? null : pageOf(engine, first)
  const [x, y] = page === null ? [0, 0] : [block.getFrameX(page), block.getFrameY(page)]
  if (first === undefined) return { x, y }
  const boxes = selected.map((id) => {
    const left = block.getGlobalBoundingBoxX(id) - x
    const top = block.getGlobalBoundingBoxY(id) - y
    return [left, top, left + block.getGlobalBoundingBoxWidth(id), top + block.getGlobalBoundingBoxHeight(id)] as const
  })
  const edge = (pick: (...values: number[]) => number, index: 0 | 1 | 2 | 3) => pick(...boxes.map((box) => box[index]))
  const selection = {
    minX: edge(Math.min, 0),
    minY: edge(Math.min, 1),
    maxX: edge(Math.max, 2),
    maxY: edge(Math.max, 3),
  }
  return { x, y, selection }
}
