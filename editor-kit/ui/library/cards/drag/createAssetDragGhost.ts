/*
 * Builds the floating picture of a dragged asset and hands back a handle to move, measure and
 * remove it. A module variable remembers the latest ghost, so that creating one removes its
 * predecessor and old handles cannot disturb the new one. The size comes from the asset's lengths
 * at first, or from the loaded picture when those are unusable.
 */
import type { Size } from 'basics/geometry'
import { classNames } from 'basics/react'
import styles from './AssetDragGhost.module.css'

export interface AssetDragGhost {
  readonly element: HTMLElement
  readonly image: HTMLImageElement | undefined
  readonly width: number
  readonly height: number
  moveTo(x: number, y: number): void
  remove(): void
}

const longerSide = 80
/** Around the picture on all sides together, for its shadow. */
const margin = 48

/** Lengths of assets are often texts. Without any, the ghost is a square. */
function fitGhostSize(width: unknown, height: unknown): Size {
  const [w, h] = [Number(width), Number(height)]
  // Texts that are no numbers become NaN, which fails this comparison just as zero and negative
  // lengths do.
  if (!(w > 0 && h > 0)) return { width: longerSide, height: longerSide }
  const scale = longerSide / Math.max(w, h)
  // 200 by 100 is scaled by 0.4 to 80 by 40. For 1000 by 5 the height would round to 0, so it is
  // kept at 1.
  return { width: Math.max(1, Math.round(w * scale)), height: Math.max(1, Math.round(h * scale)) }
}

/** Where the interface's colours hold. */
function themeRoot(element: Element): Node {
  // closest stops at the edge of a shadow tree, hence the separate look at the host below.
  const themed = element.closest('.ozm-public')
  if (themed) return themed
  const root = element.getRootNode()
  return root instanceof ShadowRoot && root.host.classList.contains('ozm-public') ? root : document.body
}

let current: HTMLElement | undefined

/** The picture that goes with the pointer while an asset is dragged. There is one at a time. */
export function createAssetDragGhost({
  imageURL,
  width: assetWidth,
  height: assetHeight,
  styleSource,
}: {
  readonly imageURL?: string
  readonly width?: unknown
  readonly height?: unknown
  readonly styleSource: Element
}): AssetDragGhost {
  current?.remove()
  const element = document.createElement('div')
  current = element
  element.className = classNames(styles.frame)
  element.dataset.cy = 'drag-ghost'
  element.ariaHidden = 'true'
  const surface = element.appendChild(document.createElement('div'))
  surface.className = classNames(styles.surface)

  let frame: Size = { width: 0, height: 0 }
  const resize = (size: Size) => {
    frame = { width: size.width + margin, height: size.height + margin }
    Object.assign(surface.style, { width: `${size.width}px`, height: `${size.height}px` })
    Object.assign(element.style, { width: `${frame.width}px`, height: `${frame.height}px` })
  }
  resize(fitGhostSize(assetWidth, assetHeight))
  const image = imageURL ? surface.appendChild(new Image()) : undefined
  if (image && imageURL) {
    Object.assign(image, { alt: '', decoding: 'sync', draggable: false, className: styles.image })
    image.onload = () => {
      surface.classList.add(classNames(styles.loaded))
      if (!(Number(assetWidth) > 0 && Number(assetHeight) > 0))
        resize(fitGhostSize(image.naturalWidth, image.naturalHeight))
    }
    image.src = imageURL
  }
  // It has to be in the document before showPopover, which throws for a disconnected element.
  themeRoot(styleSource).appendChild(element)
  if (element.showPopover) {
    element.popover = 'manual'
    element.showPopover()
  }
  return {
    element,
    image,
    // Getters, because loading the picture may replace the frame after the handle was given out.
    get width() {
      return frame.width
    },
    get height() {
      return frame.height
    },
    moveTo(x, y) {
      // Centres the frame on the point: 80 by 40 with the margin is 128 by 88, so 300, 200 puts
      // its corner at 236, 156.
      if (current === element) element.style.translate = `${x - frame.width / 2}px ${y - frame.height / 2}px`
    },
    remove() {
      element.remove()
      if (current === element) current = undefined
    },
  }
}
