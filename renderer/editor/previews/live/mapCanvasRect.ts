import type { PageSize } from 'configurations'
import type { Rectangle } from 'configurations/placements'

/** The pixels of a canvas that lie under a rectangle of its element, which is `box` large. Null when none do. */
export function mapCanvasRect(rect: Rectangle, box: PageSize, canvas: PageSize): Rectangle | null {
  if (!box.width || !box.height || !canvas.width || !canvas.height) return null
  const across = canvas.width / box.width
  const down = canvas.height / box.height
  const left = Math.max(0, rect.x * across)
  const top = Math.max(0, rect.y * down)
  const right = Math.min(canvas.width, (rect.x + rect.width) * across)
  const bottom = Math.min(canvas.height, (rect.y + rect.height) * down)
  if (right <= left || bottom <= top) return null
  return {
    x: Math.round(left),
    y: Math.round(top),
    width: Math.round(right - left),
    height: Math.round(bottom - top),
  }
}
