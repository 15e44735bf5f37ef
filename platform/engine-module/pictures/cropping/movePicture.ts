import type { Vec2 } from 'editor-kit/module'
import { isPage } from '../../canvas'
import { type Block, childrenOf, sameValue } from '../../document'
import type { Engine } from '../../Engine'
import { identity, invert, mapPoint, rotation } from '../../geometry'
import { changingDrag, cursor, type Drag, type HeldKeys, placeIn, settledAngle } from '../../input'
import { type Crop, coveringCrop, cropOf, leastRatio, looksSame, moveTo, pictureMap, writeCrop } from '../../placement'

/** From the press on, in the frame's coordinates. */
interface Way {
  readonly from: Vec2
  readonly to: Vec2
}

type Change = (engine: Engine, block: Block, way: Way, keys: HeldKeys) => Partial<Crop>

/** Every movement starts from the crop at the press; the picture always fills its frame. */
const dragging =
  (type: Parameters<typeof cursor>[0], change: Change, carry?: (engine: Engine, block: Block, way: Vec2) => void) =>
  (engine: Engine, block: Block, from: Vec2): Drag => {
    const toFrame = invert(engine.geometry.toScene(block)) ?? identity
    return changingDrag(engine, {
      cursor: cursor(type),
      move({ scene, keys }) {
        // Back where it was taken hold of, the picture lies to the last digit as it did.
        if (sameValue(scene, from)) return
        const way = { from: mapPoint(toFrame, from), to: mapPoint(toFrame, scene) }
        const before = cropOf(engine, block)
        const after = coveringCrop(engine, block, change(engine, block, way, keys))
        // Nor is it written where the frame holds it back: there would be nothing to see in undoing that.
        if (looksSame(before, after)) return
        writeCrop(engine, block, after)
        const { width, height } = engine.geometry.size(block)
        carry?.(engine, block, {
          x: (after.translationX - before.translationX) * width,
          y: (after.translationY - before.translationY) * height,
        })
      },
    })
  }

export const movePicture = dragging(
  'Move',
  (engine, block, { from, to }) => {
    const { width, height } = engine.geometry.size(block)
    const { translationX, translationY } = cropOf(engine, block)
    return {
      translationX: translationX + (to.x - from.x) / width,
      translationY: translationY + (to.y - from.y) / height,
    }
  },
  carryChildren,
)

function carryChildren(engine: Engine, page: Block, { x, y }: Vec2): void {
  const { blocks, geometry, settings } = engine
  if (!isPage(page) || !settings.get('page/moveChildrenWhenCroppingFill')) return
  for (const child of childrenOf(blocks, page)) {
    const frame = geometry.frame(child)
    moveTo(engine, child, { x: frame.x + x, y: frame.y + y })
  }
}

/** Turns what is seen in the middle of the frame about itself. */
export const turnPicture = dragging('Rotate', (engine, block, { from, to }, keys) => {
  const { width, height } = engine.geometry.size(block)
  const angleOf = ({ x, y }: Vec2) => Math.atan2(y - height / 2, x - width / 2)
  const crop = cropOf(engine, block)
  const wanted = crop.rotation + angleOf(to) - angleOf(from)
  const turned = settledAngle(wanted, keys, engine.settings.get('rotationSnappingThreshold'))
  const middle = { x: crop.translationX * width, y: crop.translationY * height }
  const { x, y } = mapPoint(rotation(turned - crop.rotation), middle)
  return {
    rotation: Math.atan2(Math.sin(turned), Math.cos(turned)),
    translationX: x / width,
    translationY: y / height,
  }
})

/** Pulls a corner away from the opposite one, or from the middle while Alt is held. */
export const scalePicture = (side: Vec2) =>
  dragging('Resize', (engine, block, { from, to }, keys) => {
    const { width, height } = engine.geometry.size(block)
    const { shown, map } = pictureMap(engine, block)
    const at = (x: number, y: number) => mapPoint(map, placeIn(shown, { x, y }))
    const [corner, middle] = [at(side.x, side.y), at(0, 0)]
    const still = keys.alt ? middle : at(-side.x, -side.y)
    const arm = { x: corner.x - still.x, y: corner.y - still.y }
    const way = { x: to.x - from.x, y: to.y - from.y }
    const { ratio } = cropOf(engine, block)
    const wanted = 1 + (way.x * arm.x + way.y * arm.y) / (arm.x ** 2 + arm.y ** 2 || 1)
    const factor = Math.max(wanted, leastRatio(engine, block) / ratio)
    return {
      ratio: ratio * factor,
      translationX: (still.x + (middle.x - still.x) * factor) / width - 0.5,
      translationY: (still.y + (middle.y - still.y) * factor) / height - 0.5,
    }
  })
