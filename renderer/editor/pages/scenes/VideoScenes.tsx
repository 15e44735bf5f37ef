import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus'
import { QueueIcon } from '@phosphor-icons/react/dist/csr/Queue'
import type { BlockId } from 'editor-kit/module'
import { blockSize } from '../../canvas/pictureSizes'
import type { EditorController } from '../../controller/EditorController'
import { useAfterEdits } from '../../previews/host/useAfterEdits'
import { usePageThumbnails } from '../../previews/thumbnails/usePageThumbnails'
import { usePanelFrame } from '../usePanelFrame'
import styles from './scenes.css?inline'

const frameHeight = 318
const pictureHeight = 140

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
  const [place] = usePanelFrame(frameHeight, false)
  const seconds = useAfterEdits(engine, () => pages.map((page) => Math.round(engine.block.getDuration(page))))
  const pictures = usePageThumbnails(controller, {
    pages,
    designId,
    tabId,
    variant: `scenes-h${pictureHeight}`,
    options: (page) => pictureOptions(blockSize(engine.block, page)),
    enabled: visible,
  })
  return (
    <div className="video-scenes" ref={place}>
      <style>{styles}</style>
      {pages.map((page, index) => {
        const picture = pictures.get(page)
        return (
          <div className="video-scene" key={page}>
            <button
              type="button"
              className="video-scene-select"
              aria-label={`Select scene ${index + 1}`}
              aria-pressed={page === selected}
              onClick={() => on.onSelect(page)}
            >
              {picture ? <img src={picture} alt="" /> : <span className="video-scene-blank" />}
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
