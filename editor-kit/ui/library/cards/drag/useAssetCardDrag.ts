import type { ResultAsset } from 'editor-kit/module'
import { pendingAssetDrags } from 'editor-kit/ui/controller'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { createContext, type DragEvent, type PointerEvent, useContext, useEffect, useRef } from 'react'
import type { LibraryEntry } from '../../navigation/LibraryEntry'
import { assetDragState } from './assetDragState'
import { type AssetDragGhost, createAssetDragGhost } from './createAssetDragGhost'
import { startAssetCardDrag } from './startAssetCardDrag'

/** Hears when a finger has begun to drag a card, which may cover the canvas. */
export const AssetDragStartContext = createContext<(() => void) | undefined>(undefined)

function followDrag(card: HTMLElement): void {
  const ended = new AbortController()
  const end = (event: Event) => {
    ended.abort()
    const { dataTransfer } = event as globalThis.DragEvent
    assetDragState.set({ inFlight: false, cancelled: dataTransfer?.dropEffect === 'none' })
  }
  // A card that has gone meanwhile is told all the same, and nobody around it.
  for (const place of [document, card]) place.addEventListener('dragend', end, { capture: true, signal: ended.signal })
  assetDragState.set({ inFlight: true, cancelled: false })
}

/** What lets a card be dragged onto the canvas: by a mouse as browsers do it, by a finger after a longer press. */
export function useAssetCardDrag({
  asset,
  entry,
  isDraggable,
  imageURL,
}: {
  readonly asset: ResultAsset
  readonly entry: LibraryEntry
  readonly isDraggable: boolean
  readonly imageURL: string | undefined
}) {
  const { actions } = useEditorSDK()
  const tellTouchDrag = useContext(AssetDragStartContext)
  const ghost = useRef<AssetDragGhost>(undefined)
  const isOver = useRef(false)
  const cancelPress = useRef<() => void>(undefined)
  useEffect(
    () => () => {
      ghost.current?.remove()
      cancelPress.current?.()
    },
    [],
  )

  /** The browser takes its picture the moment that a drag starts, so this one has to have loaded before. */
  const prepareGhost = ({ currentTarget, pointerType }: PointerEvent<HTMLElement>) => {
    if (pointerType === 'touch' || !isDraggable || !imageURL) return
    isOver.current = true
    if (ghost.current?.element.isConnected) return
    const { width, height } = asset.meta ?? {}
    ghost.current = createAssetDragGhost({ imageURL, width, height, styleSource: currentTarget })
  }
  const press = ({ currentTarget, pointerId, clientX, clientY }: PointerEvent<HTMLElement>) => {
    cancelPress.current?.()
    cancelPress.current = startAssetCardDrag({
      card: currentTarget,
      pointerId,
      clientX,
      clientY,
      ghostImageURL: imageURL,
      onDragStart() {
        cancelPress.current = undefined
        tellTouchDrag?.()
      },
    })
  }

  return {
    draggable: isDraggable,
    onPointerEnter: prepareGhost,
    onPointerDown(event: PointerEvent<HTMLElement>) {
      if (event.pointerType === 'touch' && isDraggable) press(event)
      else prepareGhost(event)
    },
    onPointerLeave() {
      isOver.current = false
      requestAnimationFrame(() => {
        if (!isOver.current) ghost.current?.remove()
      })
    },
    onDragStart(event: DragEvent<HTMLElement>) {
      if (event.defaultPrevented) return
      if (!isDraggable) return event.preventDefault()
      actions.run('asset.drag', { event: event.nativeEvent, asset }).catch(console.error)
      pendingAssetDrags.start(asset.context?.sourceId ?? '', { asset, entry })
      followDrag(event.currentTarget)
      const prepared = ghost.current
      if (!prepared?.element.isConnected || !prepared.image?.complete || !prepared.image.naturalWidth) return
      prepared.moveTo(event.clientX, event.clientY)
      event.dataTransfer.setDragImage(prepared.element, prepared.width / 2, prepared.height / 2)
    },
  }
}
