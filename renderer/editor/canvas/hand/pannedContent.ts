/*
 * Gives the screen box of what can be panned to: all pages where they share the canvas, otherwise
 * the current one.
 */
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import type { Setup } from '../../setups/Setup'
import type { ScreenBox } from './spacePan'

/** Where there is something to see, on screen, with the room that is shown for one page more. */
export function pannedContent({ block, scene }: TrelvoEngine, setup: Setup, pages: readonly BlockId[]): ScreenBox {
  const current = scene.get() === null ? null : scene.getCurrentPage()
  const blocks = !setup.pagesLieApart ? [...pages] : current === null ? [] : [current]
  const last = blocks.at(-1)
  // An empty box fits any view, so nothing would move.
  if (last === undefined) return [0, 0, 0, 0]
  const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH(blocks) as [number, number, number, number]
  if (!setup.showsRoomForPage) return [x, y, width, height]
  const lastWidth = block.getScreenSpaceBoundingBoxXYWH([last])[2]
  // Spacing is scaled like the page: 800 units seen at 400 pixels with spacing 80 give 440.
  const room = lastWidth + (setup.spacing * lastWidth) / block.getWidth(last)
  return [x, y, width + (Number.isFinite(room) ? room : 0), height]
}
