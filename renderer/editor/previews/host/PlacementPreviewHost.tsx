/*
 * Fills the preview panel in one of two ways: with a single page among those of its format, or
 * with an overview of all pages. `shown` decides, and undefined means the overview; pictures, live
 * frame, views and navigation all follow from it. Of the two picture requests at most one is
 * enabled, and neither before the canvas has made room. Opening, going back, closing and the
 * needed width are passed to the owner, which holds that state.
 */
import { type Placement, previewViewsOf, sameFormat } from 'configurations/placements'
import type { BlockId } from 'editor-kit/module'
import { blockSize } from '../../canvas/pictures/pictureSizes'
import { useLiveVideoFrame } from '../live/useLiveVideoFrame'
import type { PreviewedEditor } from '../PreviewedEditor'
import { PlacementPreviewPanel } from '../panel/PlacementPreviewPanel'
import type { PreviewRow } from '../panel/PreviewOverview'
import type { View, ViewRequest } from '../panel/useChosenView'
import { thumbnailOptions } from '../thumbnails/thumbnailOptions'
import { usePageThumbnails } from '../thumbnails/usePageThumbnails'
import { pageName } from './pageName'
import { pageToPreview } from './pageToPreview'

interface Properties {
  readonly controller: PreviewedEditor
  readonly placementsOf: (page: BlockId) => readonly Placement[]
  readonly pages: readonly BlockId[]
  /** The selected one. */
  readonly page: BlockId | undefined
  /** Those that have a preview. */
  readonly previewable: readonly BlockId[]
  /** The person has asked for all pages. */
  readonly overview: boolean
  /** A page that has no preview, which the overview says. */
  readonly missing?: BlockId
  /** The design, and its tab, that keep the pictures. */
  readonly designId?: string
  readonly tabId?: string
  readonly name: string
  /** The canvas has made room, so that pictures may be drawn. */
  readonly ready: boolean
  readonly want?: ViewRequest
  onOpen(page: BlockId): void
  onBack(): void
  onClose(): void
  /** The pixels to keep free beside the canvas. */
  onRoom(width: number): void
  onShown(view: View['id']): void
}

/**
 * Added only to a width that isn't 0: 360 is reported as 376, while 0 stays 0 and keeps nothing
 * free.
 */
const gap = 16
/**
 * The variant `placement-720` below spells this number out, so a change here belongs there too.
 */
const pictureWidth = 720
const rowWidth = 128

/** The preview panel with the pages of one editor in it. */
export function PlacementPreviewHost(properties: Properties) {
  const { controller, placementsOf, pages, page, previewable, overview, missing, designId, tabId, name, ready, want } =
    properties
  const { block } = controller.engine
  const shown = pageToPreview(previewable, page, overview)
  // The whole group is drawn, not just the shown page, because the panel gets these pictures as a
  // series and `current` as the position in it.
  const format = shown === undefined ? [] : pagesOfFormat(controller, pages, shown)

  const source = { designId, tabId }
  const pictures = usePageThumbnails(controller, {
    ...source,
    pages: format,
    variant: 'placement-720',
    options: (id) => thumbnailOptions(block, id, pictureWidth),
    enabled: ready && shown !== undefined,
  })
  // Covers all pages, also those without a preview, since both lists of the overview take their
  // images from here.
  const rowPictures = usePageThumbnails(controller, {
    ...source,
    pages,
    variant: 'placement-row',
    options: (id) => thumbnailOptions(block, id, rowWidth),
    enabled: ready && shown === undefined,
  })
  const still = shown === undefined ? undefined : pictures.get(shown)
  // Gets no page in the overview, nor until there is room, so nothing live is asked for then.
  const live = useLiveVideoFrame(controller.engine, ready ? shown : undefined, still)

  // Counts the place among all pages, not among the previewable ones, so a name doesn't shift when
  // another page gains or loses its preview.
  const nameOf = (id: BlockId) => pageName(controller, id, pages.indexOf(id))
  const rowOf = (id: BlockId): PreviewRow => {
    // May be missing, in which case the row shows an empty size instead of failing.
    const size = blockSize(block, id)
    return {
      id,
      title: nameOf(id),
      size: size ? `${Math.round(size.width)} × ${Math.round(size.height)}` : '',
      views: previewViewsOf(placementsOf(id)).map(({ label }) => label),
      image: rowPictures.get(id),
    }
  }
  const without = pages.filter((id) => !previewable.includes(id))
  // The place among the pages with a preview: if only the first and third of three have one, the
  // third is at index 1 of 2. The overview has no place, hence -1.
  const index = shown === undefined ? -1 : previewable.indexOf(shown)
  return (
    <PlacementPreviewPanel
      views={shown === undefined ? [] : previewViewsOf(placementsOf(shown))}
      pages={format.map((id) => pictures.get(id))}
      current={shown === undefined ? 0 : Math.max(0, format.indexOf(shown))}
      name={name}
      live={live}
      want={want}
      overview={
        shown === undefined
          ? {
              rows: previewable.map(rowOf),
              without: without.map(rowOf),
              // It may have got one since it was selected.
              missing: missing !== undefined && without.includes(missing) ? nameOf(missing) : undefined,
              onOpen: properties.onOpen,
            }
          : undefined
      }
      nav={
        shown !== undefined && previewable.length > 1
          ? {
              title: nameOf(shown),
              index,
              count: previewable.length,
              back: properties.onBack,
              step: (delta) => {
                // A step past either end finds undefined and does nothing: with three pages, index
                // 2 and delta 1 look up 3.
                const next = previewable[index + delta]
                if (next !== undefined) properties.onOpen(next)
              },
            }
          : undefined
      }
      onClose={properties.onClose}
      onRoom={(width) => properties.onRoom(width && width + gap)}
      onView={properties.onShown}
    />
  )
}

/** The pages that have the same shape as this one. */
function pagesOfFormat({ engine }: PreviewedEditor, pages: readonly BlockId[], page: BlockId): readonly BlockId[] {
  // Without a size there is nothing to compare, so the list is empty, no pictures are requested
  // and `current` falls back to 0.
  const shape = blockSize(engine.block, page)
  if (!shape) return []
  return pages.filter((id) => {
    const size = blockSize(engine.block, id)
    // A page whose size is unknown is left out rather than taken for a match.
    return size !== null && sameFormat(size, shape)
  })
}
