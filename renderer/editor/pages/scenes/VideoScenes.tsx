/*
 * Draws a horizontal strip with a card for each scene and lets scenes be moved by dragging or with
 * Alt and an arrow key. Both ways end in the same `onReorder`; the strip itself keeps no order and
 * shows whatever `pages` says. Lengths and pictures are read from the engine beside it. Focus and
 * scrolling find a card through its `data-page` attribute, as the drag does, so this has to stay
 * on the button.
 */
import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus'
import { QueueIcon } from '@phosphor-icons/react/dist/csr/Queue'
import type { BlockId } from 'editor-kit/module'
import type { KeyboardEvent } from 'react'
import { blockSize } from '../../canvas/pictures/pictureSizes'
import type { EditorController } from '../../controller/EditorController'
import { useAfterEdits } from '../../previews/host/useAfterEdits'
import { usePageThumbnails } from '../../previews/thumbnails/usePageThumbnails'
import { arrowsAlong } from '../dropPlace'
import { useFocusAfterMove } from '../useFocusAfterMove'
import { usePageDrag } from '../usePageDrag'
import { usePanelFrame } from '../usePanelFrame'
import { useSelectedInSight } from '../useSelectedInSight'
import styles from './scenes.css?inline'

const frameHeight = 318
/**
 * Also part of the variant name below, so another height asks for its pictures under another name.
 */
const pictureHeight = 140

/**
 * A scene of 1920 × 1080 gives 249 × 140. The width never falls below 1, however narrow the scene;
 * without a size there are no options at all.
 */
const pictureOptions = (size: ReturnType<typeof blockSize>) =>
  size && {
    mimeType: 'image/png' as const,
    targetWidth: Math.max(1, Math.round((pictureHeight * size.width) / size.height)),
    targetHeight: pictureHeight,
  }

interface Properties {
  readonly controller: EditorController
  readonly pages: readonly BlockId[]
  readonly selected?: BlockId
  onSelect(page: BlockId): void
  onAdd(): void
  /** Without it the scenes stay in their order. */
  readonly onReorder?: (page: BlockId, target: BlockId, isAfter: boolean) => void
  /** Shows what happens when in a scene. */
  readonly onTimeline?: (page: BlockId) => void
  /** Whether the editor is on screen. */
  readonly visible?: boolean
  readonly designId?: string
  readonly tabId?: string
}

/** The scenes of a film in their order, each with its picture and its length. */
export function VideoScenes({ controller, pages, selected, visible = true, designId, tabId, ...on }: Properties) {
  const { engine } = controller
  // `place` is the ref of the strip's root, from which the panel around it is looked up. Until
  // that is found `frame` is null, hence the optional access further down.
  const [place, frame] = usePanelFrame(frameHeight, false)
  const { block } = engine
  // A scene may have gone while its card is still here.
  const secondsOf = (page: BlockId) => (block.isValid(page) ? Math.round(block.getDuration(page)) : 0)
  // Stands in the order of `pages`, as the cards read it by index. A length of 2.4 seconds shows
  // as 2.
  const seconds = useAfterEdits(engine, () => pages.map(secondsOf))
  const pictures = usePageThumbnails(controller, {
    pages,
    designId,
    tabId,
    variant: `scenes-h${pictureHeight}`,
    options: (page) => pictureOptions(blockSize(block, page)),
    enabled: visible,
  })
  const drag = usePageDrag(false, (page, target, isAfter) => on.onReorder?.(page, target, isAfter))
  const keepFocus = useFocusAfterMove(pages, (page) =>
    frame?.querySelector<HTMLElement>(`button[data-page="${page}"]`)?.focus(),
  )
  // With the last scene the strip's last child is scrolled into sight too, so the button that adds
  // a scene has to stay at the end.
  useSelectedInSight(() => frame?.querySelector('.video-scenes'), pages, selected)
  const takeKey = (event: KeyboardEvent, page: BlockId, index: number) => {
    const { altKey, key } = event
    const [previous, next] = arrowsAlong(false)
    // At index 2 the next arrow leads to 3, the previous one to 1, and another key to 2 again,
    // which is the page itself and is turned away below. Beyond either end the lookup gives
    // undefined.
    const target = pages[index + Number(key === next) - Number(key === previous)]
    if (!altKey || target === undefined || target === page || !on.onReorder) return
    // Reached only when there is a move to make, so other keys keep their usual effect.
    event.preventDefault()
    event.stopPropagation()
    // Has to come before the reorder: the page must be noted by the time the new order is laid
    // out, which is when the focus is given back.
    keepFocus(page)
    on.onReorder(page, target, key === next)
  }
  return (
    <div className="video-scenes" ref={place} {...drag.strip}>
      <style>{styles}</style>
      {pages.map((page, index) => {
        const picture = pictures.get(page)
        return (
          <div className="video-scene" key={page}>
            <button
              type="button"
              className="video-scene-select"
              data-page={page}
              data-drop={drag.marker?.page === page ? (drag.marker.isAfter ? 'after' : 'before') : undefined}
              aria-label={`Select scene ${index + 1}`}
              aria-pressed={page === selected}
              draggable={!!on.onReorder}
              title={on.onReorder && 'Drag to reorder · Alt + ←/→ to move'}
              onClick={() => on.onSelect(page)}
              onKeyDown={(event) => takeKey(event, page, index)}
              {...drag.page(page)}
            >
              {picture ? <img src={picture} alt="" draggable={false} /> : <span className="video-scene-blank" />}
              Scene {index + 1} · {seconds[index]}s
            </button>
            {on.onTimeline && (
              <button
                type="button"
                className="video-scene-timeline"
                aria-label={`Edit timeline for scene ${index + 1}`}
                title="Edit timeline"
                onClick={() => on.onTimeline?.(page)}
              >
                <QueueIcon size={18} />
              </button>
            )}
          </div>
        )
      })}
      <button type="button" className="video-scenes-add" onClick={on.onAdd}>
        <PlusIcon size={16} />
        Add scene
      </button>
    </div>
  )
}
