import { useStableCallback } from 'basics/react'
import { useEffect, useRef, useState } from 'react'
import type { LiveFrame } from '../live/useLiveVideoFrame'
import { PlacementPreviewView } from '../mockups/PlacementPreviewView'
import { type Overview, PreviewOverview } from './PreviewOverview'
import { PanelGlyph } from './panelGlyphs'
import { placementPreviewStyles } from './placementPreviewStyles'
import { previewPanelWidths } from './previewPanelWidths'
import { ResizeHandle } from './ResizeHandle'
import { useChosenView, type View, type ViewRequest } from './useChosenView'
import { useKeyboardInPanel } from './useKeyboardInPanel'

/** The way through the pages that have previews. */
interface PageNavigation {
  readonly title: string
  /** The shown page's place among them, from 0. */
  readonly index: number
  readonly count: number
  /** To the overview. */
  back(): void
  step(delta: -1 | 1): void
}

interface Properties {
  /** Those of the shown page; none in the overview. */
  readonly views: readonly View[]
  /** The pictures of the pages of one format; nothing for one that is still being made. */
  readonly pages: readonly (string | undefined)[]
  readonly current: number
  /** The design's name. */
  readonly name: string
  readonly live?: LiveFrame
  readonly want?: ViewRequest
  /** Shown instead of a page. */
  readonly overview?: Overview
  readonly nav?: PageNavigation
  onClose?(): void
  /** The pixels that the panel takes from the canvas. */
  onRoom?(width: number): void
  /** What is shown now. */
  onView?(view: View['id']): void
}

/** Shows pages as people will meet them, beside the canvas. */
export function PlacementPreviewPanel(properties: Properties) {
  const { views, pages, current, name, live, want, overview, nav, onClose } = properties
  const [view, choose] = useChosenView(views, want)
  const [width, setWidth] = useState<number>(previewPanelWidths.start)
  // Canvas and pages make room once the person has let go, not with every pixel.
  const [committed, setCommitted] = useState<number>(previewPanelWidths.start)
  const [expanded, setExpanded] = useState(false)
  const panel = useRef<HTMLElement>(null)
  useKeyboardInPanel(panel)
  const tellRoom = useStableCallback((room: number) => properties.onRoom?.(room))
  const tellView = useStableCallback((shown: View['id']) => properties.onView?.(shown))
  useEffect(() => {
    tellRoom(expanded ? 0 : committed)
  }, [expanded, committed])
  useEffect(() => () => tellRoom(0), [])
  useEffect(() => {
    if (view) tellView(view)
  }, [view])

  // What else stands over the canvas gives way. A selector that looks for the panel would cost styles whenever any element comes.
  useEffect(() => {
    const editor = panel.current?.closest<HTMLElement>('[class*="OZM_Theme-module__block"]')
    if (!expanded || !editor) return
    editor.dataset.preview = 'expanded'
    return () => void delete editor.dataset.preview
  }, [expanded])

  const expandLabel = expanded ? 'Back to panel' : 'Expand'
  return (
    <aside
      ref={panel}
      className={expanded ? 'brisel-placement wvq-expanded' : 'brisel-placement'}
      aria-label="Preview"
      style={expanded ? undefined : { width }}
    >
      <style>{placementPreviewStyles}</style>
      {!expanded && (
        <ResizeHandle
          width={width}
          onResize={setWidth}
          onCommit={(next) => {
            setWidth(next)
            setCommitted(next)
          }}
        />
      )}
      <header className="wvq-header">
        {nav ? (
          <>
            <button
              type="button"
              className="wvq-crumb"
              aria-label="All previews"
              title="All previews"
              onClick={() => nav.back()}
            >
              <PanelGlyph name="back" />
              All
            </button>
            <span aria-hidden="true">/</span>
            <b>{nav.title}</b>
          </>
        ) : (
          <b>Preview</b>
        )}
        <button
          type="button"
          className="wvq-tool"
          aria-label={expandLabel}
          title={expandLabel}
          aria-pressed={expanded}
          onClick={() => setExpanded(!expanded)}
        >
          <PanelGlyph name={expanded ? 'collapse' : 'expand'} />
        </button>
        <button type="button" className="wvq-tool" aria-label="Close preview" title="Close" onClick={() => onClose?.()}>
          <PanelGlyph name="close" />
        </button>
      </header>
      {overview ? (
        <PreviewOverview {...overview} />
      ) : (
        <>
          {views.length > 1 && <ViewPills views={views} shown={view} onChoose={choose} />}
          <div className="wvq-context">
            {view ? (
              <PlacementPreviewView view={view} pages={pages} current={current} name={name} live={live} />
            ) : (
              <p className="wvq-none">No preview for this page</p>
            )}
          </div>
          {nav && nav.count > 1 && <Pager {...nav} />}
        </>
      )}
    </aside>
  )
}

interface PillProperties {
  readonly views: readonly View[]
  readonly shown: View['id'] | undefined
  onChoose(view: View['id']): void
}

function ViewPills({ views, shown, onChoose }: PillProperties) {
  return (
    // biome-ignore lint/a11y/useSemanticElements: a group of buttons, not of fields
    <div className="wvq-pills" role="group" aria-label="Where" data-many={views.length > 2}>
      {views.map(({ id, label }) => (
        <button key={id} type="button" title={label} aria-pressed={id === shown} onClick={() => onChoose(id)}>
          {label}
        </button>
      ))}
    </div>
  )
}

function Pager({ index, count, step }: PageNavigation) {
  const turn = (label: string, glyph: 'back' | 'forward', delta: -1 | 1, isPossible: boolean) => (
    <button
      type="button"
      className="wvq-tool"
      aria-label={label}
      title={label}
      disabled={!isPossible}
      onClick={() => step(delta)}
    >
      <PanelGlyph name={glyph} />
    </button>
  )
  return (
    <div className="wvq-pager">
      {turn('Previous page', 'back', -1, index > 0)}
      <span>
        {index + 1} of {count}
      </span>
      {turn('Next page', 'forward', 1, index < count - 1)}
    </div>
  )
}
