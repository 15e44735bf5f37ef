import { assetDragState } from 'editor-kit/ui/library'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect } from 'react'

/** Marks an element while an asset is dragged from the library, so that nothing lies between the asset and the canvas. */
export function useAssetDragMarker(element: HTMLElement): void {
  const { notices } = useUserInterfaceStore()
  const t = useTranslate()
  useEffect(() => {
    const mark = ({ inFlight, cancelled }: ReturnType<typeof assetDragState.get>) => {
      element.toggleAttribute('data-ozm-asset-drag', inFlight)
      if (!inFlight && cancelled) notices.announce(t('component.dragAndDrop.status.cancelled'))
    }
    assetDragState.subscribe(mark)
    return () => {
      assetDragState.unsubscribe(mark)
      element.removeAttribute('data-ozm-asset-drag')
    }
  }, [element, notices, t])
}
