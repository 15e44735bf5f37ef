import { draggedAssetType, readDraggedAsset } from 'editor-kit/engine'
import { addAssetToScene, applyAssetById } from 'editor-kit/ui/controller'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { DropLayer } from 'editor-kit/ui/frame'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'

const droppable = ['Files', draggedAssetType]

interface Props {
  readonly container: Element | null
  /** Where one sees that something is being dragged. */
  readonly dragListenContainer: Element | null
}

/** Takes what is dropped on the timeline as a clip over the background. */
export function TimelineDropLayer({ container, dragListenContainer }: Props) {
  const t = useTranslate()
  const facade = useEngineFacade()
  const { notices } = useUserInterfaceStore()
  const { scene } = facade.engine

  const place = (data: DataTransfer) => {
    const droppedIn = scene.get()
    const { sourceID, assetID } = readDraggedAsset(data)
    return applyAssetById(facade, sourceID, assetID, async (asset) => {
      // The asset may come, or its confirmation, when another design is open.
      if (scene.get() !== droppedIn) return
      const added = await addAssetToScene(facade, asset, { clipType: 'overlay' })
      if (added === undefined) return
      facade.requestFocus(added)
      notices.announce(t('component.dragAndDrop.status.added'))
    })
  }
  return (
    <DropLayer
      container={container}
      listenOn={dragListenContainer}
      data-cy="timeline-drop-layer"
      supportedTypes={droppable}
      onOtherDrop={(data) => void place(data)}
    />
  )
}
