/*
 * Draws a layout worked out elsewhere: one tile for each entry, either a tab's picture or a "+n"
 * count of the tabs left over. The count tile has a fixed key, so a split may hold at most one.
 */
import type { MosaicSplit } from 'renderer/rules'
import { Picture } from './Picture'
import './recent-mosaic.css'

interface Properties {
  readonly split: MosaicSplit
  readonly className: string
  /** The layout's number is joined to it: "…-2", "…-3" or "…-4". */
  readonly layoutClass: string
}

/** The tabs of a design share its picture. */
export const RecentMosaic = ({ split: { layout, tiles }, className, layoutClass }: Properties) => (
  <span className={`${className} ${layoutClass}-${layout}`} data-mosaic={layout} aria-hidden="true">
    {tiles.map((tile) =>
      'more' in tile ? (
        <span key="more" className="recent-mosaic-tile recent-mosaic-more">
          +{tile.more}
        </span>
      ) : (
        <RecentMosaicTile key={tile.tabId} src={tile.src} />
      ),
    )}
  </span>
)

/**
 * Without a picture, or after a failed load, a blank tile of the same class keeps the place in the
 * layout.
 */
const RecentMosaicTile = ({ src }: { readonly src: string | null }) => (
  <Picture src={src} className="recent-mosaic-tile">
    <span className="recent-mosaic-tile" />
  </Picture>
)
