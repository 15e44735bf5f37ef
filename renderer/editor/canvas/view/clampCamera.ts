import type { Size } from 'basics/geometry'
import { clamp } from 'basics/numbers'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import type { Padding } from '../../setups/Setup'

/** Screen pixels by which a page outgrows the view before it can be moved as far as it ever will. */
const rampLength = 320

/**
 * How far from the edges of the view a page may be moved. As long as it fits it stays where it was put; the more it
 * outgrows the view, the further its edges come in, so that they can be worked on.
 */
export function cameraClampPadding(page: Size, view: Size, insets: Padding, padding: Padding): Padding {
  const ramp = (size: number, free: number) => clamp((size - free) / rampLength, 0, 1)
  const across = ramp(page.width, view.width - insets.left - insets.right)
  const down = ramp(page.height, view.height - insets.top - insets.bottom)
  return {
    left: Math.round(padding.left + (rampLength + insets.right) * across),
    top: Math.round(padding.top + (rampLength + insets.bottom) * down),
    right: Math.round(padding.right + (rampLength + insets.left) * across),
    bottom: Math.round(padding.bottom + (rampLength + insets.top) * down),
  }
}

type Engine = Pick<TrelvoEngine, 'block' | 'scene' | 'editor' | 'element'>

/** Keeps the view at a page. `former` is the answer of the last time, so that nothing is done twice. */
export function clampCameraToPage(engine: Engine, page: BlockId, padding: Padding, former: string): string {
  const { block, scene, editor, element } = engine
  if (!element || !block.isValid(page)) return former
  const [, , width, height] = block.getScreenSpaceBoundingBoxXYWH([page])
  if (!(width > 0 && height > 0)) return former
  const view = { width: element.clientWidth, height: element.clientHeight }
  const { left, top, right, bottom } = cameraClampPadding({ width, height }, view, editor.getSafeAreaInsets(), padding)
  const key = [page, left, top, right, bottom].join()
  if (key === former) return former
  editor.setSetting('camera/clamping/overshootMode', 'Center')
  scene.unstable_enableCameraPositionClamping([page], left, top, right, bottom)
  return key
}
