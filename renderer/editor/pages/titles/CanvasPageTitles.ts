import type { BlockId } from 'editor-kit/module'
import { useEffect } from 'react'
import { followPages, layOverCanvas } from '../../canvas/following/followPages'
import type { EditorController } from '../../controller/EditorController'
import { pageName } from '../../previews/host/pageName'
import { selectPage } from '../../previews/host/useSelectedPage'

const lineHeight = 20
const gap = 4
/** Pixels up to which a press that slips is still one. */
const slip = 4

const look = `position:absolute;left:0;top:0;height:${lineHeight}px;overflow:hidden;text-overflow:ellipsis;white-space:nowrap;font:600 12px/${lineHeight}px var(--font);color:var(--ozm-foreground-light)`

interface Properties {
  readonly controller: EditorController
  /** Holds the editor: the canvas may appear in it later. */
  readonly within: Element | null
  readonly selectable?: boolean
}

/** Shows above each page what it is called. Whoever presses its name selects the page. */
export function CanvasPageTitles({ controller, within, selectable = true }: Properties): null {
  useEffect(() => {
    if (!controller.engine.element && !within) return undefined
    const titles = new PageTitles(controller, within)
    const endSelecting = selectable ? selectByTitle(controller, titles) : undefined
    return () => {
      endSelecting?.()
      titles.dispose()
    }
  }, [controller, within, selectable])
  return null
}

class PageTitles {
  private readonly layer = document.createElement('div')
  private readonly labels = new Map<BlockId, HTMLElement>()
  private readonly endings: readonly (() => void)[]

  constructor(controller: EditorController, within: Element | null) {
    const { layer, labels } = this
    layer.className = 'brisel-page-titles'
    layer.ariaHidden = 'true'
    const following = followPages(controller, (pages) => {
      const { offsetLeft = 0, offsetTop = 0 } = controller.engine.element ?? {}
      const gone = new Set(labels.keys())
      for (const { page, index, x, y, width, height } of pages) {
        gone.delete(page)
        const label = this.labelOf(page)
        const text = pageName(controller, page, index)
        if (label.textContent !== text) label.textContent = text
        const top = Math.round(y + offsetTop - bleedAbove(controller, page, height)) - lineHeight - gap
        label.style.transform = `translate(${Math.round(x + offsetLeft)}px, ${top}px)`
        label.style.maxWidth = `${width}px`
      }
      for (const page of gone) {
        labels.get(page)?.remove()
        labels.delete(page)
      }
    })
    this.endings = [following.end, layOverCanvas(layer, controller, within, following.look)]
  }

  /** The page whose name stands there. */
  pageAt(x: number, y: number): BlockId | undefined {
    for (const [page, label] of this.labels) {
      const { left, right, top, bottom } = label.getBoundingClientRect()
      if (x >= left && x <= right && y >= top && y <= bottom) return page
    }
    return undefined
  }

  dispose(): void {
    for (const end of this.endings) end()
  }

  private labelOf(page: BlockId): HTMLElement {
    const known = this.labels.get(page)
    if (known) return known
    const label = document.createElement('div')
    label.style.cssText = look
    this.layer.append(label)
    this.labels.set(page, label)
    return label
  }
}

/** How far a page is printed beyond its upper edge, in pixels. `height` is the page's own there. */
function bleedAbove({ engine: { block } }: EditorController, page: BlockId, height: number): number {
  if (!block.getBool(page, 'page/marginEnabled')) return 0
  return (block.getFloat(page, 'page/margin/top') * height) / block.getHeight(page)
}

/** The names lie under the pointer's reach, so that whoever drags from one works on the canvas as anywhere else. */
function selectByTitle(controller: EditorController, titles: PageTitles): () => void {
  const { element, block } = controller.engine
  if (!element) return () => {}
  // The kit may place the canvas in another element later.
  const { ownerDocument } = element
  let press: { readonly page: BlockId; readonly x: number; readonly y: number } | undefined
  let frame = 0
  const end = new AbortController()
  const listening = { capture: true, signal: end.signal }
  ownerDocument.addEventListener(
    'pointerdown',
    (event) => {
      const { clientX: x, clientY: y } = event
      // What the editor shows over a name is pressed in its place.
      const isFree = event.button === 0 && event.composedPath().includes(element)
      const page = isFree ? titles.pageAt(x, y) : undefined
      press = page === undefined ? undefined : { page, x, y }
    },
    listening,
  )
  ownerDocument.addEventListener(
    'pointerup',
    ({ clientX, clientY }) => {
      const released = press
      press = undefined
      if (!released || Math.hypot(clientX - released.x, clientY - released.y) > slip) return
      if (titles.pageAt(clientX, clientY) !== released.page) return
      // The engine takes the press for one beside the pages, and lets go of everything first.
      cancelAnimationFrame(frame)
      frame = requestAnimationFrame(() => {
        frame = requestAnimationFrame(() => block.isValid(released.page) && selectPage(controller, released.page))
      })
    },
    listening,
  )
  return () => {
    end.abort()
    cancelAnimationFrame(frame)
  }
}
