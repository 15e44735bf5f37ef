/*
 * Draws with two nested elements: an outer container that is placed by a transform and leaves a
 * margin for the shadow, and an inner tile that carries the picture and the lift animation. Being
 * separate, they let the pointer move the container while the tile is still springing. Size and
 * pointer are kept between calls, and the container's place follows from both. fit waits for the
 * movement that lift starts, and gives up once remove has taken the container off the page.
 */
import type { Point, Size } from 'basics/geometry'
import type { XYWH } from 'editor-kit/module'
import { dragPreviewShadow, fitPreviewSize, previewMargin, springProgress } from './measures'

const liftMilliseconds = 350
const liftSteps = 30

/** A small picture under the pointer, above everything on the page and out of the way of its clicks. */
export class DragPreviewTile {
  private readonly container = document.createElement('div')
  private readonly tile = document.createElement('div')

  constructor(
    private readonly target: HTMLElement,
    private size: Size,
    private pointer: Point,
  ) {
    const { container, tile } = this
    container.setAttribute('data-cy', 'engine-drag-preview')
    container.ariaHidden = 'true'
    // A popover gets its own margin, border, padding, background and centring from the browser, so
    // these are set here. The transform in moveTo counts from the window's top left corner.
    Object.assign(container.style, {
      position: 'fixed',
      inset: '0 auto auto 0',
      boxSizing: 'border-box',
      margin: '0',
      border: '0',
      padding: `${previewMargin}px`,
      background: 'transparent',
      overflow: 'visible',
      pointerEvents: 'none',
      zIndex: '2147483647',
      opacity: '0.9',
    } satisfies Partial<CSSStyleDeclaration>)
    // The variables are read from the target because the tile is not its child and may not inherit
    // them.
    Object.assign(tile.style, {
      borderRadius: cssVariableOr(target, '--ozm-border_radius-s', '4px'),
      backgroundColor: cssVariableOr(target, '--ozm-elevation-2', 'rgba(255, 255, 255, 0.9)'),
      filter: dragPreviewShadow(1),
    })
    container.append(tile)
    const root = target.getRootNode()
    ;(root instanceof ShadowRoot ? root : document.body).append(container)
    // showPopover throws for an element that is not on the page, so this comes after the append.
    this.showAboveDialogs()
    this.resize(size)
  }

  moveTo(pointer: Point): void {
    this.pointer = pointer
    const x = pointer.x - this.size.width / 2 - previewMargin
    const y = pointer.y - this.size.height / 2 - previewMargin
    this.container.style.transform = `translate(${x}px, ${y}px)`
  }

  show(image: HTMLImageElement): void {
    if (image.parentElement !== this.tile) this.tile.replaceChildren(image)
  }

  /** A loaded picture may have clear parts. */
  clearBackground(): void {
    this.tile.style.backgroundColor = 'transparent'
  }

  /** Takes on the picture's shape, but never in the middle of a movement. */
  async fit(natural: Size | undefined): Promise<void> {
    if (!natural) return
    // Another movement may start during the wait, so the tile is asked again until none runs.
    // allSettled also gets past a cancelled one, whose promise rejects.
    while (this.container.isConnected) {
      const running = this.tile.getAnimations()
      if (running.length === 0) break
      await Promise.allSettled(running.map(({ finished }) => finished))
    }
    const size = fitPreviewSize(natural)
    if (this.container.isConnected && (size.width !== this.size.width || size.height !== this.size.height)) {
      this.resize(size)
    }
  }

  /** Springs from the block's place on the canvas to the pointer. */
  lift(box: XYWH | undefined, frame: Size): void {
    if (!box || !(box[2] > 0) || !(box[3] > 0)) return
    if (window.matchMedia('(prefers-reduced-motion: reduce)').matches) return
    const { left, top } = this.target.getBoundingClientRect()
    const [x, y, width, height] = box
    const drawn = unrotatedSize({ width, height }, frame)
    const dx = left + x + width / 2 - this.pointer.x
    const dy = top + y + height / 2 - this.pointer.y
    // A block drawn at 240 by 240 over a tile of 120 by 120 starts at scale 2.
    const startScale = Math.sqrt((drawn.width * drawn.height) / (this.size.width * this.size.height))
    const radius = Number.parseFloat(getComputedStyle(this.tile).borderTopLeftRadius) || 0
    // Step 30 is the tile's own place, size, corners and shadow, so nothing jumps when the
    // animation lets go. Corners and shadow are divided by the scale because the transform
    // enlarges them too.
    const keyframes = Array.from({ length: liftSteps + 1 }, (_, step) => {
      const time = step / liftSteps
      const way = 1 - springProgress(time, 0.85)
      const growth = springProgress(time, 1)
      const scale = startScale + (1 - startScale) * growth
      return {
        transform: `translate(${dx * way}px, ${dy * way}px) scale(${scale})`,
        borderRadius: `${(radius * growth) / scale}px`,
        filter: dragPreviewShadow(growth / scale),
      }
    })
    this.tile.animate(keyframes, liftMilliseconds)
  }

  remove(): void {
    this.container.remove()
  }

  private resize(size: Size): void {
    this.size = size
    this.tile.style.width = `${size.width}px`
    this.tile.style.height = `${size.height}px`
    this.container.style.width = `${size.width + 2 * previewMargin}px`
    this.container.style.height = `${size.height + 2 * previewMargin}px`
    // Last, because the place depends on half the new size.
    this.moveTo(this.pointer)
  }

  private showAboveDialogs(): void {
    try {
      this.container.popover = 'manual'
      this.container.showPopover()
    } catch {
      // Its stacking order has to do.
    }
  }
}

/** The block's own sides on the screen, which its upright box hides when it is rotated. */
export function unrotatedSize(box: Size, frame: Size): Size {
  const { width: fw, height: fh } = frame
  if (!(fw > 0) || !(fh > 0)) return box
  // Equal sides would make the difference below divide by zero.
  if (fw === fh) {
    const side = Math.min(box.width, box.height)
    return { width: side, height: side }
  }
  // With s as the scale, these are s(cos + sin) and s(cos - sin) of the angle, up to sign. Half
  // the sum of their squares is s squared, whatever the angle.
  const sum = (box.width + box.height) / (fw + fh)
  const difference = (box.width - box.height) / (fw - fh)
  const scale = Math.sqrt((sum ** 2 + difference ** 2) / 2)
  return { width: fw * scale, height: fh * scale }
}

function cssVariableOr(element: Element, name: string, fallback: string): string {
  return getComputedStyle(element).getPropertyValue(name).trim() || fallback
}
