/*
 * Supplies the handlers with which a strip sorts its pages by native drag and drop. Those from
 * `page` go on each button and note what is dragged; those from `strip` go on the container, move
 * the marker and report the drop. The strip reads its pages from `button[data-page]` elements.
 */
import type { BlockId } from 'editor-kit/module'
import { type DragEvent, useState } from 'react'
import { type DropPlace, dropPlace } from './dropPlace'

const slideType = 'application/x-brisel-slide'

/** Lets pages be dragged to another place of their own strip. */
export function usePageDrag(isVertical: boolean, onDrop: (page: BlockId, target: BlockId, isAfter: boolean) => void) {
  const [dragged, setDragged] = useState<BlockId>()
  const [marker, setMarker] = useState<DropPlace>()
  const end = () => {
    setDragged(undefined)
    setMarker(undefined)
  }
  // Measured anew at each event, since the strip may scroll meanwhile. In a horizontal strip a
  // button at left 100 with width 60 has its middle at 130.
  const placeOf = ({ currentTarget, clientX, clientY }: DragEvent<HTMLElement>) => {
    const rows = [...currentTarget.querySelectorAll<HTMLElement>('button[data-page]')].map((button) => {
      const { left, top, width, height } = button.getBoundingClientRect()
      return { page: Number(button.dataset.page), middle: isVertical ? top + height / 2 : left + width / 2 }
    })
    return dropPlace(rows, isVertical ? clientY : clientX)
  }
  // Drags that didn't begin on a page of this strip are left to others. Cancelling the event is
  // what makes the browser allow a drop here.
  const accept = (event: DragEvent<HTMLElement>) => {
    if (dragged === undefined) return false
    event.preventDefault()
    event.stopPropagation()
    return true
  }
  return {
    marker,
    page: (page: BlockId) => ({
      onDragStart(event: DragEvent) {
        event.stopPropagation()
        event.dataTransfer.effectAllowed = 'move'
        event.dataTransfer.setData(slideType, String(page))
        setDragged(page)
      },
      onDragEnd: end,
    }),
    strip: {
      onDragEnter: accept,
      onDragOver(event: DragEvent<HTMLElement>) {
        if (!accept(event)) return
        event.dataTransfer.dropEffect = 'move'
        const place = placeOf(event)
        // `dragover` repeats even while the pointer rests; keeping the former object spares a
        // render each time.
        setMarker((former) => (former?.page === place?.page && former?.isAfter === place?.isAfter ? former : place))
      },
      onDragLeave({ currentTarget, relatedTarget }: DragEvent<HTMLElement>) {
        // This event also bubbles up when the pointer passes between children, which must not
        // clear the marker.
        if (!currentTarget.contains(relatedTarget as Node | null)) setMarker(undefined)
      },
      onDrop(event: DragEvent<HTMLElement>) {
        if (!accept(event)) return
        const target = placeOf(event)
        if (target && dragged !== undefined && target.page !== dragged) onDrop(dragged, target.page, target.isAfter)
        end()
      },
    },
  }
}
