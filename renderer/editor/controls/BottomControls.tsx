/*
 * Renders the bar of controls over the canvas, with React state from the controller but in an
 * element that React did not place. BottomControls makes that element once, hands it to
 * anchorCanvasOverlay in an effect and portals its markup into it. Undo and redo go to the engine
 * through `run`, while HistoryButtons follows the engine's history to know which of the two is
 * possible.
 */
import { type CSSProperties, useEffect, useMemo } from 'react'
import { createPortal } from 'react-dom'
import { anchorCanvasOverlay } from '../canvas/following/anchorCanvasOverlay'
import type { EditorController } from '../controller/EditorController'
import { ControlIcon } from './ControlIcon'
import styles from './controls.css?inline'
import { type PlacementToggle, PreviewToggle } from './PreviewToggle'
import { PrintSides } from './PrintSides'
import { SafeZonesMenu, type SafeZonesProperties } from './SafeZonesMenu'
import { useFollowed } from './useFollowed'
import { ZoomMenu } from './ZoomMenu'

interface Properties {
  readonly controller: EditorController
  /** Holds the editor. */
  readonly within: HTMLElement
  /**
   * Disables undo, redo and New Page, and is passed on as `disabled` to the safe zones, preview
   * and zoom controls.
   */
  readonly readOnly: boolean
  readonly newPage: boolean
  /** The pages are the sides of one thing. */
  readonly hasSides: boolean
  /**
   * Left out, its control is not rendered; the same holds for `placement`.
   */
  readonly safeZones?: SafeZonesProperties
  readonly placement?: PlacementToggle
  onAdd(): void
  /** Runs an action and reports its failure. */
  readonly run: (action: () => unknown) => void
}

/** The studio's own bar along the lower edge of the canvas. */
export function BottomControls({ controller, within, ...properties }: Properties) {
  const { readOnly, newPage, hasSides, safeZones, placement, onAdd, run } = properties
  const { engine } = controller
  // Made once per mounted bar: another element on a later render would make the effect run again
  // and the portal build its contents anew.
  const overlay = useMemo(() => {
    const element = document.createElement('div')
    element.className = 'brisel-bottom-controls'
    return element
  }, [])
  // The canvas is given as a function, so that `engine.element` is read when it is asked for and
  // not fixed at this moment.
  useEffect(() => anchorCanvasOverlay(overlay, { canvas: () => engine.element, within }), [overlay, engine, within])
  // An open placement with a room of 240 sets `--obq-room` to 240px; a closed or absent one sets
  // 0px.
  const room = placement?.open ? placement.room : 0
  // Zoom's `fit` turns a null page into undefined, because only undefined lets CanvasView.fit fall
  // back to its own current page.
  return createPortal(
    <>
      <style>{styles}</style>
      <div className="controls" style={{ '--obq-room': `${room}px` } as CSSProperties}>
        <div className="controls-row">
          <HistoryButtons controller={controller} readOnly={readOnly} run={run} />
          {newPage && (
            <div className="controls-centre">
              <button type="button" title="New Page" disabled={readOnly} onClick={onAdd}>
                <ControlIcon name="newPage" />
                <span className="control-text">New Page</span>
              </button>
            </div>
          )}
          {hasSides && <PrintSides controller={controller} run={run} />}
          <div className="controls-right">
            {safeZones && <SafeZonesMenu disabled={readOnly} {...safeZones} />}
            {placement && <PreviewToggle disabled={readOnly} {...placement} />}
            <ZoomMenu
              controller={controller}
              disabled={readOnly}
              run={run}
              fit={() => controller.view.fit(engine.scene.getCurrentPage() ?? undefined)}
            />
          </div>
        </div>
        {placement?.open && placement.panel && <div className="controls-preview">{placement.panel}</div>}
      </div>
    </>,
    overlay,
  )
}

function HistoryButtons({ controller, readOnly, run }: Pick<Properties, 'controller' | 'readOnly' | 'run'>) {
  const { editor } = controller.engine
  // The history lives in the engine, outside React, so an edit alone would not render these
  // buttons again.
  const canUndo = useFollowed(editor.onHistoryUpdated, () => editor.canUndo())
  const canRedo = useFollowed(editor.onHistoryUpdated, () => editor.canRedo())
  return (
    // biome-ignore lint/a11y/useSemanticElements: buttons are no fields of a form
    <div className="controls-left" role="group" aria-label="History">
      <button
        type="button"
        aria-label="Undo"
        title="Undo"
        disabled={readOnly || !canUndo}
        onClick={() => run(() => editor.undo())}
      >
        <ControlIcon name="undo" />
        <span className="control-text">Undo</span>
      </button>
      <button
        type="button"
        aria-label="Redo"
        title="Redo"
        disabled={readOnly || !canRedo}
        onClick={() => run(() => editor.redo())}
      >
        <ControlIcon name="redo" />
      </button>
    </div>
  )
}
