/*
 * Turns camera calls into work on the engine's one viewpoint, which holds the insets, the limits
 * and the fit. Ids and distances are checked here, while the geometry of looking is left to the
 * viewpoint. Since that state is shared, a scene's id is at most checked and never selects a state
 * of its own.
 */
import type { BlockId } from 'editor-kit/module'
import { ancestors, type Block } from '../document'
import type { Engine } from '../Engine'
import { centerOf } from '../geometry'
import { Failure } from '../native/Failure'
import { type CameraOperations, needScene } from '../scenes'
import { findBlockType } from '../schema'
import type { Sides } from './look'

function sides(left: number, top: number, right: number, bottom: number): Sides {
  // One sum tests all four: NaN or an infinity carries through, and opposite infinities add up to
  // NaN.
  if (!Number.isFinite(left + top + right + bottom)) throw new Failure('Paddings and insets must be finite numbers.')
  return { left, top, right, bottom }
}

export function cameraOperations(engine: Engine): CameraOperations {
  const { answers, blocks, commands, frame, order, screen, tasks, viewpoint } = engine

  commands.add({
    'trelvo/clampCameraAndRender': (padding: {
      readonly horizontalPaddingInPixels: number
      readonly verticalPaddingInPixels: number
    }) => {
      screen.ask()
      return viewpoint.clampToScene({ x: padding.horizontalPaddingInPixels, y: padding.verticalPaddingInPixels })
    },
  })

  /** Without what stands outside of the scene, such as a page that is still being made. */
  const nearestFirst = (scene: BlockId, all: readonly Block[]): BlockId[] => {
    const root = needScene(engine, scene)
    const found = all.filter((block) => [...ancestors(blocks, block)].includes(root))
    // The camera's place is the middle of the view. Without a camera, distances count from the
    // origin.
    const { x = 0, y = 0 } = engine.camera?.values ?? {}
    const distance = (block: Block) => {
      const center = centerOf(engine.geometry.globalBox(block))
      return Math.hypot(center.x - x, center.y - y)
    }
    // Each distance is measured once, before sorting, rather than in every comparison. Blocks
    // equally far away keep the order in which they came.
    return found
      .map((block) => ({ id: block.id, away: distance(block) }))
      .sort((a, b) => a.away - b.away)
      .map(({ id }) => id)
  }

  return {
    setZoomLevel: (_scene, level) => {
      viewpoint.setZoomLevel(level)
      // Callers copy the canvas in the next update, also when the level was the same.
      screen.refreshOverlays()
    },
    zoomToBlock: (id, left, top, right, bottom, done) =>
      tasks.start('zoomToBlock', done, () => {
        // The fit is calculated from the block's box, so pending layout has to be done first.
        frame.layOut()
        viewpoint.show(blocks.need(id), sides(left, top, right, bottom))
      }),
    ...answers.results({
      zoomToBlockWithAnimation: (id, left, top, right, bottom, duration, easing, isInterruptible, done) => {
        // Block and paddings are checked before layout and movement, so a wrong id throws and
        // leaves the view as it was.
        const block = blocks.need(id)
        const padding = sides(left, top, right, bottom)
        frame.layOut()
        // Puts the callback off until the running code has finished, so it can't call into the
        // engine in the middle of a movement's end.
        const end = () => queueMicrotask(done)
        // Durations arrive in seconds: 0.01 becomes 10 milliseconds.
        viewpoint.glide(block, padding, { milliseconds: duration * 1000, easing, isInterruptible, end })
      },
      // Gives 1 when there is no camera or its zoom level is 0.
      getZoomLevel: (id) => (needScene(engine, id) && engine.camera?.values.zoomLevel) || 1,
      enableZoomAutoFit: (id, axis, left, top, right, bottom) =>
        viewpoint.keepFitted(blocks.need(id), axis, sides(left, top, right, bottom)),
      disableZoomAutoFit: (id) => {
        // A fit that doesn't concern this block goes on.
        if (viewpoint.isFitted(blocks.need(id))) viewpoint.endAutoFit()
      },
      isZoomAutoFitEnabled: (id) => viewpoint.isFitted(blocks.need(id)),
      // The first four numbers are the plain padding, the other four the scaled one. All are
      // checked before the assignment, so a failure keeps the former limits.
      unstable_enableCameraPositionClamping: (ids, left, top, right, bottom, ...scaled) => {
        viewpoint.positionLimits = {
          ids,
          padding: sides(left, top, right, bottom),
          scaledPadding: sides(...scaled),
        }
      },
      unstable_disableCameraPositionClamping: (id) => {
        needScene(engine, id)
        viewpoint.positionLimits = undefined
      },
      unstable_isCameraPositionClampingEnabled: (id) =>
        needScene(engine, id) !== undefined && viewpoint.positionLimits !== undefined,
      // Takes only the two levels; the blocks and the paddings after them have no effect.
      unstable_enableCameraZoomClamping: (_ids, min, max) => {
        viewpoint.zoomLimits = { min, max }
      },
      unstable_disableCameraZoomClamping: (id) => {
        needScene(engine, id)
        viewpoint.zoomLimits = undefined
      },
      unstable_isCameraZoomClampingEnabled: (id) =>
        needScene(engine, id) !== undefined && viewpoint.zoomLimits !== undefined,
      setSafeAreaInsets: (left, top, right, bottom) => {
        viewpoint.insets = sides(left, top, right, bottom)
      },
      getSafeAreaInsets: () => {
        const { left, top, right, bottom } = viewpoint.insets
        return [left, top, right, bottom] as const
      },
    }),
    ...answers.resultLists({
      findNearestToViewPortCenterByType: (scene, name) => {
        const type = findBlockType(name)
        // An unknown type name gives an empty list, and the scene's id isn't checked then.
        return type ? nearestFirst(scene, order.ofType(type.name)) : []
      },
      findNearestToViewPortCenterByKind: (scene, kind) =>
        nearestFirst(
          scene,
          order.all().filter(({ values }) => values.kind === kind),
        ),
    }),
  }
}
