/*
 * Lists the design's pages: those with previews as buttons that open them, then those without as
 * plain rows that can't be pressed. Both kinds share one row layout. The choice is handed to the
 * caller by id; nothing is remembered here.
 */
import type { BlockId } from 'editor-kit/module'
import { PanelGlyph } from './panelGlyphs'

export interface PreviewRow {
  readonly id: BlockId
  readonly title: string
  /**
   * Text ready to be shown, not a number.
   */
  readonly size: string
  /** The labels of the page's views. */
  readonly views: readonly string[]
  /**
   * Without a picture the thumbnail's box is still drawn, just empty.
   */
  readonly image?: string
}

/** The design's pages, to choose one from. */
export interface Overview {
  readonly rows: readonly PreviewRow[]
  /** The pages that have no preview. */
  readonly without: readonly PreviewRow[]
  /** The selected page's title, when it is one of those. */
  readonly missing?: string
  /**
   * Called for rows with a preview only.
   */
  onOpen(page: BlockId): void
}

/**
 * The note depends on undefined and not on emptiness, so a selected page with an empty title still
 * gets it. The heading for pages without previews goes away when there are none.
 */
export function PreviewOverview({ rows, without, missing, onOpen }: Overview) {
  return (
    <div className="wvq-overview">
      {missing !== undefined && <p className="wvq-note">{missing} has no preview. These pages do:</p>}
      {rows.map((row) => (
        <button
          key={row.id}
          type="button"
          className="wvq-entry"
          title={`Preview ${row.title}`}
          onClick={() => onOpen(row.id)}
        >
          <PreviewOverviewRow {...row} />
          <span className="wvq-go">
            <PanelGlyph name="forward" />
          </span>
        </button>
      ))}
      {without.length > 0 && <h3 className="wvq-section">No preview</h3>}
      {without.map((row) => (
        <div key={row.id} className="wvq-entry wvq-off">
          <PreviewOverviewRow {...row} />
        </div>
      ))}
    </div>
  )
}

/**
 * The labels serve as keys, so they must differ within one page.
 */
function PreviewOverviewRow({ title, size, views, image }: PreviewRow) {
  return (
    <>
      <span className="wvq-thumb">{image && <img src={image} alt="" draggable={false} />}</span>
      <span className="wvq-about">
        <b>{title}</b>
        <small>{size}</small>
        {views.length > 0 && (
          <span className="wvq-chips">
            {views.map((view) => (
              <span key={view}>{view}</span>
            ))}
          </span>
        )}
      </span>
    </>
  )
}
