/*
 * Turns on the scene's automatic zoom fitting on both axes for one block, and throws when there is
 * neither a block nor a current page.
 */
import { resolvePadding, type ZoomOptions } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** Keeps a block fitted in the view, the current page by default. */
export function zoomToBlockWithPadding(
  { scene }: Pick<TrelvoEngine, 'scene'>,
  block?: BlockId | null,
  padding?: ZoomOptions['padding'],
  defaultX = 0,
  defaultY = 0,
): void {
  const fitted = block ?? scene.getCurrentPage()
  if (fitted === null) throw new Error('No block for auto-fit')
  // A number passes unchanged; otherwise given keys override the defaults, so { x: 10 } with
  // defaultY 5 yields x 10 and y 5.
  const { left, top, right, bottom } = resolvePadding(
    typeof padding === 'number' ? padding : { x: defaultX, y: defaultY, ...padding },
  )
  scene.enableZoomAutoFit(fitted, 'Both', left, top, right, bottom)
}
